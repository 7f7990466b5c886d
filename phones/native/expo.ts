/*
 * Builds the global object through which the app reaches Expo's native modules. The native sources
 * decide which modules and members exist. Each declared member first gets a default by its kind,
 * and the prepared answers are then laid over these defaults. Those answers draw on the device's
 * clock, fonts and insets, on the gateway and on the storage database. View configurations come
 * from the same declarations.
 */
import type { DatabaseSync } from 'node:sqlite';
import type { Gateway } from '../../gateway/gateway.ts';
import { database } from './database.ts';
import { declaredModules } from './declaredModules.ts';
import type { Device } from './device.ts';
import { Emitter } from './emitter.ts';
import { network } from './network.ts';
import { doNothing } from './stub.ts';

const granted = { status: 'granted', granted: true, canAskAgain: true, expires: 'never' };
/** In the middle of the restaurants. */
const coords = { latitude: 41, longitude: -99, altitude: 0, accuracy: 5, heading: 0, speed: 0 };

/** Values and answers of the modules that the app uses. A function that is not listed returns nothing. */
const createModuleMembers = (device: Device, gateway: Gateway, storage: DatabaseSync): Record<string, object> => {
  const { system, insets, fonts, clock } = device;
  // Made anew for each global object, so what the app stores here is gone with the next one,
  // unlike the contents of `storage`.
  const secrets = new Map<string, string>();
  const permission = async () => granted;
  return {
    ExpoApplication: {
      applicationId: 'com.qv.app',
      nativeApplicationVersion: '1.0.0',
      nativeBuildVersion: '1',
      androidId: 'phone',
      getIosIdForVendorAsync: async () => 'phone',
    },
    ExponentConstants: {
      executionEnvironment: 'bare',
      statusBarHeight: insets.top,
      manifest: system === 'ios' ? {} : '{}',
    },
    ExpoUpdates: { isEnabled: false, isEmbeddedLaunch: true, initialContext: {}, runtimeVersion: '1.0.0' },
    ExpoFontLoader: {
      getLoadedFonts: () => [],
      loadAsync: async (family: string, file: string) => void fonts.set(family, file),
    },
    ExpoAsset: { downloadAsync: async (file: string) => file },
    ExpoSecureStore: {
      getValueWithKeyAsync: async (key: string) => secrets.get(key) ?? null,
      // The value comes before the key here, while the font loader above takes its name first.
      setValueWithKeyAsync: async (value: string, key: string) => void secrets.set(key, value),
      deleteValueWithKeyAsync: async (key: string) => void secrets.delete(key),
    },
    ExpoSQLite: { defaultDatabaseDirectory: '/data', bundledExtensions: {}, ...database(storage) },
    ExpoFetchModule: network(device, gateway),
    ExpoNetwork: { getNetworkStateAsync: async () => ({ type: 'WIFI', isConnected: true, isInternetReachable: true }) },
    ExpoLocation: {
      hasServicesEnabledAsync: async () => true,
      getForegroundPermissionsAsync: permission,
      getProviderStatusAsync: async () => ({ locationServicesEnabled: true }),
      // The time is read at each call, so a position is as recent as the phone's own clock says.
      getCurrentPositionAsync: async () => ({ coords, timestamp: clock.now() }),
    },
    ExpoNotificationPermissionsModule: { requestPermissionsAsync: permission },
    ExpoTrackingTransparency: { getPermissionsAsync: permission, requestPermissionsAsync: permission },
    ExpoPushTokenManager: { getDevicePushTokenAsync: async () => 'push-token' },
    ExpoTaskManager: { EVENT_NAME: 'TaskManager.executeTask' },
    ExpoLocalAuthentication: {
      supportedAuthenticationTypesAsync: async () => [1],
      hasHardwareAsync: async () => true,
      isEnrolledAsync: async () => true,
    },
    ExpoAppleAuthentication: { isAvailableAsync: async () => true },
  };
};

/**
 * Picks a default by the word found in the sources. `AsyncFunction`, `fun` and `func` give a
 * function that returns a promise, and `Function` with its capital F gives a plain one.
 * `Property`, `Constant`, `val` and `var` give undefined, which still records that the name is
 * declared.
 */
const defaultMember = (kind: string) => {
  if (kind === 'Class') return Emitter;
  if (/^(Async|fun)/.test(kind)) return async () => undefined;
  return kind === 'Function' ? doNothing : undefined;
};

/**
 * Expo's global object. Its modules have only the functions that their Kotlin or Swift sources declare, so a missing or
 * misspelt one fails here as it does on a phone.
 */
export const expoGlobal = (device: Device, gateway: Gateway, storage: DatabaseSync) => {
  const declared = declaredModules(device.system);
  const knownMembers = createModuleMembers(device, gateway, storage);
  const modules: Record<string, Emitter> = {};
  // Only declared modules are built. An entry in `knownMembers` for a module that this system's
  // sources lack is ignored, so one list can serve both systems.
  for (const [name, { members }] of declared) {
    const module = Object.assign(new Emitter(), {
      startObserving: doNothing,
      stopObserving: doNothing,
      ViewPrototypes: {},
    });
    // Undefined defaults are assigned too, because the `in` check below must find each declared
    // name. A known function that is neither declared nor capitalised is dropped: without a
    // declaration of `getLoadedFonts`, its answer never reaches the module.
    for (const [member, kind] of members) Object.assign(module, { [member]: defaultMember(kind) });
    // values and classes can be declared in another file
    for (const [member, value] of Object.entries(knownMembers[name] ?? {}))
      if (member in module || typeof value !== 'function' || /^[A-Z]/.test(member))
        Object.assign(module, { [member]: value });
    modules[name] = module;
  }
  return {
    modules,
    EventEmitter: Emitter,
    NativeModule: Emitter,
    SharedObject: Emitter,
    SharedRef: Emitter,
    // The first two letters of an event are replaced: `onLoad` becomes `topLoad`, registered as
    // `onLoad`. An undeclared view gets empty attributes and events instead of an error.
    getViewConfig: (name: string) => {
      const { props = [], events = [] } = declared.get(name) ?? {};
      return {
        validAttributes: Object.fromEntries(props.map((prop) => [prop, true])),
        directEventTypes: Object.fromEntries(
          events.map((event) => [`top${event.slice(2)}`, { registrationName: event }]),
        ),
      };
    },
  };
};
