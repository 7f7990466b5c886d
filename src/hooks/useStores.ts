import { findDeliveryTo } from '@/store/location/delivery';
import { isStoreBlocked, refreshSelectedStores } from '@/store/location/refreshSelectedStores';
import { ensureStore } from '@/store/location/startingStore';
import { getStoresById } from '@/store/user/stores';
import { useOperations } from './useOperations';

/** The operations for restaurants. */
export const useStores = () =>
  useOperations({
    ensureStore,
    refreshSelectedStores,
    isStoreBlocked,
    getStoresById,
    findDeliveryTo,
  });
