import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Position } from '@/types/device';
import type { OrderDetail } from '@/types/order';
import type { StoreLocation } from '@/types/store';
import { setters } from '../setters';
import type { Located, PositionProblem } from './position';

export interface LocationState {
  /** Where the phone was when it last knew, and why it did not know the last time it was asked. */
  position: Position | null;
  positionProblem: PositionProblem | '';
  isLocating: boolean;
  /** The member's favourite and recent stores. */
  savedLocation: StoreLocation[];
  recentLocation: StoreLocation[];
  /** Asks the store search to clear its input. */
  clearMap: boolean;
  /** Whether the prompt that confirms the order type may be shown. */
  isConfirmOrderTypeModal: boolean;
  /** A past order that is ordered again as soon as a store is chosen. */
  isOrderItem: OrderDetail | null;
  isLoading: boolean;
}

const initialState: LocationState = {
  position: null,
  positionProblem: '',
  isLocating: false,
  savedLocation: [],
  recentLocation: [],
  clearMap: false,
  isConfirmOrderTypeModal: true,
  isOrderItem: null,
  isLoading: false,
};

const { set } = setters<LocationState>();

const location = createSlice({
  name: 'location',
  initialState,
  reducers: {
    setIsLocating: set('isLocating'),
    setPosition: (state, { payload }: PayloadAction<Located>) => {
      state.isLocating = false;
      state.positionProblem = payload.ok ? '' : payload.code;
      if (payload.ok) state.position = payload.value;
    },
    setSaveLocation: set('savedLocation'),
    addSaveLocation: (state, { payload }: PayloadAction<StoreLocation>) => {
      state.savedLocation = [payload, ...state.savedLocation.filter(({ vxltId }) => vxltId !== payload.vxltId)];
    },
    removeSaveLocation: (state, { payload }: PayloadAction<StoreLocation['vxltId']>) => {
      state.savedLocation = state.savedLocation.filter(({ vxltId }) => vxltId !== payload);
    },
    setRecentLocation: set('recentLocation'),
    onClearMapChange: set('clearMap'),
    setConfirmOrderTypeModal: set('isConfirmOrderTypeModal'),
    setOrderItem: set('isOrderItem'),
    setisPageLoading: set('isLoading'),
  },
});

export const {
  setIsLocating,
  setPosition,
  setSaveLocation,
  addSaveLocation,
  removeSaveLocation,
  setRecentLocation,
  onClearMapChange,
  setConfirmOrderTypeModal,
  setOrderItem,
  setisPageLoading,
} = location.actions;
export const locationReducer = location.reducer;
