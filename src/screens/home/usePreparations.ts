import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useInFront } from '@/hooks/useInFront';
import { startTrace } from '@/platform/analytics';
import { renewTime } from '@/store/cart/moveCart';
import { loadMenu } from '@/store/menu/operations';
import { vxltId } from '@/utils/storeSelection';

/** In milliseconds. */
const REST = 500;

/** What Home sees to while it is looked at: that the order's time lies ahead, and that the menu is there before it is opened. */
export const usePreparations = (isDrawn: boolean) => {
  const dispatch = useAppDispatch();
  const visit = useInFront();
  const locationId = useAppSelector(({ cartReducer }) => vxltId(cartReducer));
  useEffect(() => void startTrace('Home_Screen').stop(), []);

  useEffect(() => {
    if (visit) void dispatch(renewTime());
  }, [dispatch, visit]);

  useEffect(() => {
    if (!isDrawn || !locationId) return;
    const timer = setTimeout(() => void dispatch(loadMenu()), REST);
    return () => clearTimeout(timer);
  }, [dispatch, isDrawn, locationId]);
};
