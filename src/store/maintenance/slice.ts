import { createSlice } from '@reduxjs/toolkit';
import { setters } from '../setters';

/** Whether the loyalty programme can be used, and which one it is. */
export interface MaintenanceState {
  isMaintenanceLoyaltyFlag: boolean;
  /** The new programme holds. */
  isLoyaltyFlag: boolean;
}

const initialState: MaintenanceState = {
  isMaintenanceLoyaltyFlag: false,
  isLoyaltyFlag: false,
};

const { set } = setters<MaintenanceState>();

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
