import type { MapRegion, Position } from '@/types/device';
import type { StoreLocation } from '@/types/store';

/** What stands at one place of the map: a restaurant, or several that lie too close together to be told apart. */
export interface MapGroup extends Position {
  /** Of the first restaurant, where the group stands. */
  id: string;
  stores: readonly [StoreLocation, ...StoreLocation[]];
}

/** The map on the screen, in points, and how much of it lies behind other things at its top and bottom. */
export interface MapFrame {
  width: number;
  height: number;
  top: number;
  bottom: number;
}

/** So many points lie between two marks, across or up: a finger needs 44. */
const SPACE = 48;

/** What the selected restaurant's pin takes up around its place, with room for a finger beside it. */
const PIN = { aside: 50, above: 92, below: 22 };

/**
 * The marks in view, each of them within a finger's reach. Whatever is too close to one goes with it. The selected
 * restaurant leads its group, and the map can be moved without any group changing.
 */
export const groupsIn = (
  region: MapRegion,
  { width, height }: MapFrame,
  stores: readonly StoreLocation[],
  selected?: StoreLocation,
): MapGroup[] => {
  const placeOf = ({ geoCoordinates }: StoreLocation) => ({
    x: (geoCoordinates.longitude / region.longitudeDelta) * width,
    y: (geoCoordinates.latitude / region.latitudeDelta) * height,
  });
  const begin = (store: StoreLocation) => ({
    ...placeOf(store),
    stores: [store] as [StoreLocation, ...StoreLocation[]],
  });

  // no field has room for two
  const fields = new Map<number, ReturnType<typeof begin>>();
  const fieldAt = (x: number, y: number) => Math.floor(x / SPACE) + Math.floor(y / SPACE) * 1e7;
  const groupAt = (x: number, y: number) => {
    for (const aside of [0, -SPACE, SPACE])
      for (const up of [0, -SPACE, SPACE]) {
        const group = fields.get(fieldAt(x + aside, y + up));
        if (group && Math.abs(group.x - x) < SPACE && Math.abs(group.y - y) < SPACE) return group;
      }
    return undefined;
  };

  const pin = selected && begin(selected);
  for (const store of stores) {
    if (store.vxltId === selected?.vxltId) continue;
    const { x, y } = placeOf(store);
    const isAtPin = pin && Math.abs(x - pin.x) < PIN.aside && y - pin.y < PIN.above && pin.y - y < PIN.below;
    const group = isAtPin ? pin : groupAt(x, y);
    if (group) group.stores.push(store);
    else fields.set(fieldAt(x, y), begin(store));
  }
  return [...(pin ? [pin] : []), ...fields.values()].flatMap(({ stores: own }) => {
    const { vxltId: id, geoCoordinates: place } = own[0];
    // a little more than is in view, for whoever moves the map
    const isNear =
      Math.abs(place.latitude - region.latitude) < region.latitudeDelta * MARGIN &&
      Math.abs(place.longitude - region.longitude) < region.longitudeDelta * MARGIN;
    return isNear ? { id, ...place, stores: own } : [];
  });
};

const MARGIN = 0.6;

/** The map's width in degrees when it shows a restaurant. */
const NEAR = 0.25;
/** And when it comes no nearer: a few houses. */
const NEAREST = 0.002;

/** A part of the earth with this place in the middle of what is seen. */
export const regionAround = ({ latitude, longitude }: Position, frame: MapFrame, across = NEAR): MapRegion => {
  const latitudeDelta = across * (frame.height / frame.width) * Math.cos((latitude * Math.PI) / 180);
  return { latitude: latitude - liftOf(frame) * latitudeDelta, longitude, latitudeDelta, longitudeDelta: across };
};

/** The place in the middle of what is seen. */
export const middleOf = ({ latitude, longitude, latitudeDelta }: MapRegion, frame: MapFrame): Position => ({
  latitude: latitude + liftOf(frame) * latitudeDelta,
  longitude,
});

/** By how much of the map's height that middle lies above the map's own. */
const liftOf = ({ height, top, bottom }: MapFrame) => (bottom - top) / 2 / height;

/** What a press on a group shows: its restaurants, apart; nothing new where they share one house. */
export const regionOf = (stores: MapGroup['stores'], shown: MapRegion, frame: MapFrame): MapRegion | undefined => {
  if (shown.longitudeDelta <= NEAREST) return undefined;
  const [south, north] = ends(stores.map(({ geoCoordinates }) => geoCoordinates.latitude));
  const [west, east] = ends(stores.map(({ geoCoordinates }) => geoCoordinates.longitude));
  const free = Math.max(frame.height - frame.top - frame.bottom, SPACE);
  const spread = Math.max(east - west, ((north - south) * frame.width) / free);
  const across = Math.max(Math.min(spread * 1.4, shown.longitudeDelta / 2), NEAREST);
  return regionAround({ latitude: (south + north) / 2, longitude: (west + east) / 2 }, frame, across);
};

const ends = (values: readonly number[]) => [Math.min(...values), Math.max(...values)] as const;
