/*
 * Reads and changes a member's saved addresses. Each change pairs a queued request with a test
 * that recognises its effect in the list, which `getSavedAddress` loads.
 */
import { addressAPI } from '@/services/user';
import type { AddressRequest, SavedAddress } from '@/types/customer';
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

export const getSavedAddress = requestOperation('user/getSavedAddress', () =>
  inQueue(() => addressAPI.getSavedAddress()),
);

/**
 * No id is known for a new address, so its values identify it; an equal one saved earlier matches
 * too.
 */
export const addNewAddressThunk = listChangeOperation(
  'user/addNewAddressThunk',
  async (address: AddressRequest) => dataOf(await inQueue(() => addressAPI.addAddress(address))),
  getSavedAddress,
  (addresses, wanted) => successOrUndefined(addresses.find(({ address }) => hasAllValuesOf(address, wanted))),
);

export const editAddressThunk = listChangeOperation(
  'user/editAddressThunk',
  ({ saved, changes }: { saved: SavedAddress; changes: Partial<AddressRequest> }) =>
    inQueue(async () => {
      // Calls the API directly, because `getSavedAddress` would wait for the turn held here.
      // Reading and writing in one turn keeps other queued changes from coming between them.
      const latest = await fetchSavedEntryAgain(saved, addressAPI.getSavedAddress);
      // `changes` come last and win; fields not among them keep their latest values.
      return latest.ok
        ? dataOf(await addressAPI.modifyAddress(saved.id, { ...latest.value.address, ...changes }))
        : latest;
    }),
  getSavedAddress,
  (addresses, { saved, changes }) =>
    successOrUndefined(addresses.find(({ id, address }) => id === saved.id && hasAllValuesOf(address, changes))),
);

/**
 * An empty list also counts as removed, since `every` holds for it.
 */
export const removeAddressThunk = listChangeOperation(
  'user/removeAddressThunk',
  async (addressId: string) => successOrRefusal(await inQueue(() => addressAPI.deleteAddress(addressId))),
  getSavedAddress,
  (addresses, addressId) => doneOrUndefined(addresses.every(({ id }) => id !== addressId)),
);
