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
const MIN_DISTANCE = 48;

/** The area of the selected restaurant's pin, with room for a finger beside it. */
const PIN_AREA = { aside: 50, above: 92, below: 22 };

/**
 * Groups the restaurants in view so that each marker can be pressed. The selected restaurant leads its group. Moving
 * the map does not change the groups.
 */
export const clusterStores = (
  region: MapRegion,
  { width, height }: MapFrame,
  stores: readonly StoreLocation[],
  selected?: StoreLocation,
): MapGroup[] => {
  const pointOf = ({ geoCoordinates }: StoreLocation) => ({
    x: (geoCoordinates.longitude / region.longitudeDelta) * width,
    y: (geoCoordinates.latitude / region.latitudeDelta) * height,
  });
  const createGroup = (store: StoreLocation) => ({
    ...pointOf(store),
    stores: [store] as [StoreLocation, ...StoreLocation[]],
  });

  // a grid whose cells are too small for two markers
  const cells = new Map<number, ReturnType<typeof createGroup>>();
  const cellAt = (x: number, y: number) => Math.floor(x / MIN_DISTANCE) + Math.floor(y / MIN_DISTANCE) * 1e7;
  const groupAt = (x: number, y: number) => {
    for (const aside of [0, -MIN_DISTANCE, MIN_DISTANCE])
      for (const up of [0, -MIN_DISTANCE, MIN_DISTANCE]) {
        const group = cells.get(cellAt(x + aside, y + up));
        if (group && Math.abs(group.x - x) < MIN_DISTANCE && Math.abs(group.y - y) < MIN_DISTANCE) return group;
      }
    return undefined;
  };

  const pin = selected && createGroup(selected);
  for (const store of stores) {
    if (store.vxltId === selected?.vxltId) continue;
    const { x, y } = pointOf(store);
    const isAtPin =
      pin && Math.abs(x - pin.x) < PIN_AREA.aside && y - pin.y < PIN_AREA.above && pin.y - y < PIN_AREA.below;
    const group = isAtPin ? pin : groupAt(x, y);
    if (group) group.stores.push(store);
    else cells.set(cellAt(x, y), createGroup(store));
  }
  return [...(pin ? [pin] : []), ...cells.values()].flatMap(({ stores: own }) => {
    const { vxltId: id, geoCoordinates: position } = own[0];
    // slightly more than is in view, for when the map moves
    const isInView =
      Math.abs(position.latitude - region.latitude) < region.latitudeDelta * MARGIN &&
      Math.abs(position.longitude - region.longitude) < region.longitudeDelta * MARGIN;
    return isInView ? { id, ...position, stores: own } : [];
  });
};

const MARGIN = 0.6;

/** The map's width in degrees when it shows one restaurant. */
const STORE_DEGREES = 0.25;
/** A few houses. */
const MIN_DEGREES = 0.002;

/** A region with this place in the middle of the visible part. */
export const regionAround = (
  { latitude, longitude }: Position,
  frame: MapFrame,
  degrees = STORE_DEGREES,
): MapRegion => {
  const latitudeDelta = degrees * (frame.height / frame.width) * Math.cos((latitude * Math.PI) / 180);
  return {
    latitude: latitude - centreOffset(frame) * latitudeDelta,
    longitude,
    latitudeDelta,
    longitudeDelta: degrees,
  };
};

export const visibleCentre = ({ latitude, longitude, latitudeDelta }: MapRegion, frame: MapFrame): Position => ({
  latitude: latitude + centreOffset(frame) * latitudeDelta,
  longitude,
});

/** The distance between the visible middle and the map's own, as a part of its height. */
const centreOffset = ({ height, top, bottom }: MapFrame) => (bottom - top) / 2 / height;

/** The region that separates a group's restaurants; undefined if they are in the same building. */
export const regionOfGroup = (stores: MapGroup['stores'], shown: MapRegion, frame: MapFrame): MapRegion | undefined => {
  if (shown.longitudeDelta <= MIN_DEGREES) return undefined;
  const [south, north] = minAndMax(stores.map(({ geoCoordinates }) => geoCoordinates.latitude));
  const [west, east] = minAndMax(stores.map(({ geoCoordinates }) => geoCoordinates.longitude));
  const visibleHeight = Math.max(frame.height - frame.top - frame.bottom, MIN_DISTANCE);
  const spread = Math.max(east - west, ((north - south) * frame.width) / visibleHeight);
  const degrees = Math.max(Math.min(spread * 1.4, shown.longitudeDelta / 2), MIN_DEGREES);
  return regionAround({ latitude: (south + north) / 2, longitude: (west + east) / 2 }, frame, degrees);
};

const minAndMax = (values: readonly number[]) => [Math.min(...values), Math.max(...values)] as const;
