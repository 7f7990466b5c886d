/*
 * Tells the flag client who is asking, so that flags can depend on the app, the device and the
 * member. Both exported functions build a fresh context with `contextOf` and pass it on, at the
 * start for a guest and later for whoever is known. Failures are logged and not thrown, so callers
 * cannot tell from the result whether flags were loaded.
 */
import { settings } from '@/config/settings';
import { deviceInfo } from '@/platform/device';
import { configureFlags, type FlagContext, identifyFlags } from '@/platform/flags';

/** The member's data that decides about flags. */
export interface FlagUser {
  /**
   * Decides alone between member and guest; details without it are ignored.
   */
  isLoggedIn?: boolean;
  userDetails?: Partial<Record<'first_name' | 'last_name' | 'phone' | 'email' | 'birthday' | 'gender', string>> & {
    /**
     * Becomes the member's key as text, so 42 and `'42'` mean the same member.
     */
    user_id?: string | number;
  };
}

/** Starts the flag client as a guest. Call `updateContext` when the member is known. */
export const initializeFeatureConfig = async () => {
  // The context is awaited inside the `try`, so a failure to read the device is caught too.
  try {
    await configureFlags({
      address: settings.flagsUrl,
      key: settings.launchDarklyKey,
      context: await contextOf(),
      intervalMs: settings.flagsInterval,
    });
  } catch (error) {
    console.warn('Error configuring the flag client:', error);
  }
};

/** Loads the flags for the member, or for a guest. */
export const updateContext = async (user?: FlagUser) => {
  try {
    await identifyFlags(await contextOf(user));
  } catch (error) {
    console.warn('Error identifying the flag context:', error);
  }
};

const contextOf = async (user?: FlagUser): Promise<FlagContext> => {
  const device = await deviceInfo();
  return {
    kind: 'multi',
    application: {
      kind: 'application',
      key: settings.launchDarklyKindKey,
      name: settings.BRAND,
      version: device.readableVersion,
      bundleId: device.bundleId,
    },
    device: {
      kind: 'device',
      key: device.uniqueId,
      os: device.platform,
      osVersion: device.systemVersion,
      model: device.model,
      manufacturer: device.manufacturer,
      isTablet: device.isTablet,
    },
    user: user?.isLoggedIn ? member(user.userDetails ?? {}) : guest(device.uniqueId),
  };
};

/**
 * The key comes from the device, so guests on one phone share it: device `ab12` gives
 * `anonymous-ab12`.
 */
const guest = (deviceId: string) => ({
  kind: 'user',
  key: `anonymous-${deviceId}`,
  anonymous: true,
  userType: 'guest',
});

const member = (details: NonNullable<FlagUser['userDetails']>) => ({
  kind: 'user',
  key: String(details.user_id),
  userType: 'loyalty',
  firstName: details.first_name,
  lastName: details.last_name,
  name: `${details.first_name} ${details.last_name}`,
  phone: details.phone,
  email: details.email,
  birthday: details.birthday ?? '',
  gender: details.gender ?? '',
  anonymous: false,
});
