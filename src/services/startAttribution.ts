import { settings } from '@/config/settings';
import { startAttribution } from '@/platform/attribution';
import { platformName } from '@/platform/device';
import { askTrackingPermission } from '@/platform/tracking';

/**
 * Starts the attribution service, which finds out which advertisement brought the guest. iOS asks for permission first.
 */
export const KochavaInitialize = async () => {
  const appId = platformName === 'ios' ? settings.KochavaIos : settings.KochavaAndroid;
  if (!appId || !(await askTrackingPermission().catch(() => false))) return;
  startAttribution({ appId });
};
