import type { Permission, Position } from '@/types/device';
import { withinTime } from './timeLimit';

const WAIT = 10_000;
const OLDEST = 5 * 60_000;

export const positionServiceOn = async (): Promise<boolean> =>
  typeof navigator !== 'undefined' && 'geolocation' in navigator;

export const positionPermission = async (): Promise<Permission> => {
  if (!(await positionServiceOn())) return 'denied';
  const { state } = await navigator.permissions.query({ name: 'geolocation' });
  return state === 'prompt' ? 'undetermined' : state;
};

const locate = async (): Promise<Position> => {
  if (!(await positionServiceOn())) throw new Error('This browser tells no position');
  return new Promise((found, fail) =>
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => found({ latitude: coords.latitude, longitude: coords.longitude }),
      fail,
      { timeout: WAIT, maximumAge: OLDEST },
    ),
  );
};

/** A browser asks for permission only when a position is requested. */
export const askPositionPermission = async (): Promise<Permission> => {
  const known = await positionPermission();
  if (known !== 'undetermined') return known;
  await locate().catch(() => undefined);
  return positionPermission();
};

/** The browser's own time limit does not run while its permission dialog is open; ours does. */
export const currentPosition = (): Promise<Position> => withinTime(locate(), WAIT);
