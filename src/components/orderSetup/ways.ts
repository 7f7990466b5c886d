import { isBuilt, navigate } from '@/hooks/rootNavigation';

/** Whether an address can be entered. Until then an order is brought only where one was brought before. */
export const canFindAddress = () => isBuilt('delivery');

/** To all restaurants, where the guest picks one for the order. */
export const findStore = () => navigate('QELStoreSearch', { changeStore: true });
