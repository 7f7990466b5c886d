/*
 * Adds and changes a member's saved addresses. Both operations turn the untyped request into a
 * full address, look up its position, and store the list through saveAddresses, which keeps a new
 * default the only one. Accounts are changed in place, but their address lists are replaced.
 */
import type { AddressRequest, SavedAddress } from '../../src/types/customer.ts';
import { ApiError } from '../apiError.ts';
import { type Body, textOf } from '../body.ts';
import { HOME } from '../stores/geo.ts';
import { createPlaces, type Place } from '../stores/places.ts';
import type { Account } from './accounts.ts';
import { checkLimit, findSaved, newId } from './savedLists.ts';

const MAX_ADDRESSES = 10;

export const addAddress = (account: Account, request: Body, now: number, places = createPlaces()): SavedAddress => {
  // The request is checked before the limit, and both before anything is stored, so a rejected
  // call leaves the account as it was.
  const address = addressOf(request);
  checkLimit(account.addresses, MAX_ADDRESSES, 'addresses');
  const stamp = new Date(now).toISOString();
  const id = newId();
  const saved: SavedAddress = {
    id,
    userId: account.profile.user_id,
    userDocId: newId(),
    ...placeOf(address, places),
    address,
    createdAt: stamp,
    updatedAt: stamp,
  };
  return saveAddresses(account, [...account.addresses, saved], saved);
};

export const changeAddress = (
  account: Account,
  id: string,
  request: Body,
  now: number,
  places: Place[],
): SavedAddress => {
  const previous = findSaved(account.addresses, id);
  const address = addressOf(request);
  // The id, the user and the creation time carry over, while the position is worked out anew from
  // the changed address.
  const saved = { ...previous, ...placeOf(address, places), address, updatedAt: new Date(now).toISOString() };
  return saveAddresses(
    account,
    account.addresses.map((other) => (other === previous ? saved : other)),
    saved,
  );
};

/** Saves the list. If the changed address is the default one, no other is. */
const saveAddresses = (account: Account, addresses: SavedAddress[], changed: SavedAddress) => {
  // Clearing the default flag works on copies. If the changed address is not the default, the
  // others keep their flags, so there may be no default at all.
  account.addresses = addresses.map((other) =>
    changed.address.default && other !== changed && other.address.default
      ? { ...other, address: { ...other.address, default: false } }
      : other,
  );
  return changed;
};

const addressOf = (request: Body): Required<AddressRequest> => {
  const address = {
    locationName: textOf(request.locationName),
    address1: textOf(request.address1),
    address2: textOf(request.address2),
    city: textOf(request.city),
    state: textOf(request.state),
    postalCode: textOf(request.postalCode),
    default: request.default === true,
    deliveryInstructions: textOf(request.deliveryInstructions),
    dropOff: textOf(request.dropOff),
  };
  // The other text fields may be empty.
  if (!address.address1 || !address.city || !address.postalCode) {
    throw new ApiError('400', 'Please enter a street, a city and a ZIP code.');
  }
  return address;
};

/** The address's position: exact if the address search knows its street, otherwise another place in its ZIP code. */
const placeOf = ({ address1, postalCode }: AddressRequest, places: Place[]) => {
  // The comma makes the street match whole: '12 Alder Street' does not find '12 Alder Streetway,
  // …'. If neither search succeeds, HOME and an empty place id are used.
  const place =
    places.find(({ address }) => address.toLowerCase().startsWith(`${address1.toLowerCase()},`)) ??
    places.find(({ address }) => address.includes(` ${postalCode},`));
  return { ...(place?.position ?? HOME), placeId: place?.id ?? '' };
};
