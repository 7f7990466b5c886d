/*
 * Loads restaurants by position, text or id, and keeps a member's favourites. Lists pass through
 * `read` with the `stores` record, while adding or removing a favourite returns the service's
 * answer without that step.
 */
import { requestLimits } from '@/config/requests';
import { afterDrawing } from '@/platform/afterDrawing';
import type { SearchHandoff, StoreLocation, StoreLookupRequest, StoreRequest } from '@/types/store';
import { endpoints } from './endpoints';
import { get, post, remove } from './ownServices';
import { read } from './records/read';
import { stores } from './records/store';

/** Finds restaurants around a position, the nearest first. `offset` counts pages. */
export const storeListAPI = {
  // The order of `offset`, `radius` and `limit` differs from that of `neayByLocation`. All three
  // are numbers, so the compiler would not notice a swap.
  getStoreListBasedOnLatLong: (
    latitude: number | string,
    longitude: number | string,
    handoff: SearchHandoff,
    offset: number,
    radius: number,
    limit: number,
    isCurrentlyOpen?: boolean,
  ) =>
    read(stores, get(endpoints.neayByLocation(latitude, longitude, radius, handoff, limit, offset, isCurrentlyOpen))),
};

/**
 * Text search has no choice of handoff: it asks for `PickUp`, with the limit from `requestLimits`.
 */
export const storeSearchByText = {
  getStoreSearchByText: (query: string) =>
    read(stores, get(endpoints.searchByText(query, 'PickUp', requestLimits.searchByTextLimit))),
};

export const locationAllAPI = {
  /** Reading hundreds of them can take a moment. */
  getAllStoreLocation: () =>
    read(
      stores,
      get<StoreLocation[]>(endpoints.allLocation()).then((answer) => afterDrawing().then(() => answer)),
    ),
  /** Returns the restaurants in the given order, by either of their ids. */
  getLocationbyID: (locationIds: string[]) => {
    // The declared type lets the compiler check the body's shape before it is posted.
    const body: StoreLookupRequest = { locationIds };
    return read(stores, post(endpoints.getLocationbyID(), body));
  },
  // Recent restaurants belong to the member, so this address is below the user service, like the
  // favourites.
  getRecent: () => read(stores, get(endpoints.recent())),
};

export const storeFavourite = {
  getStoreFavourite: () => read(stores, get(endpoints.favouriteLocation())),
  addStoreFavourite: (locationId: string) => {
    const body: StoreRequest = { locationId };
    return post(endpoints.favouriteLocation(), body);
  },
  removeStoreFavourite: (locationId: string) => remove(endpoints.removeStoreFavouriteLocation(locationId)),
};
