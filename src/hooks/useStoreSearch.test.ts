/*
 * Runs `useStoreSearch` against the test app's service, whose answers `control` can replace with a
 * failure or a delay. The first half walks through pages of three around `HOME`; the second starts
 * two searches in a row to see which list remains.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { startTestApp } from '@/testing/testApp';
import { useStoreSearch } from './useStoreSearch';

const HOME = { latitude: 41, longitude: -99 };
const HILL = { latitude: 41.1087, longitude: -98.7503 };

test('loads page by page, starts over at a new place and drops late answers', async () => {
  const { control } = startTestApp();
  const { result } = await renderHook(useStoreSearch);
  const names = () => result.current.stores.map(({ locationName }) => locationName.replace('Larkfield ', ''));
  const finishLoading = () => waitFor(() => expect(result.current.isLoading).toBe(false));
  const search = async (near: typeof HOME) => {
    await act(async () => result.current.search({ near, radius: 13, limit: 3 }));
  };
  const loadMore = async () => {
    await act(async () => result.current.loadMore());
    await finishLoading();
  };

  await search(HOME);
  await finishLoading();
  expect(names()).toEqual(['Central', 'North', 'Mill']);
  // The failed page must keep the three restaurants and give a message; the next `loadMore` then
  // repeats that page.
  control.answer({ method: 'GET', path: 'location/nearby', status: 500 });
  await loadMore();
  expect([names().length, result.current.failure]).toEqual([3, expect.stringMatching(/\w/)]);
  await loadMore();
  expect(names().slice(3)).toEqual(['Yard', 'Old Larkfield', 'Stonebrook']);
  for (let press = 0; press < 2; press++) await loadMore();
  expect(names()).toHaveLength(6);
  const offsets = control.requests().flatMap(({ path }) => /offset=(\d)/.exec(path)?.[1] ?? []);
  // First page, failed page, its repeat, then an empty third page. That one completes the list, so
  // the second press sends nothing.
  expect(offsets).toEqual(['0', '1', '1', '2']);

  // Only `HOME` matches this path. Its answer arrives after 50 ms, so the wait of 80 ms below
  // outlasts it.
  control.answer({ method: 'GET', path: 'long=-99', delayMs: 50 });
  await search(HOME);
  await search(HILL);
  await finishLoading();
  const nearHill = names();
  await act(() => new Promise((resolve) => setTimeout(resolve, 80)));
  expect([nearHill[0], names()]).toEqual(['Stonebrook Hill', nearHill]);
});
