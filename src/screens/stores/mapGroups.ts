import type { MapRegion, Position } from '@/types/device';
import type { StoreLocation } from '@/types/store';

/** What stands at one place of the map: a restaurant, or several that lie too close together to be told apart. */
export interface MapGroup extends Position {
  id: string;
  stores: readonly StoreLocation[];
}

/** Into so many fields a map's width and height are divided; each has room for one pin. */
const FIELDS = { across: 6, down: 9 };

/**
 * The restaurants in view, at most one pin a field. The fields lie still while the map moves, and halve as it comes nearer.
 * The selected restaurant always has a pin of its own.
 */
export const groupsIn = (region: MapRegion, stores: readonly StoreLocation[], selectedId = ''): MapGroup[] => {
  const width = fieldSize(region.longitudeDelta / FIELDS.across);
  const height = fieldSize(region.latitudeDelta / FIELDS.down);
  const fields = new Map<string, StoreLocation[]>();
  for (const store of stores) {
    const { latitude, longitude } = store.geoCoordinates;
    // a little more than is in view, for whoever moves the map
    if (Math.abs(latitude - region.latitude) > region.latitudeDelta * 0.75) continue;
    if (Math.abs(longitude - region.longitude) > region.longitudeDelta * 0.75) continue;
    const isSelected = store.vxltId === selectedId;
    const field = isSelected ? selectedId : `${Math.floor(latitude / height)} ${Math.floor(longitude / width)}`;
    fields.set(field, [...(fields.get(field) ?? []), store]);
  }
  return [...fields].map(([field, own]) => ({
    // one that stays alone keeps its pin
    id: own.length === 1 && own[0] ? own[0].vxltId : `${width} ${field}`,
    stores: own,
    latitude: middle(own.map(({ geoCoordinates }) => geoCoordinates.latitude)),
    longitude: middle(own.map(({ geoCoordinates }) => geoCoordinates.longitude)),
  }));
};

/** Half the map's width in degrees when it shows a restaurant. */
const NEAR = 0.25;

export const regionAround = ({ latitude, longitude }: Position, delta = NEAR): MapRegion => ({
  latitude,
  longitude,
  latitudeDelta: delta,
  longitudeDelta: delta,
});

/** What a press on a group shows: its restaurants, apart. */
export const regionOf = ({ stores, ...centre }: MapGroup, shown: MapRegion): MapRegion => {
  const span = (values: number[]) => Math.max(...values) - Math.min(...values);
  const spread = Math.max(
    span(stores.map(({ geoCoordinates }) => geoCoordinates.latitude)),
    span(stores.map(({ geoCoordinates }) => geoCoordinates.longitude)),
  );
  return regionAround(centre, Math.min(Math.max(spread * 1.6, 0.005), shown.longitudeDelta / 2));
};

const fieldSize = (wanted: number) => 2 ** Math.round(Math.log2(wanted));

const middle = (values: readonly number[]) => values.reduce((sum, value) => sum + value, 0) / values.length;
