import { findStoreForAddress } from '@/store/location/delivery';
import { selectStartingStore } from '@/store/location/startingStore';
import { getLocationByIDThunk } from '@/store/user/stores';
import { useOperations } from './useOperations';

/** The operations for restaurants. */
export const useStores = () =>
  useOperations({
    selectStartingStore,
    getLocationByIDThunk,
    findStoreForAddress,
  });
