import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Position } from '@/types/device';
import type { StoreLocation } from '@/types/store';
import { createFieldSetters } from '../createFieldSetters';
import type { PositionOutcome, PositionProblem } from './position';

export interface LocationState {
  /** The last known position, and why the last attempt to find it failed. */
  position: Position | null;
  positionProblem: PositionProblem | '';
  /** The member's favourite and recent restaurants. */
  savedLocation: StoreLocation[];
  recentLocation: StoreLocation[];
  /** Favourite restaurants are being loaded or saved. */
  isLoading: boolean;
}

const initialState: LocationState = {
  position: null,
  positionProblem: '',
  savedLocation: [],
  recentLocation: [],
  isLoading: false,
};

const { set } = createFieldSetters<LocationState>();

const location = createSlice({
  name: 'location',
  initialState,
  reducers: {
    setPosition: (state, { payload }: PayloadAction<PositionOutcome>) => {
      state.positionProblem = payload.ok ? '' : payload.code;
      if (payload.ok) state.position = payload.value;
    },
    /** The favourite restaurants, in the state only. The operations in `store/user/stores.ts` save them. */
    setSaveLocation: set('savedLocation'),
    addSaveLocation: (state, { payload }: PayloadAction<StoreLocation>) => {
      state.savedLocation = [payload, ...state.savedLocation.filter(({ vxltId }) => vxltId !== payload.vxltId)];
    },
    removeSaveLocation: (state, { payload }: PayloadAction<StoreLocation['vxltId']>) => {
      state.savedLocation = state.savedLocation.filter(({ vxltId }) => vxltId !== payload);
    },
    setRecentLocation: set('recentLocation'),
    setisPageLoading: set('isLoading'),
  },
});

export const {
  setPosition,
  setSaveLocation,
  addSaveLocation,
  removeSaveLocation,
  setRecentLocation,
  setisPageLoading,
} = location.actions;
export const locationReducer = location.reducer;
