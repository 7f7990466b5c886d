import { platformName } from '@/platform/device';
import type { Position } from '@/types/device';

/** The address that opens directions in the phone's maps app. Only iPhones need the start. */
export const directionsLink = (to: Position, from?: Position | null) => {
  const [destination, start] = [to, from].map((position) => position && `${position.latitude},${position.longitude}`);
  if (platformName === 'ios') return `maps://app?${start ? `saddr=${start}&` : ''}daddr=${destination}`;
  if (platformName === 'android') return `google.navigation:q=${destination}`;
  return directionsWebLink(to);
};

/** The address of the same directions on the web. */
export const directionsWebLink = (to: Position) =>
  `https://www.google.com/maps/dir/?api=1&destination=${to.latitude},${to.longitude}`;
