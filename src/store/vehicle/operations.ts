import { vehicalInfo } from '@/services/user';
import type { Vehicle, VehicleRequest } from '@/types/customer';
import { inTurn } from '@/utils/inTurn';
import { dataOf, request, successOf } from '../operation';
import { hasAll, ifFound, ifMade, latestOf, listChange } from '../savedList';

/** Requests run one after another, so no late list replaces a newer one. */
const turn = inTurn();

export const getVehicle = request('vehicle/getVehicle', () => turn(() => vehicalInfo.getVehicle()));

export const addVehicle = listChange(
  'vehicle/addVehicle',
  async (vehicle: VehicleRequest) => dataOf(await turn(() => vehicalInfo.addVehicle(vehicle))),
  getVehicle,
  (vehicles, wanted) => ifFound(vehicles.find((vehicle) => hasAll(vehicle, wanted))),
);

export const editVehicleThunk = listChange(
  'vehicle/editVehicleThunk',
  ({ saved, changes }: { saved: Vehicle; changes: Partial<VehicleRequest> }) =>
    turn(async () => {
      const latest = await latestOf(saved, vehicalInfo.getVehicle);
      return latest.ok ? dataOf(await vehicalInfo.editVehicle({ ...latest.value, ...changes })) : latest;
    }),
  getVehicle,
  (vehicles, { saved, changes }) => ifFound(vehicles.find((car) => car.id === saved.id && hasAll(car, changes))),
);

export const removeVehicleThunk = listChange(
  'vehicle/removeVehicleThunk',
  async (vehicleId: string) => successOf(await turn(() => vehicalInfo.deleteVehicle(vehicleId))),
  getVehicle,
  (vehicles, vehicleId) => ifMade(vehicles.every(({ id }) => id !== vehicleId)),
);
