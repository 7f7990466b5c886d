import type { World } from '../world.ts';
import { milesBetween, movedAlong, type Position } from './geo.ts';

/** From farther away nobody finds a restaurant. */
const REACH = 250;

/**
 * For whoever tries the app where no store is, the whole map comes to them: stores and places lie to one another as before,
 * and keep their texts.
 */
export const moveMapTo = (world: World, asker: Position) => {
  const stores = Object.values(world.brands).flatMap((brand) => brand.stores);
  const isNear = stores.some(({ geoCoordinates }) => milesBetween(asker, geoCoordinates) <= REACH);
  if (!world.isDemo || isNear || Number.isNaN(asker.latitude + asker.longitude)) return;
  for (const store of stores) store.geoCoordinates = movedAlong(store.geoCoordinates, world.home, asker);
  for (const place of world.places) place.position = movedAlong(place.position, world.home, asker);
  world.home = asker;
};
