import { findDeliveringStoreFor } from '@/store/location/delivery';
import { isStoreBlocked, refreshSelectedStores } from '@/store/location/refreshSelectedStores';
import { ensureStore } from '@/store/location/startingStore';
import { getLocationByIDThunk } from '@/store/user/stores';
import { useOperations } from './useOperations';

/** The operations for restaurants. */
export const useStores = () =>
  useOperations({
    ensureStore,
    refreshSelectedStores,
    isStoreBlocked,
    getLocationByIDThunk,
    findDeliveringStoreFor,
  });
