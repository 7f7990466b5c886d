import { addressAPI } from '@/services/user';
import type { AddressRequest, SavedAddress } from '@/types/customer';
import { inTurn } from '@/utils/inTurn';
import { dataOf, request, successOf } from '../operation';
import { hasAll, ifFound, ifMade, latestOf, listChange } from '../savedList';

/** Requests run one after another, so no late list replaces a newer one. */
const turn = inTurn();

export const getSavedAddress = request('user/getSavedAddress', () => turn(() => addressAPI.getSavedAddress()));

export const addNewAddressThunk = listChange(
  'user/addNewAddressThunk',
  async (address: AddressRequest) => dataOf(await turn(() => addressAPI.addAddress(address))),
  getSavedAddress,
  (addresses, wanted) => ifFound(addresses.find(({ address }) => hasAll(address, wanted))),
);

export const editAddressThunk = listChange(
  'user/editAddressThunk',
  ({ saved, changes }: { saved: SavedAddress; changes: Partial<AddressRequest> }) =>
    turn(async () => {
      const latest = await latestOf(saved, addressAPI.getSavedAddress);
      return latest.ok
        ? dataOf(await addressAPI.modifyAddress(saved.id, { ...latest.value.address, ...changes }))
        : latest;
    }),
  getSavedAddress,
  (addresses, { saved, changes }) =>
    ifFound(addresses.find(({ id, address }) => id === saved.id && hasAll(address, changes))),
);

export const removeAddressThunk = listChange(
  'user/removeAddressThunk',
  async (addressId: string) => successOf(await turn(() => addressAPI.deleteAddress(addressId))),
  getSavedAddress,
  (addresses, addressId) => ifMade(addresses.every(({ id }) => id !== addressId)),
);
