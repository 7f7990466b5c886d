import { openAppSettings, openPositionSettings } from '@/platform/phoneApps';
import { askPositionPermission, currentPosition, isPositionServiceOn, positionPermission } from '@/platform/position';
import type { Position } from '@/types/device';
import type { AppDispatch } from '../state';
import { setPosition } from './slice';

/**
 * Why the position is unknown: location services are off, the guest has denied access once or for good, or the phone
 * found no position in time.
 */
export type PositionProblem = 'off' | 'refused' | 'blocked' | 'unknown';

/** An outcome with known codes. */
export type PositionOutcome = { ok: true; value: Position } | { ok: false; code: PositionProblem; message: string };

/** Finds the phone's position. Asks for permission only if `mayAsk` is set. */
export const getGeolocation =
  ({ mayAsk = false } = {}) =>
  async (dispatch: AppDispatch): Promise<PositionOutcome> => {
    const located = await (mayAsk ? locate(true) : locateWithoutAsking());
    dispatch(setPosition(located));
    return located;
  };

/**
 * Asks for the position after the guest has pressed a button for it. If only the phone's settings can help, this opens
 * them.
 */
export const enableAppLocationPermission = () => async (dispatch: AppDispatch) => {
  const located = await dispatch(getGeolocation({ mayAsk: true }));
  if (!located.ok && located.code === 'off') await openPositionSettings();
  if (!located.ok && located.code === 'blocked') await openAppSettings();
  return located;
};

let attemptWithoutAsking: Promise<PositionOutcome> | undefined;

/** If several screens ask at the same time, the phone is asked once. */
const locateWithoutAsking = () => {
  attemptWithoutAsking ??= locate(false).finally(() => {
    attemptWithoutAsking = undefined;
  });
  return attemptWithoutAsking;
};

const locate = async (mayAsk: boolean): Promise<PositionOutcome> => {
  try {
    if (!(await isPositionServiceOn())) return failed('off');
    const permission = await positionPermission();
    if (permission === 'denied') return failed('blocked');
    const isAllowed = permission === 'granted' || (mayAsk && (await askPositionPermission()) === 'granted');
    return isAllowed ? { ok: true, value: await currentPosition() } : failed('refused');
  } catch {
    return failed('unknown');
  }
};

const failed = (code: PositionProblem): PositionOutcome => ({ ok: false, code, message: messages[code] });

const DENIED = 'Permission to access location was denied';
const messages: Record<PositionProblem, string> = {
  off: '',
  refused: DENIED,
  blocked: DENIED,
  unknown: 'Could not retrieve device coordinates',
};
