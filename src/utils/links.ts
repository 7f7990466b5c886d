import { platformName } from '@/platform/device';
import type { Position } from '@/types/device';

/** The address that opens directions in the phone's maps app. Only iPhones need the start. */
export const directionsLink = (to: Position, from?: Position | null) => {
  const [goal, start] = [to, from].map((place) => place && `${place.latitude},${place.longitude}`);
  if (platformName === 'ios') return `maps://app?${start ? `saddr=${start}&` : ''}daddr=${goal}`;
  if (platformName === 'android') return `google.navigation:q=${goal}`;
  return directionsPage(to);
};

/** The same for a browser. */
export const directionsPage = (to: Position) =>
  `https://www.google.com/maps/dir/?api=1&destination=${to.latitude},${to.longitude}`;
