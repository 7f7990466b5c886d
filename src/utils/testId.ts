import { bundleId, platformName } from '@/platform/device';

/**
 * The identifier that a control carries for tests, from "screen/element-name". Android's tools expect the app's own
 * identifier in front; elsewhere it stays bare.
 */
export const tID = (path: string | undefined) => {
  if (!path) return '';
  const prefix = `${bundleId}:id/`;
  const bare = path.startsWith(prefix) ? path.slice(prefix.length) : path;
  return platformName === 'android' ? prefix + bare : bare;
};
