/*
 * Sets up a small slice whose only state is a loading flag that starts as false.
 */
import { createSlice } from '@reduxjs/toolkit';

export interface VehicleState {
  /** A vehicle is being removed. */
  isLoading: boolean;
}

export const initialState: VehicleState = { isLoading: false };

const vehicle = createSlice({ name: 'vehicle', initialState, reducers: {} });

export const vechicleReducer = vehicle.reducer;
