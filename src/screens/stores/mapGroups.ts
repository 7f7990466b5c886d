import type { MapRegion, Position } from '@/types/device';
import type { StoreLocation } from '@/types/store';

/** A marker for one restaurant, or for several that are too close together. */
export interface MapGroup extends Position {
  /** The id of the first restaurant, whose position the group has. */
  id: string;
  stores: readonly [StoreLocation, ...StoreLocation[]];
}

/** The size of the map in points, and how much of it is covered at the top and bottom. */
export interface MapFrame {
  width: number;
  height: number;
  top: number;
  bottom: number;
}

/** The smallest distance between two markers in points. A finger needs 44. */
const SPACE = 48;

/** The area of the selected restaurant's pin, with room for a finger beside it. */
const PIN = { aside: 50, above: 92, below: 22 };

/**
 * Groups the restaurants in view so that each marker can be pressed. The selected restaurant leads its group. Moving
 * the map does not change the groups.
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

  // a grid whose cells are too small for two markers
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
    // slightly more than is in view, for when the map moves
    const isNear =
      Math.abs(place.latitude - region.latitude) < region.latitudeDelta * MARGIN &&
      Math.abs(place.longitude - region.longitude) < region.longitudeDelta * MARGIN;
    return isNear ? { id, ...place, stores: own } : [];
  });
};

const MARGIN = 0.6;

/** The map's width in degrees when it shows one restaurant. */
const NEAR = 0.25;
/** The smallest width in degrees: a few houses. */
const NEAREST = 0.002;

/** A region with this place in the middle of the visible part. */
export const regionAround = ({ latitude, longitude }: Position, frame: MapFrame, across = NEAR): MapRegion => {
  const latitudeDelta = across * (frame.height / frame.width) * Math.cos((latitude * Math.PI) / 180);
  return { latitude: latitude - liftOf(frame) * latitudeDelta, longitude, latitudeDelta, longitudeDelta: across };
};

/** The place in the middle of the visible part. */
export const middleOf = ({ latitude, longitude, latitudeDelta }: MapRegion, frame: MapFrame): Position => ({
  latitude: latitude + liftOf(frame) * latitudeDelta,
  longitude,
});

/** The distance between the visible middle and the map's own, as a part of its height. */
const liftOf = ({ height, top, bottom }: MapFrame) => (bottom - top) / 2 / height;

/** The region that separates a group's restaurants; undefined if they are in the same building. */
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
