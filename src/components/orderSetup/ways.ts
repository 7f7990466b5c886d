import { navigate } from '@/hooks/rootNavigation';
import type { Setup } from '@/store/cart/selection';

/** To all restaurants, where the guest picks one for the order. */
export const openStoreSearch = () => navigate('QELStoreSearch', { changeStore: true });

/** The same for a set-up that is begun: its way, and its time if it has another, are confirmed with what the guest picks there. */
export const openStoreSearchFor = (begun: Pick<Setup, 'handoff'> & Partial<Pick<Setup, 'time'>>) =>
  navigate('QELStoreSearch', { changeStore: true, ...begun });
