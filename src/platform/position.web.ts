import type { Permission, Position } from '@/types/device';
import { withTimeLimit } from './timeLimit';

const TIME_LIMIT = 10_000;
const MAX_AGE = 5 * 60_000;

export const isPositionServiceOn = async (): Promise<boolean> =>
  typeof navigator !== 'undefined' && 'geolocation' in navigator;

export const positionPermission = async (): Promise<Permission> => {
  if (!(await isPositionServiceOn())) return 'denied';
  const { state } = await navigator.permissions.query({ name: 'geolocation' });
  return state === 'prompt' ? 'undetermined' : state;
};

const findPosition = async (): Promise<Position> => {
  if (!(await isPositionServiceOn())) throw new Error('This browser tells no position');
  return new Promise((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve({ latitude: coords.latitude, longitude: coords.longitude }),
      reject,
      { timeout: TIME_LIMIT, maximumAge: MAX_AGE },
    ),
  );
};

/** A browser asks for permission only when a position is requested. */
export const askPositionPermission = async (): Promise<Permission> => {
  const permission = await positionPermission();
  if (permission !== 'undetermined') return permission;
  await findPosition().catch(() => undefined);
  return positionPermission();
};

/** The browser's own time limit does not run while its permission dialog is open; ours does. */
export const currentPosition = (): Promise<Position> => withTimeLimit(findPosition(), TIME_LIMIT);
