import type { AddressRequest, AllergensRequest, Vehicle, VehicleRequest } from '@/types/customer';
import type { CompletedProfile, ProfileRequest } from '@/types/session';
import type { SuggestionsRequest, UserEventRequest } from '@/types/userEvents';
import { endpoints } from './endpoints';
import { get, patch, post, put, remove } from './ownServices';
import * as saved from './records/customer';
import { suggestions } from './records/menu';
import { read } from './records/read';

export const addressAPI = {
  getSavedAddress: (token?: string) => read(saved.addresses, get(endpoints.addAddress(), token)),
  addAddress: (address: AddressRequest, token?: string) =>
    read(saved.address, post(endpoints.addAddress(), address, token)),
  modifyAddress: (addressId: string, address: AddressRequest, token?: string) =>
    read(saved.address, put(endpoints.modifyAddress(addressId), address, token)),
  /** Gives the addresses that are left. */
  deleteAddress: (addressId: string, token?: string) =>
    read(saved.addresses, remove(endpoints.deleteAddress(addressId), token)),
};

export const vehicalInfo = {
  getVehicle: (token?: string) => read(saved.vehicles, get(endpoints.vehicle(), token)),
  addVehicle: (token: string | undefined, vehicle: VehicleRequest) =>
    read(saved.vehicle, post(endpoints.vehicle(), vehicle, token)),
  editVehicle: (token: string | undefined, { id, ...vehicle }: Vehicle) =>
    read(saved.vehicle, put(endpoints.modifyVehicle(id), vehicle, token)),
  /** Gives the vehicles that are left. */
  deleteVehicle: (vehicleId: string, token?: string) =>
    read(saved.vehicles, remove(endpoints.deleteVehicle(vehicleId), token)),
};

export const profileInfo = {
  getUserContactInfo: (token?: string) => read(saved.profile, get(endpoints.getContactInfo(), token)),
  editProfile: (profile: ProfileRequest, token?: string) =>
    read(saved.profile, put(endpoints.editProfile(), profile, token)),
  /** Completes an account that lacks details; the answer begins the session. */
  completeProfile: (profile: ProfileRequest, audienceToken: string) =>
    patch<CompletedProfile>(endpoints.editProfile(), profile, audienceToken),
};

export const userInfoAPI = {
  /** The cards that the ordering platform keeps. */
  getUserOloCreditCards: (cartId: string, token?: string) =>
    read(saved.platformCards, get(endpoints.getUserOloCreditCards(cartId), token)),
  deleteAccount: (token?: string) => remove(endpoints.deleteAccount(), token),
};

export const userAPI = {
  publishUserEvent: (event: UserEventRequest, token?: string) => post(endpoints.publishUserEvent(), event, token),
  getSuggestedCell: (request: SuggestionsRequest, token?: string) =>
    read(suggestions, post(endpoints.getSuggestedCellAPI(), request, token)),
  getPrefernences: (token?: string) => read(saved.allergens, get(endpoints.getPrefernences(), token)),
  setAllergens: (allergens: AllergensRequest, token?: string) => post(endpoints.setAllergens(), allergens, token),
};
