import { vehicalInfo } from '@/services/user';
import type { Vehicle, VehicleRequest } from '@/types/customer';
import { inTurn } from '@/utils/inTurn';
import { command, request } from '../operation';

/** One after another, so that no late list replaces a newer one. */
const turn = inTurn();

export const getVehicle = request('vehicle/getVehicle', () => turn(() => vehicalInfo.getVehicle()));

export const addVehicle = request('vehicle/addVehicle', (vehicle: VehicleRequest) =>
  turn(() => vehicalInfo.addVehicle(undefined, vehicle)),
);

export const editVehicleThunk = request('vehicle/editVehicleThunk', (vehicle: Vehicle) =>
  turn(() => vehicalInfo.editVehicle(undefined, vehicle)),
);

export const removeVehicleThunk = command('vehicle/removeVehicleThunk', (vehicleId: string) =>
  turn(() => vehicalInfo.deleteVehicle(vehicleId)),
);
