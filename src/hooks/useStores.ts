import { findStoreForAddress } from '@/store/location/delivery';
import { isStoreBlocked, refreshSelectedStores } from '@/store/location/refreshSelectedStores';
import { ensureSelectedStore } from '@/store/location/startingStore';
import { getLocationByIDThunk } from '@/store/user/stores';
import { useOperations } from './useOperations';

/** The operations for restaurants. */
export const useStores = () =>
  useOperations({
    ensureSelectedStore,
    refreshSelectedStores,
    isStoreBlocked,
    getLocationByIDThunk,
    findStoreForAddress,
  });
