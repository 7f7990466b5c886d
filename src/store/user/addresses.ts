import { addressAPI } from '@/services/user';
import type { AddressRequest, SavedAddress } from '@/types/customer';
import { createQueue } from '@/utils/queue';
import { foundOutcome, hasFields, latestEntry, listOperation, madeOutcome } from '../listOperation';
import { dataOf, outcomeWithoutData, request } from '../operation';

/** Requests run one after another, so no late list replaces a newer one. */
const inQueue = createQueue();

export const getSavedAddress = request('user/getSavedAddress', () => inQueue(() => addressAPI.getSavedAddress()));

export const addAddress = listOperation(
  'user/addNewAddressThunk',
  async (address: AddressRequest) => dataOf(await inQueue(() => addressAPI.addAddress(address))),
  getSavedAddress,
  (addresses, wanted) => foundOutcome(addresses.find(({ address }) => hasFields(address, wanted))),
);

export const editAddress = listOperation(
  'user/editAddressThunk',
  ({ saved, changes }: { saved: SavedAddress; changes: Partial<AddressRequest> }) =>
    inQueue(async () => {
      const latest = await latestEntry(saved, addressAPI.getSavedAddress);
      return latest.ok
        ? dataOf(await addressAPI.modifyAddress(saved.id, { ...latest.value.address, ...changes }))
        : latest;
    }),
  getSavedAddress,
  (addresses, { saved, changes }) =>
    foundOutcome(addresses.find(({ id, address }) => id === saved.id && hasFields(address, changes))),
);

export const removeAddress = listOperation(
  'user/removeAddressThunk',
  async (addressId: string) => outcomeWithoutData(await inQueue(() => addressAPI.deleteAddress(addressId))),
  getSavedAddress,
  (addresses, addressId) => madeOutcome(addresses.every(({ id }) => id !== addressId)),
);
