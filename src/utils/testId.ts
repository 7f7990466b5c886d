import { bundleId, platformName } from '@/platform/device';

/**
 * The test id of an element, from "screen/element-name". On Android it starts with the app's id, as test tools there
 * expect.
 */
export const tID = (path: string | undefined) => {
  if (!path) return '';
  const prefix = `${bundleId}:id/`;
  const bare = path.startsWith(prefix) ? path.slice(prefix.length) : path;
  return platformName === 'android' ? prefix + bare : bare;
};
