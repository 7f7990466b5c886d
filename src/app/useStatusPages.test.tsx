import { orderingCredentials } from '@/config/environment';
import { settings } from '@/config/settings';
import { resetFlags } from '@/platform/flags';
import { createPersistor } from '@/store/persistence';
import { settled, startTestApp } from '@/testing/testApp';
import { useStatusPages } from './useStatusPages';

const StatusPages = () => {
  useStatusPages();
  return null;
};

test('a start without the flag service keeps the programme, and the credentials for orders', async () => {
  jest.replaceProperty(settings, 'oloiOSClientIdV2', 'old programme');
  const start = async (isReachable: boolean) => {
    resetFlags();
    const { store, control, show } = startTestApp({ brand: 'doviks' });
    if (!isReachable) control.answer({ method: 'POST', path: '/flags', status: 503, times: 99 });
    const { restore, flush } = createPersistor(store);
    await restore();
    const { unmount } = await show(<StatusPages />);
    await settled();
    await flush();
    await unmount();
    return [store.getState().maintenanceReducer.isLoyaltyFlag, orderingCredentials().clientId];
  };
  expect(await start(true)).toEqual([true, 'dev-client']);
  expect(await start(false)).toEqual([true, 'dev-client']);
});
