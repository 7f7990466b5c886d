import { addressAPI } from '@/services/user';
import type { AddressRequest } from '@/types/customer';
import { inTurn } from '@/utils/inTurn';
import { dataOf, request, successOf } from '../operation';
import { hasAll, ifFound, ifMade, listChange } from '../savedList';

/** One after another, so that no late list replaces a newer one. */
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
  async ({ addressId, address }: { addressId: string; address: AddressRequest }) =>
    dataOf(await turn(() => addressAPI.modifyAddress(addressId, address))),
  getSavedAddress,
  (addresses, wanted) =>
    ifFound(addresses.find(({ id, address }) => id === wanted.addressId && hasAll(address, wanted.address))),
);

export const removeAddressThunk = listChange(
  'user/removeAddressThunk',
  async (addressId: string) => successOf(await turn(() => addressAPI.deleteAddress(addressId))),
  getSavedAddress,
  (addresses, addressId) => ifMade(addresses.every(({ id }) => id !== addressId)),
);
