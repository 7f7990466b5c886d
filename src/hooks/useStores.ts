import { findStoreForAddress } from '@/store/location/delivery';
import { refreshSelectedStores } from '@/store/location/refreshSelectedStores';
import { selectStartingStore } from '@/store/location/startingStore';
import { getLocationByIDThunk } from '@/store/user/stores';
import { useOperations } from './useOperations';

/** The operations for restaurants. */
export const useStores = () =>
  useOperations({
    selectStartingStore,
    refreshSelectedStores,
    getLocationByIDThunk,
    findStoreForAddress,
  });
