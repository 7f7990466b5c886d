import type { Position } from '@/types/device';

/** Whether two places are at most this many miles apart. */
export const checkDistanceWithinMiles = (from: Position, to: Position, miles: number) => {
  const [north, south] = [toRad(from.latitude), toRad(to.latitude)];
  const sinWidth = Math.sin(toRad(to.longitude - from.longitude) / 2);
  const a = Math.sin((south - north) / 2) ** 2 + Math.cos(north) * Math.cos(south) * sinWidth ** 2;
  return 3958.8 * 2 * Math.atan2(Math.sqrt(a), Math.sqrt(1 - a)) <= miles;
};

/** The miles from the phone to a restaurant, such as "2.4"; empty if the phone's position is unknown. */
export const getDistanceInMiles = (phone: Position | null | undefined, store: Position) =>
  phone?.latitude && phone.longitude ? ((metresBetween(phone, store) / 1000) * 0.621371).toFixed(1) : '';

/** Vincenty's inverse formula on the WGS 84 ellipsoid, with its usual variable names. */
export const metresBetween = (from: Position, to: Position) => {
  const L = toRad(to.longitude - from.longitude);
  const U1 = Math.atan((1 - F) * Math.tan(toRad(from.latitude)));
  const U2 = Math.atan((1 - F) * Math.tan(toRad(to.latitude)));
  const [sinU1, cosU1, sinU2, cosU2] = [Math.sin(U1), Math.cos(U1), Math.sin(U2), Math.cos(U2)];

  let [lambda, sigma, sinSigma, cosSigma, cos2Alpha, cos2SigmaM] = [L, 0, 0, 0, 0, 0];
  // it does not converge for opposite ends of the earth
  for (let round = 0; round < 100; round++) {
    const last = lambda;
    sinSigma = Math.hypot(cosU2 * Math.sin(last), cosU1 * sinU2 - sinU1 * cosU2 * Math.cos(last));
    if (sinSigma === 0) return 0;
    cosSigma = sinU1 * sinU2 + cosU1 * cosU2 * Math.cos(last);
    sigma = Math.atan2(sinSigma, cosSigma);
    const sinAlpha = (cosU1 * cosU2 * Math.sin(last)) / sinSigma;
    cos2Alpha = 1 - sinAlpha ** 2;
    cos2SigmaM = cos2Alpha === 0 ? 0 : cosSigma - (2 * sinU1 * sinU2) / cos2Alpha;
    const C = (F / 16) * cos2Alpha * (4 + F * (4 - 3 * cos2Alpha));
    const bend = sigma + C * sinSigma * (cos2SigmaM + C * cosSigma * (2 * cos2SigmaM ** 2 - 1));
    lambda = L + (1 - C) * F * sinAlpha * bend;
    if (Math.abs(lambda - last) < 1e-12) break;
  }

  const u2 = (cos2Alpha * (EQUATOR ** 2 - POLE ** 2)) / POLE ** 2;
  const A = 1 + (u2 / 16384) * (4096 + u2 * (u2 * (320 - 175 * u2) - 768));
  const B = (u2 / 1024) * (256 + u2 * (u2 * (74 - 47 * u2) - 128));
  const third = (B / 6) * cos2SigmaM * (4 * sinSigma ** 2 - 3) * (4 * cos2SigmaM ** 2 - 3);
  const deltaSigma = B * sinSigma * (cos2SigmaM + (B / 4) * (cosSigma * (2 * cos2SigmaM ** 2 - 1) - third));
  return POLE * A * (sigma - deltaSigma);
};

const toRad = (degrees: number) => (degrees * Math.PI) / 180;

/** The earth's radius in metres at the equator and at the poles, and its flattening. */
const EQUATOR = 6_378_137;
const POLE = 6_356_752.314245;
const F = 1 - POLE / EQUATOR;
