import { keys } from '@/config/appConstants';
import { qelHomePageAPI } from '@/services/content';
import { getData, storeAsyncData } from '@/utils/storage';
import { vxltId } from '@/utils/storeSelection';
import { newUnlessSame } from '@/utils/unlessSame';
import { setReloadHomePage } from '../cart/slice';
import { dataOf, operation, requestOperation, success } from '../operation';
import type { RootState } from '../state';
import { type LoadedHomePage, updateHomePage } from './slice';

/**
 * Updates the home page for the current person and restaurant. Shows the device's copy first, and loads the page only
 * if it has changed or a reload was requested. A failed load keeps the old page.
 */
export const getHomePageTemplate = operation<void>('homepage/getHomePageTemplate', () => async (dispatch, getState) => {
  const ids = userAndStoreIds(getState());
  const hasSameIds = (page: Pick<LoadedHomePage, keyof typeof ids>) =>
    page.userId === ids.userId && page.locationId === ids.locationId;
  // request the stamp before the page, so that a change in between is noticed next time
  const stamp = qelHomePageAPI.getLastUpdated().then(stampOf);

  const hasPage = () => getState().homepageReducer.userId === ids.userId;
  const copy = hasPage() ? undefined : await readCopy(ids.userId);
  if (copy && !hasPage()) dispatch(updateHomePage(copy));

  const { homepageReducer: shown, cartReducer } = getState();
  // for another person or restaurant, load the page even if it has not changed
  if (hasSameIds(shown) && !cartReducer.reloadHomePage) {
    const lastUpdate = await stamp;
    if (lastUpdate && lastUpdate === getState().homepageReducer.lastUpdate) return success(undefined);
  }
  const template = dataOf(await loadPage(ids));
  if (!template.ok) return template;
  dispatch(setReloadHomePage(false));
  const isWanted = () => hasSameIds(userAndStoreIds(getState()));
  if (!isWanted()) return success(undefined);
  const { homepageReducer: before } = getState();
  const homepageTemplate = newUnlessSame(template.value, before.homepageTemplate);
  dispatch(updateHomePage({ ...ids, homepageTemplate, lastUpdate: '' }));
  // the stamp only saves a later load, so the page does not wait for it
  void stamp.then(async (lastUpdate) => {
    // if the person has signed out meanwhile, leave nothing on the device
    if (!isWanted() || getState().homepageReducer.homepageTemplate !== homepageTemplate) return;
    const page: LoadedHomePage = { ...ids, homepageTemplate, lastUpdate };
    dispatch(updateHomePage(page));
    const isStored =
      before.homepageTemplate === homepageTemplate && before.lastUpdate === lastUpdate && hasSameIds(before);
    if (!isStored) await storeAsyncData(copyKeyOf(ids.userId), JSON.stringify(page));
  });
  return success(undefined);
});

const stampOf = (answer: Awaited<ReturnType<typeof qelHomePageAPI.getLastUpdated>>) => {
  const stamp = dataOf(answer);
  return stamp.ok ? String(stamp.value) : '';
};

type Loading = ReturnType<typeof qelHomePageAPI.getHomePageTemplate>;

const running = new Map<string, Loading>();

/** Two requests for the same page at the same time share one call. */
const loadPage = ({ userId, locationId }: ReturnType<typeof userAndStoreIds>): Loading => {
  const key = `${userId} ${locationId}`;
  const loading =
    running.get(key) ??
    qelHomePageAPI.getHomePageTemplate(locationId).finally(() => {
      running.delete(key);
    });
  running.set(key, loading);
  return loading;
};

/** Loads the promotion above the menu. */
export const getMenuTemplateData = requestOperation('homepage/getMenuTemplateData', () =>
  qelHomePageAPI.getMenuModules(),
);

/** The person and restaurant that a page belongs to. */
export const userAndStoreIds = ({ cartReducer }: RootState) => ({
  userId: cartReducer.user.token ? (cartReducer.user.userDetails?.user_id ?? 0) : 0,
  locationId: vxltId(cartReducer),
});

const copyKeyOf = (userId: number) => (userId ? keys.loginModulManifest : keys.guestModulManifest);

const readCopy = async (userId: number): Promise<LoadedHomePage | undefined> => {
  try {
    const copy = JSON.parse((await getData(copyKeyOf(userId))) ?? '{}');
    return copy.userId === userId && Array.isArray(copy.homepageTemplate?.modules) ? copy : undefined;
  } catch {
    return undefined;
  }
};
