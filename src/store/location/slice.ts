import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { OrderDetail } from '@/types/order';
import type { StoreLocation } from '@/types/store';
import { setters } from '../setters';

export interface LocationState {
  /** The member's favourite and recent stores. */
  savedLocation: StoreLocation[];
  recentLocation: StoreLocation[];
  /** What the store search found. */
  store: StoreLocation[];
  /** Asks the store search to clear its input. */
  clearMap: boolean;
  /** The permission for the position, in the words of the account screen. */
  currentSettings: string;
  /** Whether the prompt that confirms the order type may be shown. */
  isConfirmOrderTypeModal: boolean;
  /** A past order that is ordered again as soon as a store is chosen. */
  isOrderItem: OrderDetail | null;
  /** The store that a guest wanted as a favourite, kept until the sign-in. */
  guestFavLocation: StoreLocation | null;
  isLoading: boolean;
}

const initialState: LocationState = {
  savedLocation: [],
  recentLocation: [],
  store: [],
  clearMap: false,
  currentSettings: '',
  isConfirmOrderTypeModal: true,
  isOrderItem: null,
  guestFavLocation: null,
  isLoading: false,
};

const { set } = setters<LocationState>();

const location = createSlice({
  name: 'location',
  initialState,
  reducers: {
    setSaveLocation: set('savedLocation'),
    onClearSavedLocations: set('savedLocation'),
    addSaveLocation: (state, { payload }: PayloadAction<StoreLocation>) => {
      state.savedLocation = [payload, ...state.savedLocation.filter(({ vxltId }) => vxltId !== payload.vxltId)];
    },
    removeSaveLocation: (state, { payload }: PayloadAction<StoreLocation['vxltId']>) => {
      state.savedLocation = state.savedLocation.filter(({ vxltId }) => vxltId !== payload);
    },
    setRecentLocation: set('recentLocation'),
    setStoreList: set('store'),
    clearStore: set('store'),
    onClearMapChange: set('clearMap'),
    setLocationSettings: set('currentSettings'),
    setConfirmOrderTypeModal: set('isConfirmOrderTypeModal'),
    setOrderItem: set('isOrderItem'),
    setGuestFavLocation: set('guestFavLocation'),
    setisPageLoading: set('isLoading'),
  },
});

export const {
  setSaveLocation,
  onClearSavedLocations,
  addSaveLocation,
  removeSaveLocation,
  setRecentLocation,
  setStoreList,
  clearStore,
  onClearMapChange,
  setLocationSettings,
  setConfirmOrderTypeModal,
  setOrderItem,
  setGuestFavLocation,
  setisPageLoading,
} = location.actions;
export const locationReducer = location.reducer;
