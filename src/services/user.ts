/*
 * Reads and changes what the services keep about a user, such as addresses, vehicles, profile and
 * allergens, and reports user events. Most methods pass the answer to `read` with a record that
 * matches either one entry or a whole list. The others return the answer as the request function
 * delivers it.
 */
import type { AddressRequest, AllergensRequest, Vehicle, VehicleRequest } from '@/types/customer';
import type { CompletedProfile, ProfileRequest } from '@/types/session';
import type { SuggestionsRequest, UserEventRequest } from '@/types/userEvents';
import { endpoints } from './endpoints';
import { get, patch, post, put, remove } from './ownServices';
import * as saved from './records/customer';
import { suggestions } from './records/menu';
import { read } from './records/read';

/**
 * One address serves both the list and a new entry; the HTTP method tells them apart. The record
 * differs too: `addresses` for the list, `address` for a single one. A deletion is read as a list,
 * so the caller can replace its own without asking again.
 */
export const addressAPI = {
  getSavedAddress: () => read(saved.addresses, get(endpoints.addAddress())),
  addAddress: (address: AddressRequest) => read(saved.address, post(endpoints.addAddress(), address)),
  modifyAddress: (addressId: string, address: AddressRequest) =>
    read(saved.address, put(endpoints.modifyAddress(addressId), address)),
  /** Returns the remaining addresses. */
  deleteAddress: (addressId: string) => read(saved.addresses, remove(endpoints.deleteAddress(addressId))),
};

export const vehicalInfo = {
  getVehicle: () => read(saved.vehicles, get(endpoints.vehicle())),
  addVehicle: (vehicle: VehicleRequest) => read(saved.vehicle, post(endpoints.vehicle(), vehicle)),
  // The id goes into the address, and the body holds only the other fields.
  editVehicle: ({ id, ...vehicle }: Vehicle) => read(saved.vehicle, put(endpoints.modifyVehicle(id), vehicle)),
  /** Returns the remaining vehicles. */
  deleteVehicle: (vehicleId: string) => read(saved.vehicles, remove(endpoints.deleteVehicle(vehicleId))),
};

/**
 * `editProfile` and `completeProfile` share an address but differ in method, PUT and PATCH. An
 * incomplete account has no session tokens yet, so `completeProfile` must be given its own token.
 */
export const profileInfo = {
  getUserContactInfo: () => read(saved.profile, get(endpoints.getContactInfo())),
  editProfile: (profile: ProfileRequest) => read(saved.profile, put(endpoints.editProfile(), profile)),
  /** Completes an account that lacks details. The answer starts the session. */
  completeProfile: (profile: ProfileRequest, audienceToken: string) =>
    patch<CompletedProfile>(endpoints.editProfile(), profile, { token: audienceToken }),
};

export const userInfoAPI = {
  /** The cards kept by the ordering platform. */
  getUserOloCreditCards: (cartId: string) => read(saved.platformCards, get(endpoints.getUserOloCreditCards(cartId))),
  deleteAccount: () => remove(endpoints.deleteAccount()),
};

export const userAPI = {
  publishUserEvent: (event: UserEventRequest) => post(endpoints.publishUserEvent(), event),
  // Suggestions are read with a menu record, not with one of the customer's.
  getSuggestedCell: (request: SuggestionsRequest) => read(suggestions, post(endpoints.getSuggestedCellAPI(), request)),
  // Works for guests as well: the call is also answered after a sign-out.
  getPrefernences: () => read(saved.allergens, get(endpoints.getPrefernences())),
  // The answer is not read as `allergens`, so it cannot stand in for the result of
  // `getPrefernences`.
  setAllergens: (allergens: AllergensRequest) => post(endpoints.setAllergens(), allergens),
};
