import { vehicalInfo } from '@/services/user';
import type { Vehicle, VehicleRequest } from '@/types/customer';
import { createQueue } from '@/utils/queue';
import { fetchLatestEntry, hasFieldValues, listOperation, successIfFound, successIfTrue } from '../listOperation';
import { dataOf, outcomeWithoutData, request } from '../operation';

/** Requests run one after another, so no late list replaces a newer one. */
const inQueue = createQueue();

export const getVehicle = request('vehicle/getVehicle', () => inQueue(() => vehicalInfo.getVehicle()));

export const addVehicle = listOperation(
  'vehicle/addVehicle',
  async (vehicle: VehicleRequest) => dataOf(await inQueue(() => vehicalInfo.addVehicle(vehicle))),
  getVehicle,
  (vehicles, wanted) => successIfFound(vehicles.find((vehicle) => hasFieldValues(vehicle, wanted))),
);

export const editVehicleThunk = listOperation(
  'vehicle/editVehicleThunk',
  ({ saved, changes }: { saved: Vehicle; changes: Partial<VehicleRequest> }) =>
    inQueue(async () => {
      const latest = await fetchLatestEntry(saved, vehicalInfo.getVehicle);
      return latest.ok ? dataOf(await vehicalInfo.editVehicle({ ...latest.value, ...changes })) : latest;
    }),
  getVehicle,
  (vehicles, { saved, changes }) =>
    successIfFound(vehicles.find((car) => car.id === saved.id && hasFieldValues(car, changes))),
);

export const removeVehicleThunk = listOperation(
  'vehicle/removeVehicleThunk',
  async (vehicleId: string) => outcomeWithoutData(await inQueue(() => vehicalInfo.deleteVehicle(vehicleId))),
  getVehicle,
  (vehicles, vehicleId) => successIfTrue(vehicles.every(({ id }) => id !== vehicleId)),
);
