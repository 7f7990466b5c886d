export interface Position {
  latitude: number;
  longitude: number;
}

/** The position of the first restaurant. Tests and developers share it as their own. */
export const HOME: Position = { latitude: 41, longitude: -99 };

const MILES_PER_DEGREE = 69;
const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** The position `miles` away from another, in a direction in degrees: 0 is north, 90 is east. */
export const pointAt = (miles: number, direction: number, from = HOME): Position =>
  offsetBy([miles * Math.cos(radians(direction)), miles * Math.sin(radians(direction))], from);

/** Moves a position as its centre moves from `from` to `to`. */
export const moveWithCentre = (position: Position, from: Position, to: Position) => {
  const north = (position.latitude - from.latitude) * MILES_PER_DEGREE;
  const east = (position.longitude - from.longitude) * milesPerLongitude(position, from);
  return offsetBy([north, east], to);
};

const milesPerLongitude = (a: Position, b: Position) =>
  MILES_PER_DEGREE * Math.cos(radians((a.latitude + b.latitude) / 2));

const offsetBy = ([north, east]: [north: number, east: number], from: Position): Position => {
  const latitude = from.latitude + north / MILES_PER_DEGREE;
  const longitude = from.longitude + east / milesPerLongitude({ ...from, latitude }, from);
  return { latitude: Number(latitude.toFixed(6)), longitude: Number(longitude.toFixed(6)) };
};

export const milesBetween = (a: Position, b: Position) => {
  const [north, east] = [radians(b.latitude - a.latitude) / 2, radians(b.longitude - a.longitude) / 2];
  const chord =
    Math.sin(north) ** 2 + Math.cos(radians(a.latitude)) * Math.cos(radians(b.latitude)) * Math.sin(east) ** 2;
  return (2 * Math.asin(Math.sqrt(chord)) * 180 * MILES_PER_DEGREE) / Math.PI;
};
