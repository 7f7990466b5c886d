/*
 * Lets a member add or remove a favourite restaurant and reports each result in a toast. Both
 * directions run through one helper that sets the loading flag around the request. Adding first
 * checks the limit against a list of saved restaurants, which is either the one in the store or
 * one loaded just before.
 */
import type { ToastOptions } from '@/components/QELToastMessage';
import { limits } from '@/config/limits';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useIsMember } from '@/hooks/useIsMember';
import { useUser } from '@/hooks/useUser';
import { t } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { hasJustChangedAccount } from '@/services/http';
import { setisPageLoading } from '@/store/location/slice';
import type { Outcome } from '@/types/outcome';
import type { StoreLocation } from '@/types/store';

/** Saves or removes the member's favourite restaurant, and shows the result. */
export const useFavouriteStore = (showToast: (toast: ToastOptions) => void) => {
  const dispatch = useAppDispatch();
  const {
    addSavedStore,
    removeFavouritStore: removeSavedStore,
    getSavedStoreListBasedOnUser: getSavedStores,
  } = useUser();
  const isMember = useIsMember();
  const { savedLocation, isLoading } = useAppSelector(({ locationReducer }) => locationReducer);

  // The request is already running when it is passed in. The returned boolean lets add record only
  // successful additions.
  const change = async (request: Promise<Outcome>, success: ToastOptions) => {
    dispatch(setisPageLoading(true));
    // With finally the flag is also cleared if the request rejects; the rejection then goes on to
    // the caller and no toast appears.
    const outcome = await request.finally(() => dispatch(setisPageLoading(false)));
    showToast(outcome.ok ? success : { type: 'error', message: outcome.message });
    return outcome.ok;
  };

  const add = async (store: StoreLocation, saved: readonly StoreLocation[]) => {
    // With a full list no request is sent. The attempt is recorded and the message stays open.
    if (saved.length >= limits.maxFavoriteLocation) {
      const full = 'favoriteToastMessage.favoritelistExceeded';
      analyticsClick(clickName(full), clickName('listItem.selectLocation'));
      return showToast({ type: 'error', message: t(full), staysOpen: true });
    }
    const message = t('favoriteToastMessage.AddedSuccessful');
    const isAdded = await change(addSavedStore(store), { message });
    if (isAdded) analyticsClick(clickName('accessiblityLabel.favorite'), clickName('listItem.selectLocation'));
  };

  /** Loads the list first, because after a sign-in it is not known yet. A restaurant that is already saved stays. */
  const ensureSaved = async (store: StoreLocation) => {
    dispatch(setisPageLoading(true));
    // The loaded list is handed to add directly, since savedLocation in this closure still has the
    // value from the last render.
    const saved = await getSavedStores().finally(() => dispatch(setisPageLoading(false)));
    if (!saved.ok) showToast({ type: 'error', message: saved.message });
    else if (!includesStore(saved.value, store)) await add(store, saved.value);
  };

  return {
    isMember,
    ensureSaved,
    /** Does nothing for guests. */
    toggle: (store: StoreLocation) => {
      const isSaved = includesStore(savedLocation, store);
      analyticsClick(
        clickName(isSaved ? 'accessiblityLabel.favorite' : 'accessiblityLabel.addFavorite'),
        eventsConstants.screenName.selectLocation,
      );
      // Comes after the analytics call, so presses by guests and presses during loading are
      // recorded as well.
      if (!isMember || isLoading) return;
      const removed: ToastOptions = { type: 'error', message: t('favoriteToastMessage.RemovedSuccessful') };
      // Removing needs only the id. Adding uses the list in the store if
      // hasJustChangedAccount('/location') is true, and otherwise loads it first.
      if (isSaved) void change(removeSavedStore(store.vxltId), removed);
      else void (hasJustChangedAccount('/location') ? add(store, savedLocation) : ensureSaved(store));
    },
  };
};

/**
 * Compares ids, because the same restaurant can be a different object in each list.
 */
export const includesStore = (stores: readonly StoreLocation[], { vxltId }: StoreLocation) =>
  stores.some((store) => store.vxltId === vxltId);
