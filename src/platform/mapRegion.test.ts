/*
 * Checks the map calculations with one region and its north-east corner.
 */
import { dragRegion, toMapPoint, zoomRegion } from './mapRegion';

const region = { latitude: 40, longitude: -74, latitudeDelta: 2, longitudeDelta: 4 };
const northEast = { latitude: 41, longitude: -72 };

test('markers move with the map when it is dragged and zoomed', () => {
  expect(toMapPoint(region, region)).toEqual({ x: 0.5, y: 0.5 });
  expect(toMapPoint(region, northEast)).toEqual({ x: 1, y: 0 });
  // The centre moves to 41, -73, so x is 0.5 + 1 / 4.
  expect(toMapPoint(dragRegion(region, -0.25, 0.5), northEast)).toEqual({ x: 0.75, y: 0.5 });
  // The spans double to 4 and 8, so x is 0.5 + 2 / 8.
  expect(toMapPoint(zoomRegion(region, 2), northEast)).toEqual({ x: 0.75, y: 0.25 });
});
