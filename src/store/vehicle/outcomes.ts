/*
 * Keeps the list of cars by reacting to the fulfilled actions of the vehicle operations; no other
 * action changes it.
 */
import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import type { Vehicle } from '@/types/customer';
import { replaceOrAdd } from '@/utils/lists';
import { addVehicle, editVehicleThunk, getVehicle, removeVehicleThunk } from './operations';

export interface VehicleState {
  /** In the service's order. */
  vehicles: Vehicle[];
}

const initialState: VehicleState = { vehicles: [] };

export const vechicleReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(getVehicle.fulfilled, (state, { payload }) => {
      state.vehicles = payload;
    })
    .addCase(removeVehicleThunk.fulfilled, (state, { meta }) => {
      // The id comes from meta.arg, the argument the thunk was called with; an id that is not in
      // the list removes nothing.
      state.vehicles = state.vehicles.filter(({ id }) => id !== meta.arg);
    })
    .addMatcher(isAnyOf(addVehicle.fulfilled, editVehicleThunk.fulfilled), (state, { payload }) => {
      state.vehicles = replaceOrAdd(state.vehicles, payload);
    }),
);
