import { createSlice } from '@reduxjs/toolkit';
import { setters } from '../setters';

/** Whether the loyalty programme can be used, and which one it is. */
export interface MaintenanceState {
  /** Of the signed-in member. */
  isLoyaltyMaintenance: boolean;
  /** Of the whole programme. */
  isMaintenanceLoyaltyFlag: boolean;
  /** The new programme holds. */
  isLoyaltyFlag: boolean;
}

const initialState: MaintenanceState = {
  isLoyaltyMaintenance: false,
  isMaintenanceLoyaltyFlag: false,
  isLoyaltyFlag: false,
};

const { set, setAll } = setters<MaintenanceState>();

const maintenance = createSlice({
  name: 'maintenanceNewLoyalty',
  initialState,
  reducers: {
    resetMaintenanceInitialState: () => initialState,
    setMaintenanceFlag: setAll('isLoyaltyMaintenance'),
    setIsMaintenanceLoyaltyFlag: set('isMaintenanceLoyaltyFlag'),
    setIsLoyaltyFlag: set('isLoyaltyFlag'),
  },
});

export const { resetMaintenanceInitialState, setMaintenanceFlag, setIsMaintenanceLoyaltyFlag, setIsLoyaltyFlag } =
  maintenance.actions;
export const maintenanceReducer = maintenance.reducer;
