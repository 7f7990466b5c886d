import type { World } from '../world.ts';
import { milesBetween, moveWithCentre, type Position } from './geo.ts';

const NEAR_MILES = 250;

/**
 * In a demo, moves all restaurants and addresses to the user if there are none near. Their names and texts stay the same,
 * and so do the distances between them.
 */
export const bringStoresNear = (world: World, user: Position) => {
  const stores = Object.values(world.brands).flatMap((brand) => brand.stores);
  const isNear = stores.some(({ geoCoordinates }) => milesBetween(user, geoCoordinates) <= NEAR_MILES);
  if (!world.isDemo || isNear || Number.isNaN(user.latitude + user.longitude)) return;
  for (const store of stores) store.geoCoordinates = moveWithCentre(store.geoCoordinates, world.home, user);
  for (const place of world.places) place.position = moveWithCentre(place.position, world.home, user);
  world.home = user;
};
