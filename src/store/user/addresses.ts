import { addressAPI } from '@/services/user';
import type { AddressRequest } from '@/types/customer';
import { inTurn } from '@/utils/inTurn';
import { command, request } from '../operation';

/** One after another, so that no late list replaces a newer one. */
const turn = inTurn();

export const getSavedAddress = request('user/getSavedAddress', () => turn(() => addressAPI.getSavedAddress()));

export const addNewAddressThunk = request('user/addNewAddressThunk', (address: AddressRequest) =>
  turn(() => addressAPI.addAddress(address)),
);

export const editAddressThunk = request(
  'user/editAddressThunk',
  ({ addressId, address }: { addressId: string; address: AddressRequest }) =>
    turn(() => addressAPI.modifyAddress(addressId, address)),
);

export const removeAddressThunk = command('user/removeAddressThunk', (addressId: string) =>
  turn(() => addressAPI.deleteAddress(addressId)),
);
