import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useInFront } from '@/hooks/useInFront';
import { useIsMember } from '@/hooks/useIsMember';
import { useOnChange } from '@/hooks/useOnChange';
import { startTrace } from '@/platform/analyticsClient';
import { resetPastTime } from '@/store/cart/setUpOrder';
import { ensureStore } from '@/store/location/startingStore';
import { loadMenu } from '@/store/menu/operations';
import { vxltId } from '@/utils/storeSelection';

/** In milliseconds. */
const MENU_DELAY = 500;

/**
 * What the home page does in the background: finds a restaurant if there is none, replaces a time that has passed, and
 * loads the menu.
 */
export const useBackgroundTasks = (isDrawn: boolean) => {
  const dispatch = useAppDispatch();
  const visit = useInFront();
  const locationId = useAppSelector(({ cartReducer }) => vxltId(cartReducer));
  useEffect(() => void startTrace('Home_Screen').stop(), []);

  // a member who signs in may have a restaurant of their own
  const isMember = useIsMember();
  useOnChange([dispatch, visit, isMember], () => {
    if (visit && !locationId) void dispatch(ensureStore());
  });

  useEffect(() => {
    if (visit) void dispatch(resetPastTime());
  }, [dispatch, visit]);

  useEffect(() => {
    if (!isDrawn || !locationId) return;
    const timer = setTimeout(() => void dispatch(loadMenu()), MENU_DELAY);
    return () => clearTimeout(timer);
  }, [dispatch, isDrawn, locationId]);
};
