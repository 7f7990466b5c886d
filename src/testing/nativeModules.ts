/**
 * Runs before each test file. Unit tests use the phones' modules. Only the native ones are replaced here, with the
 * state in `phone.ts`.
 */
import { AccessibilityInfo, AppState, Platform } from 'react-native';
import { phone } from './phone';

const nothing = async () => undefined;
/**
 * Never calls the listener, so no event arrives by itself. The returned `remove` lets the usual
 * cleanup run.
 */
const subscribe = () => ({ remove: () => {} });

AppState.currentState = 'active';
// no animations
jest.spyOn(AccessibilityInfo, 'isReduceMotionEnabled').mockResolvedValue(true);

// `doMock` stays where it is written, while `jest.mock` would be moved above the imports and
// constants. The factories here can therefore use `phone`, `subscribe` and the other helpers.
jest.doMock('react-native/Libraries/Modal/Modal', () => ({
  __esModule: true,
  default: jest.requireActual<typeof import('./PhoneModal')>('./PhoneModal').PhoneModal,
}));

jest.doMock('expo-sqlite/kv-store', () => ({
  __esModule: true,
  default: {
    // The map is looked up in `phone` at each call, because `killDuring` replaces it with an
    // earlier copy. A missing key gives null, but a stored empty text stays an empty text.
    getItem: async (key: string) => phone.storage.get(key) ?? null,
    setItem: async (key: string, text: string) => void phone.storage.set(key, text),
    removeItem: async (key: string) => void phone.storage.delete(key),
    getAllKeys: async () => [...phone.storage.keys()],
  },
}));

/**
 * Counts before it throws, so a refused prompt is counted too.
 */
const checkOwner = () => {
  phone.biometricPrompts += 1;
  if (!phone.biometricsSucceed) throw new Error('User canceled the operation.');
};
/**
 * The keys stored with `requireAuthentication`. They are checked together with `phone.secrets`, so
 * a key without a stored value asks for nothing.
 */
const protectedKeys = new Set<string>();

jest.doMock('expo-secure-store', () => ({
  AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY: 1,
  getItemAsync: async (key: string) => {
    if (phone.secrets.has(key) && protectedKeys.has(key)) checkOwner();
    return phone.secrets.get(key) ?? null;
  },
  setItemAsync: async (key: string, text: string, { requireAuthentication = false } = {}) => {
    // Must be worked out before the key is added below, or a first write would look like a change.
    // Storing a new protected key prompts once on Android and not at all on iOS; replacing it
    // prompts once on both. A refused check throws before anything is stored, so the old secret
    // remains.
    const isChange = phone.secrets.has(key) && protectedKeys.has(key);
    if (isChange || (requireAuthentication && Platform.OS === 'android')) checkOwner();
    if (requireAuthentication) protectedKeys.add(key);
    phone.secrets.set(key, text);
  },
  deleteItemAsync: async (key: string) => void phone.secrets.delete(key),
  canUseBiometricAuthentication: () => true,
}));

/**
 * Returns the function to call later; `phone.isCovered` does not change while the mock is being
 * built.
 */
const cover = (isCovered: boolean) => async () => {
  phone.isCovered = isCovered;
};
jest.doMock('expo-screen-capture', () => ({
  enableAppSwitcherProtectionAsync: cover(true),
  disableAppSwitcherProtectionAsync: cover(false),
}));

jest.doMock('expo-application', () => ({
  applicationId: 'example.qv.order',
  nativeApplicationVersion: '1.0.0',
  nativeBuildVersion: '1',
  getIosIdForVendorAsync: async () => 'phone',
}));

jest.doMock('expo-device', () => ({
  DeviceType: { TABLET: 2 },
  brand: 'Brand',
  modelName: 'Model 手机',
  osVersion: '15',
}));

jest.doMock('expo-network', () => ({
  NetworkStateType: { NONE: 'NONE' },
  getNetworkStateAsync: async () => ({ type: 'WIFI' }),
  getIpAddressAsync: async () => '127.0.0.1',
  addNetworkStateListener: subscribe,
}));

jest.doMock('expo-location', () => {
  // Serves both the question and the request, so asking never changes the answer: a test sets it
  // in `phone.location`. No location gives "undetermined" and may be asked again, while "denied"
  // may not.
  const permission = async () => {
    const state = phone.location?.permission ?? 'prompt';
    return { status: state === 'prompt' ? 'undetermined' : state, canAskAgain: state === 'prompt' };
  };
  return {
    Accuracy: { Balanced: 3 },
    hasServicesEnabledAsync: async () => phone.location !== undefined,
    getProviderStatusAsync: async () => ({ locationServicesEnabled: phone.location !== undefined }),
    getForegroundPermissionsAsync: permission,
    requestForegroundPermissionsAsync: permission,
    // Without a position this promise never settles, like a phone that keeps searching. Code that
    // waits for it needs its own time limit.
    getCurrentPositionAsync: () =>
      new Promise((found) => phone.location?.position && found({ coords: phone.location.position })),
    getLastKnownPositionAsync: async () => null,
  };
});

jest.doMock('expo-notifications', () => ({
  AndroidImportance: { HIGH: 6 },
  IosAuthorizationStatus: { PROVISIONAL: 3 },
  setNotificationHandler: () => {},
  setNotificationChannelAsync: nothing,
  requestPermissionsAsync: async () => ({ status: 'granted' }),
  getDevicePushTokenAsync: async () => ({ data: 'push-token' }),
  unregisterForNotificationsAsync: nothing,
  registerTaskAsync: nothing,
  addPushTokenListener: subscribe,
  addNotificationReceivedListener: subscribe,
  addNotificationResponseReceivedListener: subscribe,
  getLastNotificationResponse: () => null,
  clearLastNotificationResponse: () => {},
  setBadgeCountAsync: async () => true,
  // Keeps just the content. The trigger is ignored, so a notification planned for later is in the
  // list at once.
  scheduleNotificationAsync: async ({ content }: { content: object }) => void phone.notifications.push(content),
}));

jest.doMock('expo-task-manager', () => ({ defineTask: () => {} }));
jest.doMock('expo-local-authentication', () => ({
  AuthenticationType: { FINGERPRINT: 1, FACIAL_RECOGNITION: 2 },
  supportedAuthenticationTypesAsync: async () => [],
  hasHardwareAsync: async () => false,
  isEnrolledAsync: async () => false,
}));
jest.doMock('expo-tracking-transparency', () => ({ requestTrackingPermissionsAsync: async () => ({ granted: true }) }));
jest.doMock('expo-store-review', () => ({ isAvailableAsync: async () => false }));
jest.doMock('expo-clipboard', () => ({ setStringAsync: async () => true }));
jest.doMock('expo-web-browser', () => ({
  WebBrowserResultType: { LOCKED: 'locked' },
  openBrowserAsync: async () => ({ type: 'opened' }),
}));
