import { keys } from '@/config/appConstants';
import { qelHomePageAPI } from '@/services/content';
import { inTurn } from '@/utils/inTurn';
import { getData, storeAsyncData } from '@/utils/storage';
import { vxltId } from '@/utils/storeSelection';
import { setReloadHomePage } from '../cart/slice';
import { dataOf, operation, request } from '../operation';
import type { RootState } from '../state';
import { type HomePage, updateHomePage } from './slice';

/** One after another: who asks twice finds that the page has come already. */
const turn = inTurn();

/**
 * Brings the home page up to date for the person and the restaurant. At first the device's copy is shown. The page is
 * loaded only when it has changed, or when that was asked for; a load that fails leaves the old one.
 */
export const getHomePageTemplate = operation<void>(
  'homepage/getHomePageTemplate',
  (_, { dispatch, getState, rejectWithValue }) =>
    turn(async () => {
      const { userId, locationId } = readerOf(getState());
      const copy = getState().homepageReducer.userId === userId ? undefined : await readCopy(userId);
      if (copy) dispatch(updateHomePage(copy));

      const { homepageReducer: shown, cartReducer } = getState();
      const isSame = shown.userId === userId && shown.locationId === locationId && !cartReducer.reloadHomePage;
      const load = () => qelHomePageAPI.getHomePageTemplate(undefined, locationId);
      // another page is wanted whatever the stamp says
      const loading = isSame ? undefined : load();
      const stamp = dataOf(await qelHomePageAPI.getLastUpdated());
      const lastUpdate = stamp.ok ? String(stamp.value) : '';
      if (!loading && lastUpdate && shown.lastUpdate === lastUpdate) return;

      const template = dataOf(await (loading ?? load()));
      if (!template.ok) return rejectWithValue(template);
      dispatch(setReloadHomePage(false));
      // whoever has signed out meanwhile leaves nothing on the device
      if (readerOf(getState()).userId !== userId) return;
      const page: HomePage = { homepageTemplate: template.value, lastUpdate, userId, locationId };
      dispatch(updateHomePage(page));
      await storeAsyncData(copyOf(userId), JSON.stringify(page));
    }),
);

export const getMenuTemplateData = request('homepage/getMenuTemplateData', () => qelHomePageAPI.getMenuModules());

/** Whose page it is, and of which restaurant. */
export const readerOf = ({ cartReducer }: RootState) => ({
  userId: cartReducer.user.token ? (cartReducer.user.userDetails?.user_id ?? 0) : 0,
  locationId: vxltId(cartReducer),
});

/** Where the device keeps its copy. */
const copyOf = (userId: number) => (userId ? keys.loginModulManifest : keys.guestModulManifest);

const readCopy = async (userId: number): Promise<HomePage | undefined> => {
  try {
    const copy = JSON.parse((await getData(copyOf(userId))) ?? '{}');
    return copy.userId === userId && Array.isArray(copy.homepageTemplate?.modules) ? copy : undefined;
  } catch {
    return undefined;
  }
};
