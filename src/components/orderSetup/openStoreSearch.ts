import { navigate } from '@/hooks/rootNavigation';
import type { OrderSetupValues } from '@/store/cart/selection';

/** Opens the search, in which the guest selects a restaurant for the order. */
export const openStoreSearch = () => navigate('QELStoreSearch', { changeStore: true });

/**
 * Opens the search with a handoff and time that are not confirmed yet. They are confirmed together with the restaurant.
 */
export const openStoreSearchWithSetup = (setup: Partial<Pick<OrderSetupValues, 'handoff' | 'time'>>) =>
  navigate('QELStoreSearch', { changeStore: true, ...setup });
