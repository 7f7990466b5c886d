import { locationAllAPI } from '@/services/location';
import { startTestApp } from '@/testing/testApp';
import { groupsIn, regionAround, regionOf } from './mapGroups';

const LARKFIELD = { latitude: 41, longitude: -99 };

test('a map has at most one pin a field, loses no restaurant, and parts a group that is pressed', async () => {
  startTestApp();
  const [model] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  if (!model) throw new Error('A restaurant is needed');
  const stores = Array.from({ length: 500 }, (_, place) => ({
    ...model,
    vxltId: `s${place}`,
    geoCoordinates: {
      latitude: LARKFIELD.latitude + Math.sin(place) * place * 0.0004,
      longitude: LARKFIELD.longitude + Math.cos(place) * place * 0.0004,
    },
  }));
  const whole = regionAround(LARKFIELD, 0.5);
  const groups = groupsIn(whole, stores, 's7');
  expect(groups.flatMap((group) => group.stores)).toHaveLength(500);
  expect(groups.length).toBeLessThan(150);
  expect(groups.find(({ id }) => id === 's7')?.stores).toHaveLength(1);

  let region = whole;
  let group = groups.find((one) => one.stores.length > 1);
  for (let presses = 0; group && presses < 12; presses++) {
    const next = regionOf(group, region);
    expect(next.longitudeDelta).toBeLessThan(region.longitudeDelta);
    region = next;
    group = groupsIn(region, group.stores).find((one) => one.stores.length > 1);
  }
  expect(group).toBeUndefined();
});
