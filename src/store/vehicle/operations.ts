/*
 * Loads, adds, edits and removes the member's cars through operations that take turns in one
 * queue. Each change brings its request, getVehicle as the reload, and a check that looks in a
 * list of cars for the wanted result.
 */
import { vehicalInfo } from '@/services/user';
import type { Vehicle, VehicleRequest } from '@/types/customer';
import { createQueue } from '@/utils/queue';
import {
  doneOrUndefined,
  fetchSavedEntryAgain,
  hasAllValuesOf,
  listChangeOperation,
  successOrUndefined,
} from '../listChangeOperation';
import { dataOf, requestOperation, successOrRefusal } from '../operation';

/** Requests run one after another, so no late list replaces a newer one. */
const inQueue = createQueue();

/** Loads all of the member's saved cars. */
export const getVehicle = requestOperation('vehicle/getVehicle', () => inQueue(() => vehicalInfo.getVehicle()));

export const addVehicle = listChangeOperation(
  'vehicle/addVehicle',
  async (vehicle: VehicleRequest) => dataOf(await inQueue(() => vehicalInfo.addVehicle(vehicle))),
  getVehicle,
  (vehicles, wanted) => successOrUndefined(vehicles.find((vehicle) => hasAllValuesOf(vehicle, wanted))),
);

export const editVehicleThunk = listChangeOperation(
  'vehicle/editVehicleThunk',
  ({ saved, changes }: { saved: Vehicle; changes: Partial<VehicleRequest> }) =>
    inQueue(async () => {
      // The service's entry is read again in the same turn and the changes are laid over it, so
      // unchanged fields keep its values. The request is called directly: the getVehicle thunk
      // would queue behind this task and never start.
      const latest = await fetchSavedEntryAgain(saved, vehicalInfo.getVehicle);
      return latest.ok ? dataOf(await vehicalInfo.editVehicle({ ...latest.value, ...changes })) : latest;
    }),
  getVehicle,
  (vehicles, { saved, changes }) =>
    successOrUndefined(vehicles.find((car) => car.id === saved.id && hasAllValuesOf(car, changes))),
);

/**
 * An empty list passes every(), so the car counts as removed.
 */
export const removeVehicleThunk = listChangeOperation(
  'vehicle/removeVehicleThunk',
  async (vehicleId: string) => successOrRefusal(await inQueue(() => vehicalInfo.deleteVehicle(vehicleId))),
  getVehicle,
  (vehicles, vehicleId) => doneOrUndefined(vehicles.every(({ id }) => id !== vehicleId)),
);
