import type { MapRegion, Position } from '@/types/device';

export const isSameRegion = (a: MapRegion, b: MapRegion) =>
  a.latitude === b.latitude &&
  a.longitude === b.longitude &&
  a.latitudeDelta === b.latitudeDelta &&
  a.longitudeDelta === b.longitudeDelta;

/** The position on a flat map, in fractions of its width and height from the top left corner. */
export const toMapPoint = (region: MapRegion, { latitude, longitude }: Position) => ({
  x: 0.5 + (longitude - region.longitude) / region.longitudeDelta,
  y: 0.5 - (latitude - region.latitude) / region.latitudeDelta,
});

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
