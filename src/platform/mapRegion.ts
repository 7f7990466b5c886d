import type { MapRegion, Position } from '@/types/device';

/** Positions on a flat map, as fractions of its width and height from the top left corner. */

export const isSameRegion = (a: MapRegion, b: MapRegion) =>
  a.latitude === b.latitude &&
  a.longitude === b.longitude &&
  a.latitudeDelta === b.latitudeDelta &&
  a.longitudeDelta === b.longitudeDelta;

export const toMapPoint = (region: MapRegion, { latitude, longitude }: Position) => ({
  x: 0.5 + (longitude - region.longitude) / region.longitudeDelta,
  y: 0.5 - (latitude - region.latitude) / region.latitudeDelta,
});

/** The region after the map was dragged by `x` and `y`. */
export const dragRegion = (region: MapRegion, x: number, y: number): MapRegion => ({
  ...region,
  latitude: region.latitude + y * region.latitudeDelta,
  longitude: region.longitude - x * region.longitudeDelta,
});

/** A factor below 1 zooms in. */
export const zoomRegion = (region: MapRegion, factor: number): MapRegion => ({
  ...region,
  latitudeDelta: region.latitudeDelta * factor,
  longitudeDelta: region.longitudeDelta * factor,
});
