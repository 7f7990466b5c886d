/*
 * Checks when the home page is loaded, drawn and stored, by counting the page requests that reach
 * the service. A load is expected for a new person or restaurant, a requested reload or a changed
 * stamp, and not otherwise. The device's copy is written after the operation has returned, so
 * tests that look at it have to wait.
 */
import { getItem, removeItem } from '@/platform/keyValueStore';
import { locationAllAPI } from '@/services/location';
import { startMemberApp } from '@/testing/startMember';
import { setConfirmedSetup } from '../cart/selection';
import { setReloadHomePage } from '../cart/slice';
import { endSession } from '../endSession';
import { createPersistor } from '../persistence';
import { createAppStore } from '../store';
import { getHomePageTemplate } from './operations';

const start = async () => {
  const { dispatch, getState, control, flush, signIn } = await startMemberApp();
  const loads = () => control.requests().filter(({ path }) => path.includes('homepage?')).length;
  return {
    dispatch,
    control,
    flush,
    signIn,
    page: () => getState().homepageReducer.homepageTemplate,
    modules: () => getState().homepageReducer.homepageTemplate.modules.map(({ ui }) => ui),
    /** Updates the page and returns whether it was loaded. */
    isLoaded: async () => {
      // Compares counts, because the operation also succeeds when it loads nothing or shows a
      // copy.
      const before = loads();
      await dispatch(getHomePageTemplate());
      return loads() > before;
    },
  };
};

const fail = { method: 'GET', path: 'content/template/homepage?', status: 500 };

test('loads the home page for the person and restaurant, and only if it has changed', async () => {
  const { dispatch, control, signIn, modules, isLoaded } = await start();
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  expect([await isLoaded(), modules()[0]]).toEqual([true, '2_up_carousel']);
  expect(await isLoaded()).toBe(false);
  await signIn();
  expect([await isLoaded(), modules()[0]]).toEqual([true, '1_wide_carousel']);
  dispatch(setConfirmedSetup({ store: central }));
  expect([await isLoaded(), await isLoaded()]).toEqual([true, false]);
  dispatch(setReloadHomePage(true));
  expect([await isLoaded(), await isLoaded()]).toEqual([true, false]);

  // One stamp for each of the three updates below. The first sees a change but its load fails, so
  // the old page and stamp stay. The second therefore loads again, and the third finds its stamp
  // already stored.
  const stamp = { method: 'GET', path: 'lastupdated', body: { code: '200', message: 'OK', data: 'changed' }, times: 3 };
  control.answer(stamp);
  control.answer(fail);
  const shown = modules();
  expect([await isLoaded(), modules()]).toEqual([true, shown]);
  expect([await isLoaded(), await isLoaded()]).toEqual([true, false]);
});

test('draws and stores a page again only if it has changed', async () => {
  const { dispatch, control, page, isLoaded } = await start();
  const copy = () => new Promise((resolve) => setTimeout(resolve, 50)).then(() => getItem('guestModulManifest'));
  await isLoaded();
  const first = page();
  expect(await copy()).toContain(first.modules[0]?.ui);
  // With the copy gone, a later look shows whether it was written again. An unchanged page must
  // leave it missing.
  await removeItem('guestModulManifest');
  dispatch(setReloadHomePage(true));
  expect([await isLoaded(), page() === first, await copy()]).toEqual([true, true, null]);

  dispatch(setReloadHomePage(true));
  // Without its first module the page differs, so it has to become a new object and be stored.
  const data = { ...first, modules: first.modules.slice(1) };
  control.answer({ method: 'GET', path: 'template/homepage?', body: { code: '200', message: 'OK', data } });
  expect([await isLoaded(), page() === first, await copy()]).toEqual([true, false, expect.any(String)]);
});

test('waits neither for a slow stamp nor for the previous person’s page', async () => {
  const { control, signIn, modules, isLoaded } = await start();
  const inTime = (load: Promise<boolean>) =>
    Promise.race([load, new Promise((resolve) => setTimeout(resolve, 400, 'late'))]);
  // The stamps take longer than the 400 ms of `inTime`, so an update that waited for one would
  // give `late`.
  control.answer({ method: 'GET', path: 'lastupdated', delayMs: 600, times: 2 });
  expect([await inTime(isLoaded()), modules()[0]]).toEqual([true, '2_up_carousel']);
  // The guest's page is already shown, so this update does wait for its stamp, and is still
  // running when the member's begins.
  const slow = isLoaded();
  await signIn();
  expect([await inTime(isLoaded()), modules()[0]]).toEqual([true, '1_wide_carousel']);
  await slow;
});

test('shows the device’s copy without a network, and removes it when the member signs out', async () => {
  const { dispatch, control, flush, signIn, isLoaded } = await start();
  await signIn();
  await isLoaded();
  await flush();
  // The home page is not kept between launches, so the new store can only get its modules from the
  // device's copy.
  const restarted = createAppStore();
  await createPersistor(restarted).restore();
  control.answer({ method: 'GET', path: 'content/', status: 500, times: 2 });
  await restarted.dispatch(getHomePageTemplate());
  expect(restarted.getState().homepageReducer.homepageTemplate.modules).not.toEqual([]);

  control.answer({ method: 'GET', path: 'content/template/homepage?', delayMs: 50 });
  dispatch(setReloadHomePage(true));
  const loading = dispatch(getHomePageTemplate());
  // The sign-out has to fall between the request and its answer after 50 ms. The page that then
  // arrives must not be stored again.
  await new Promise((resolve) => setTimeout(resolve, 20));
  await dispatch(endSession('signOut'));
  await loading;
  expect(await getItem('loginModulManifest')).toBeNull();
});
