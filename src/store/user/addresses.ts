import { addressAPI } from '@/services/user';
import type { AddressRequest, SavedAddress } from '@/types/customer';
import { createQueue } from '@/utils/queue';
import { fetchLatestEntry, hasFieldValues, listOperation, successIfFound, successIfTrue } from '../listOperation';
import { dataOf, outcomeWithoutData, request } from '../operation';

/** Requests run one after another, so no late list replaces a newer one. */
const inQueue = createQueue();

export const getSavedAddress = request('user/getSavedAddress', () => inQueue(() => addressAPI.getSavedAddress()));

export const addNewAddressThunk = listOperation(
  'user/addNewAddressThunk',
  async (address: AddressRequest) => dataOf(await inQueue(() => addressAPI.addAddress(address))),
  getSavedAddress,
  (addresses, wanted) => successIfFound(addresses.find(({ address }) => hasFieldValues(address, wanted))),
);

export const editAddressThunk = listOperation(
  'user/editAddressThunk',
  ({ saved, changes }: { saved: SavedAddress; changes: Partial<AddressRequest> }) =>
    inQueue(async () => {
      const latest = await fetchLatestEntry(saved, addressAPI.getSavedAddress);
      return latest.ok
        ? dataOf(await addressAPI.modifyAddress(saved.id, { ...latest.value.address, ...changes }))
        : latest;
    }),
  getSavedAddress,
  (addresses, { saved, changes }) =>
    successIfFound(addresses.find(({ id, address }) => id === saved.id && hasFieldValues(address, changes))),
);

export const removeAddressThunk = listOperation(
  'user/removeAddressThunk',
  async (addressId: string) => outcomeWithoutData(await inQueue(() => addressAPI.deleteAddress(addressId))),
  getSavedAddress,
  (addresses, addressId) => successIfTrue(addresses.every(({ id }) => id !== addressId)),
);
