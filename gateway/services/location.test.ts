/*
 * Runs the restaurant calls against a complete gateway in memory, from the request to the parsed
 * JSON answer. The tests share one gateway whose clock starts at a fixed moment, and some of them
 * move that clock and leave it moved. A test that depends on the hour or season therefore sets the
 * clock itself or relies on its place in the file. The demo test creates its own gateway, so that
 * restaurants moved there do not affect the shared one.
 */
import type { StoreLocation } from '../../src/types/store';
import { createGateway } from '../gateway';

const gateway = createGateway({ now: '2025-01-08T18:00:00.000Z' });

/**
 * Sends a POST if there is a body and a GET otherwise. `data` falls back to an empty list, so that
 * an answer without data, such as a 404, can still be read for its code.
 */
const fetchStores = async (path: string, body?: object, to = gateway) => {
  const request = new Request(`http://gateway.test/v1/location${path}`, {
    method: body ? 'POST' : 'GET',
    headers: { 'X-ORVALIS-BRAND': 'pomelin', 'X-ORVALIS-APP-DEVICEID': 'device' },
    body: body && JSON.stringify(body),
  });
  const { code, data = [] }: { code: string; data?: StoreLocation[] } = await (await to.fetch(request)).json();
  return { code, data, names: data.map(({ locationName }) => locationName) };
};

// `offset` counts pages, not restaurants: a limit of 3 with offset 2 skips six, so the last page
// holds the seventh. A missing position is no error but gives code 200 with an empty list.
test.each([
  [
    'the first page',
    'lat=41&long=-99&radius=50&handoff=PickUp&limit=3&offset=0',
    ['Larkfield Central', 'Larkfield North', 'Larkfield Mill'],
  ],
  ['the last page', 'lat=41&long=-99&radius=50&handoff=PickUp&limit=3&offset=2', ['Stonebrook Hill']],
  [
    'from another position, the nearest first',
    'lat=41.1087&long=-98.7503&radius=6&handoff=PickUp&limit=9&offset=0',
    ['Stonebrook Hill', 'Stonebrook'],
  ],
  [
    'delivery within ten miles',
    'lat=41&long=-99&radius=50&handoff=Delivery&limit=9&offset=0',
    ['Larkfield Central', 'Larkfield Mill'],
  ],
  ['delivery too far away', 'lat=40.8&long=-98.4&radius=50&handoff=Delivery&limit=9&offset=0', []],
  ['no position', 'lat=&long=&radius=50&handoff=PickUp&limit=9&offset=0', []],
])('finds restaurants near a position: %s', async (_case, query, names) => {
  expect(await fetchStores(`/nearby?${query}`)).toMatchObject({ code: '200', names });
});

test('"open now" excludes restaurants that are closed at this hour or day, or for other reasons', async () => {
  const openNow = 'lat=41&long=-99&radius=50&handoff=PickUp&limit=9&offset=0&iscurrentlyopen=true';
  expect((await fetchStores(`/nearby?${openNow}`)).names).toEqual([
    'Larkfield Central',
    'Larkfield North',
    'Larkfield Mill',
    'Stonebrook Hill',
  ]);
  // This is a Monday, two days before the Wednesday on which the clock started, at the same hour.
  // Only the day can make the difference here.
  gateway.control.clock({ set: '2025-01-06T18:00:00.000Z' });
  expect((await fetchStores(`/nearby?${openNow}`)).names).not.toContain('Stonebrook Hill');
  gateway.control.clock({ set: '2025-01-07T04:00:00.000Z' });
  expect((await fetchStores(`/nearby?${openNow}`)).names).toEqual(['Larkfield Central', 'Larkfield Mill']);

  const openStoresAt = async (time: string) => {
    // "07T01:30" becomes "2025-01-07T01:30:00-08:00", which is 09:30 UTC.
    gateway.control.clock({ set: `2025-01-${time}:00-08:00` });
    return (await fetchStores(`/nearby?${openNow.replace('lat=41&long=-99', 'lat=38.58&long=-121.23')}`)).names;
  };
  // Both moments lie after midnight, and between them Lantern Lane closes while Heights Station
  // stays open.
  expect(await openStoresAt('07T01:30')).toEqual(['Lantern Lane', 'Heights Station']);
  expect(await openStoresAt('07T02:15')).toEqual(['Heights Station']);
});

test('finds restaurants by text and by both ids, and sends their current UTC offset', async () => {
  expect((await fetchStores('/search?query=Port%20Amsel%2C%20ca&handoff=PickUp&limit=15')).names).toEqual([
    'Port Amsel',
  ]);
  expect((await fetchStores('/search?query=68020&limit=1')).names).toEqual(['Stonebrook']);
  expect((await fetchStores('/search?query=Atlantis')).code).toBe('404');

  // The unknown id is dropped, and the last two known ids mean the same restaurant, which is
  // therefore listed twice.
  const ids = ['10002', '10003', 'nowhere', 'pomelin-lab-003'];
  expect((await fetchStores('', { locationIds: ids })).names).toEqual([
    'Larkfield North',
    'Larkfield Mill',
    'Larkfield Mill',
  ]);

  // A date in July shows that the offset follows daylight saving time at the current clock.
  gateway.control.clock({ set: '2025-07-08T18:00:00.000Z' });
  const offsets = (await fetchStores('/all')).data.map(({ timeZoneUtcOffset }) => timeZoneUtcOffset);
  expect([offsets[0], offsets.at(-1)]).toEqual(['-05:00', '-07:00']);
});

test('in a demo, moves the restaurants near a user who is far away, and sets their clocks', async () => {
  const demo = createGateway({ isDemo: true, now: '2025-01-08T18:00:00.000Z', timeZone: 'Europe/Berlin' });
  const near = 'lat=52.5&long=13.4&radius=50&handoff=PickUp&limit=3&offset=0';
  expect((await fetchStores(`/nearby?${near}`)).names).toEqual([]);
  // The undefined body keeps this a GET while the third argument selects the demo gateway.
  const { data, names } = await fetchStores(`/nearby?${near}`, undefined, demo);
  expect(names).toEqual(['Larkfield Central', 'Larkfield North', 'Larkfield Mill']);
  expect(data.map(({ distance }) => Math.round(Number(distance)))).toEqual([0, 3, 6]);
  expect(data[0]).toMatchObject({ timeZone: 'Europe/Berlin', timeZoneUtcOffset: '+01:00' });
  const places = await demo.fetch(new Request('http://gateway.test/geo/geocode/json?latlng=52.5,13.4'));
  expect(await places.json()).toMatchObject({
    results: [{ formatted_address: expect.stringMatching(/^12 Alder/) }, {}],
  });
});
