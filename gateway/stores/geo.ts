/** Positions on the map, for the stores and places around the development position. */

export interface Position {
  latitude: number;
  longitude: number;
}

/** Where development happens: the first store stands here. */
export const HOME: Position = { latitude: 41, longitude: -99 };

const MILES_PER_DEGREE = 69;
const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** The position so many miles from home, in a direction of the compass (0 is north, 90 is east). */
export const pointAt = (miles: number, direction: number): Position => {
  const latitude = HOME.latitude + (miles * Math.cos(radians(direction))) / MILES_PER_DEGREE;
  const perDegree = MILES_PER_DEGREE * Math.cos(radians((latitude + HOME.latitude) / 2));
  const longitude = HOME.longitude + (miles * Math.sin(radians(direction))) / perDegree;
  return { latitude: Number(latitude.toFixed(6)), longitude: Number(longitude.toFixed(6)) };
};

export const milesBetween = (a: Position, b: Position) => {
  const [north, east] = [radians(b.latitude - a.latitude) / 2, radians(b.longitude - a.longitude) / 2];
  const chord =
    Math.sin(north) ** 2 + Math.cos(radians(a.latitude)) * Math.cos(radians(b.latitude)) * Math.sin(east) ** 2;
  return (2 * Math.asin(Math.sqrt(chord)) * 180 * MILES_PER_DEGREE) / Math.PI;
};
