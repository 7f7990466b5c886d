import type { GatewayState } from '../state.ts';
import { milesBetween, moveWithCentre, type Position } from './geo.ts';

const NEAR_MILES = 250;

/**
 * In a demo, moves all restaurants and addresses to the user if there are none near. Their names and texts stay the
 * same, and so do the distances between them.
 */
export const moveStoresNear = (state: GatewayState, user: Position) => {
  const stores = Object.values(state.brands).flatMap((brand) => brand.stores);
  const isNear = stores.some(({ geoCoordinates }) => milesBetween(user, geoCoordinates) <= NEAR_MILES);
  if (!state.isDemo || isNear || Number.isNaN(user.latitude + user.longitude)) return;
  for (const store of stores) store.geoCoordinates = moveWithCentre(store.geoCoordinates, state.home, user);
  for (const place of state.places) place.position = moveWithCentre(place.position, state.home, user);
  state.home = user;
};
