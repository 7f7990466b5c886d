import { useEffect } from 'react';
import { useAppSelector } from '@/hooks/store';
import { useCart } from '@/hooks/useCart';
import { useIsMember } from '@/hooks/useIsMember';
import { useMenuOperations } from '@/hooks/useMenuOperations';
import { useOnChange } from '@/hooks/useOnChange';
import { useStores } from '@/hooks/useStores';
import { useVisitNumber } from '@/hooks/useVisitNumber';
import { startTrace } from '@/platform/analyticsClient';
import { vxltId } from '@/utils/storeSelection';

/** In milliseconds. */
const MENU_DELAY = 500;

/**
 * What the home page does in the background: finds a restaurant if there is none, replaces a time that has passed, and
 * loads the menu.
 */
export const useBackgroundTasks = (isDrawn: boolean) => {
  const { selectStartingStore } = useStores();
  const { resetTimeIfPast } = useCart();
  const { ensureMenu } = useMenuOperations();
  const visit = useVisitNumber();
  const locationId = useAppSelector(({ cartReducer }) => vxltId(cartReducer));
  useEffect(() => void startTrace('Home_Screen').stop(), []);

  // a member who signs in may have a restaurant of their own
  const isMember = useIsMember();
  useOnChange([visit, isMember], () => {
    if (visit && !locationId) void selectStartingStore();
  });

  useEffect(() => {
    if (visit) void resetTimeIfPast();
  }, [resetTimeIfPast, visit]);

  useEffect(() => {
    if (!isDrawn || !locationId) return;
    const timer = setTimeout(() => void ensureMenu(), MENU_DELAY);
    return () => clearTimeout(timer);
  }, [ensureMenu, isDrawn, locationId]);
};
