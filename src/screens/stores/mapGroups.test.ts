/*
 * Checks how restaurants are grouped on the map and how the region changes when a group is
 * pressed. Both tests scatter 500 restaurants around one place and start from the same region. The
 * first compares the press areas of the groups in pairs, then moves the map sideways. The second
 * feeds each new region back into the grouping until no group has more than one restaurant.
 */
import { locationAllAPI } from '@/services/location';
import { startTestApp } from '@/testing/testApp';
import { clusterStores, type MapGroup, regionAround, regionOfGroup, visibleCentre } from './mapGroups';

const LARKFIELD = { latitude: 41, longitude: -99 };
const frame = { width: 360, height: 687, top: 68, bottom: 224 };
const whole = regionAround(LARKFIELD, frame, 0.8);

const scatter = async () => {
  startTestApp();
  const [model] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  if (!model) throw new Error('A restaurant is needed');
  // A spiral from the centre to about 0.3 degrees out. clusterStores keeps what is within 0.6 of
  // the width, here 0.48 degrees, so all 500 must come back.
  return Array.from({ length: 500 }, (_, index) => ({
    ...model,
    vxltId: `s${index}`,
    geoCoordinates: {
      latitude: LARKFIELD.latitude + Math.sin(index) * index * 0.0006,
      longitude: LARKFIELD.longitude + Math.cos(index) * index * 0.0006,
    },
  }));
};

/** Where a finger presses a group, in points. The selected restaurant's pin stands above its place. */
const target = ({ id, latitude, longitude }: MapGroup, selectedId: string) => {
  const x = (longitude / whole.longitudeDelta) * frame.width;
  const y = (latitude / whole.latitudeDelta) * frame.height;
  // The y axis grows to the north, so y + 35 makes the pin reach from its place to 70 points above
  // it.
  return id === selectedId ? { x, y: y + 35, width: 56, height: 70 } : { x, y, width: 44, height: 44 };
};

test('every restaurant in view can be pressed, alone or in a group, and moving the map changes no group', async () => {
  const stores = await scatter();
  const selected = stores[7];
  const groups = clusterStores(whole, frame, stores, selected);
  expect(groups.flatMap((group) => group.stores)).toHaveLength(500);
  expect(groups.filter(({ stores: own }) => own.length > 1).length).toBeGreaterThan(10);

  const targets = groups.map((group) => target(group, 's7'));
  // Two markers overlap if their centres are less than 44 points apart on both axes. Groups start
  // at least 48 apart on one of them.
  const overlaps = targets.flatMap((a, index) =>
    targets
      .slice(index + 1)
      .filter((b) => Math.abs(a.x - b.x) < (a.width + b.width) / 2 && Math.abs(a.y - b.y) < (a.height + b.height) / 2),
  );
  expect(overlaps).toEqual([]);

  // Groups in the west drop out of view; those that remain must have the same leader and members
  // as before.
  const aside = clusterStores({ ...whole, longitude: whole.longitude + 0.3 }, frame, stores, selected);
  expect(aside.length).toBeLessThan(groups.length);
  expect(groups).toEqual(expect.arrayContaining(aside));
});

test('a press on a group zooms in until its restaurants are separate, unless they share a building', async () => {
  const stores = await scatter();
  let region = whole;
  let group = clusterStores(region, frame, stores).find((one) => one.stores.length > 5);
  for (let presses = 0; group; presses++) {
    expect(presses).toBeLessThan(5);
    // Each press at least halves the width: 0.8 degrees, then at most 0.4, then 0.2.
    const next = regionOfGroup(group.stores, region, frame);
    if (!next) throw new Error('The map comes no nearer');
    const { latitude, longitude } = visibleCentre(next, frame);
    for (const { geoCoordinates } of group.stores) {
      expect(Math.abs(geoCoordinates.longitude - longitude)).toBeLessThan(next.longitudeDelta / 2);
      // The part of the height that is not covered: (687 - 68 - 224) / 687, or about 0.57.
      const free = (frame.height - frame.top - frame.bottom) / frame.height;
      expect(Math.abs(geoCoordinates.latitude - latitude)).toBeLessThan((next.latitudeDelta * free) / 2);
    }
    region = next;
    group = clusterStores(region, frame, group.stores).find((one) => one.stores.length > 1);
  }

  const [one] = stores;
  if (!one) throw new Error('A restaurant is needed');
  let near = regionOfGroup([one, { ...one, vxltId: 'next door' }], whole, frame);
  // Two restaurants at one place have no spread, so the first region already has the minimum width
  // of 0.002 degrees and the next press gives undefined.
  for (let presses = 0; near && presses < 3; presses++) near = regionOfGroup([one, one], near, frame);
  expect(near).toBeUndefined();
});
