import type {
  AddressRequest,
  Allergen,
  AllergensRequest,
  PlatformCard,
  SavedAddress,
  Vehicle,
  VehicleRequest,
} from '@/types/customer';
import type { SuggestedProduct } from '@/types/product';
import type { CompletedProfile, Profile, ProfileRequest, SavedProfile, SubscriptionsRequest } from '@/types/session';
import type { SuggestionsRequest, UserEventRequest } from '@/types/userEvents';
import { endpoints } from './endpoints';
import { get, patch, post, put, remove } from './ownServices';

export const addressAPI = {
  getSavedAddress: (token?: string) => get<SavedAddress[]>(endpoints.addAddress(), token),
  addAddress: (address: AddressRequest, token?: string) => post<SavedAddress>(endpoints.addAddress(), address, token),
  modifyAddress: (addressId: string, address: AddressRequest, token?: string) =>
    put<SavedAddress>(endpoints.modifyAddress(addressId), address, token),
  /** Gives the addresses that are left. */
  deleteAddress: (addressId: string, token?: string) =>
    remove<SavedAddress[]>(endpoints.deleteAddress(addressId), token),
};

export const vehicalInfo = {
  getVehicle: (token?: string) => get<Vehicle[]>(endpoints.vehicle(), token),
  addVehicle: (token: string | undefined, vehicle: VehicleRequest) =>
    post<Vehicle>(endpoints.vehicle(), vehicle, token),
  editVehicle: (token: string | undefined, { id, ...vehicle }: Vehicle) =>
    put<Vehicle>(endpoints.modifyVehicle(id), vehicle, token),
  /** Gives the vehicles that are left. */
  deleteVehicle: (vehicleId: string, token?: string) => remove<Vehicle[]>(endpoints.deleteVehicle(vehicleId), token),
};

export const profileInfo = {
  getUserContactInfo: (token?: string) => get<Profile>(endpoints.getContactInfo(), token),
  editProfile: (profile: ProfileRequest, token?: string) => put<SavedProfile>(endpoints.editProfile(), profile, token),
  /** Completes an account that lacks details; the answer begins the session. */
  completeProfile: (profile: ProfileRequest, audienceToken: string) =>
    patch<CompletedProfile>(endpoints.editProfile(), profile, audienceToken),
};

export const notificationAPI = {
  putPushNotification: (preferences: SubscriptionsRequest, token?: string) =>
    put<SavedProfile>(endpoints.editProfile(), preferences, token),
};

export const userInfoAPI = {
  /** The cards that the ordering platform keeps. */
  getUserOloCreditCards: (cartId: string, token?: string) =>
    get<PlatformCard[]>(endpoints.getUserOloCreditCards(cartId), token),
  deleteAccount: (token?: string) => remove(endpoints.deleteAccount(), token),
};

export const userAPI = {
  publishUserEvent: (event: UserEventRequest, token?: string) => post(endpoints.publishUserEvent(), event, token),
  getSuggestedCell: (request: SuggestionsRequest, token?: string) =>
    post<SuggestedProduct[]>(endpoints.getSuggestedCellAPI(), request, token),
  getPrefernences: (token?: string) => get<Allergen[]>(endpoints.getPrefernences(), token),
  setAllergens: (allergens: AllergensRequest, token?: string) => post(endpoints.setAllergens(), allergens, token),
};
