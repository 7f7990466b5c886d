/*
 * Keeps the member's favourite restaurants in step with the service, and reads recent and
 * requested ones. Loading, adding and removing favourites share one queue. A change sends its
 * request, lets resolveFailedListChange judge the answer, and adds or drops the entry in the
 * location slice only when the outcome is ok. The recent list goes past the queue, and the lookup
 * by id stores nothing.
 */
import { locationAllAPI, storeFavourite } from '@/services/location';
import type { Outcome } from '@/types/outcome';
import type { StoreLocation } from '@/types/store';
import { createQueue } from '@/utils/queue';
import { doneOrUndefined, resolveFailedListChange } from '../listChangeOperation';
import { addSaveLocation, removeSaveLocation, setRecentLocation, setSaveLocation } from '../location/slice';
import { dataOf, successOrRefusal, type Thunk } from '../operation';

/** Requests run one after another, so no late list replaces a newer one. */
const inQueue = createQueue();

/** Loads the member's favourite restaurants. */
export const getSavedStoreListBasedOnUser = (): Thunk<StoreLocation[]> => async (dispatch) => {
  const stores = dataOf(await inQueue(() => storeFavourite.getStoreFavourite()));
  if (stores.ok) dispatch(setSaveLocation(stores.value));
  return stores;
};

export const addSavedStore =
  (store: StoreLocation): Thunk =>
  async (dispatch) => {
    // Only the request is queued. The reload handed to resolveFailedListChange joins the same
    // queue, so awaiting it within this task would make both wait for each other.
    const answer = successOrRefusal(await inQueue(() => storeFavourite.addStoreFavourite(store.vxltId)));
    const added = await dispatch(resolveFavouriteChange(answer, store.vxltId, true));
    if (added.ok) dispatch(addSaveLocation(store));
    return added;
  };

export const removeFavouritStore =
  (vxltId: StoreLocation['vxltId']): Thunk =>
  async (dispatch) => {
    const answer = successOrRefusal(await inQueue(() => storeFavourite.removeStoreFavourite(vxltId)));
    const removed = await dispatch(resolveFavouriteChange(answer, vxltId, false));
    if (removed.ok) dispatch(removeSaveLocation(vxltId));
    return removed;
  };

/**
 * Membership in the list decides: after removing id 'a', a list with only 'b' gives some() false,
 * which equals isWanted false, so the change counts as done.
 */
const resolveFavouriteChange = (changed: Outcome, id: StoreLocation['vxltId'], isWanted: boolean) =>
  resolveFailedListChange(changed, getSavedStoreListBasedOnUser(), (stores) =>
    doneOrUndefined(stores.some(({ vxltId }) => vxltId === id) === isWanted),
  );

/** Loads the restaurants of the member's last orders. */
export const getRecentStoreListBasedOnUser = (): Thunk<StoreLocation[]> => async (dispatch) => {
  const stores = dataOf(await locationAllAPI.getRecent());
  if (stores.ok) dispatch(setRecentLocation(stores.value));
  return stores;
};

/** Loads current data of restaurants, by either of their ids. */
export const getLocationByIDThunk =
  (locationIds: string[]): Thunk<StoreLocation[]> =>
  async () =>
    dataOf(await locationAllAPI.getLocationbyID(locationIds));
