import { createSlice } from '@reduxjs/toolkit';
import { createFieldSetters } from '../createFieldSetters';

/** Which loyalty programme is active, and whether it can be used. */
export interface LoyaltyProgrammeState {
  /** The programme is paused. */
  isMaintenanceLoyaltyFlag: boolean;
  /** The new programme is active. */
  isLoyaltyFlag: boolean;
}

const initialState: LoyaltyProgrammeState = {
  isMaintenanceLoyaltyFlag: false,
  isLoyaltyFlag: false,
};

const { set } = createFieldSetters<LoyaltyProgrammeState>();

const maintenance = createSlice({
  name: 'maintenanceNewLoyalty',
  initialState,
  reducers: {
    setIsMaintenanceLoyaltyFlag: set('isMaintenanceLoyaltyFlag'),
    setIsLoyaltyFlag: set('isLoyaltyFlag'),
  },
});

export const { setIsMaintenanceLoyaltyFlag, setIsLoyaltyFlag } = maintenance.actions;
export const maintenanceReducer = maintenance.reducer;
