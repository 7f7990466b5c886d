import { relative } from 'node:path';
import type { ExpoConfig } from 'expo/config';

const brands = {
  pomelin: { name: 'Pomelin', id: 'com.qv.pomelin', color: '#10725B', background: '#FAF9F5' },
  doviks: { name: 'Dovik', id: 'com.qv.doviks', color: '#D54107', background: '#F4F1EC' },
};
const isBrand = (key: string): key is keyof typeof brands => key in brands;

const {
  GOOGLE_SERVICES_FILE,
  // without a key, the app crashes on Android when it opens a map
  GOOGLE_MAPS_KEY = 'none',
  APPLE_TEAM_ID,
  BUILD_NUMBER = '1',
  UPDATES_URL,
  UPDATES_CERTIFICATE,
  TRACKING_DOMAINS,
} = process.env;
const key = process.env.BRAND || 'doviks';
if (!isBrand(key)) throw new Error(`BRAND is "${key}" and must be one of ${Object.keys(brands).join(', ')}`);
const brand = brands[key];
// the bundled code reads its brand from here
process.env.EXPO_PUBLIC_BRAND = key;

/** The web site's host. Its links to group orders open the app. */
const site = process.env.EXPO_PUBLIC_WEB_BASE_URL && new URL(process.env.EXPO_PUBLIC_WEB_BASE_URL).host;

/** Domains of the service that tracks which advertisement brought a user. Without them, the build declares no tracking. */
const trackingDomains = TRACKING_DOMAINS?.split(',') ?? [];

/** One type of data that the app sends, for Apple's privacy manifest. `isTracked`: the tracking service receives it too. */
const collected = (type: string, purposes: string[], isTracked = false) => ({
  NSPrivacyCollectedDataType: `NSPrivacyCollectedDataType${type}`,
  NSPrivacyCollectedDataTypeLinked: true,
  NSPrivacyCollectedDataTypeTracking: isTracked && trackingDomains.length > 0,
  NSPrivacyCollectedDataTypePurposes: purposes.map((purpose) => `NSPrivacyCollectedDataTypePurpose${purpose}`),
});

const config: ExpoConfig = {
  name: brand.name,
  slug: 'qv-order',
  version: '1.0.0',
  scheme: 'diravedovuvoz',
  orientation: 'portrait',
  primaryColor: brand.color,
  icon: `./assets/${key}-icon.png`,
  // over-the-air updates only reach builds of the same version
  runtimeVersion: { policy: 'appVersion' },
  updates: {
    url: UPDATES_URL,
    // the app installs only updates that were signed with this certificate's key
    ...(UPDATES_CERTIFICATE && {
      // Expo cannot read an absolute path
      codeSigningCertificate: relative('', UPDATES_CERTIFICATE),
      codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
    }),
  },
  ios: {
    bundleIdentifier: brand.id,
    buildNumber: BUILD_NUMBER,
    appleTeamId: APPLE_TEAM_ID,
    // an iPad shows the app at phone size: the screens have no layout for tablets
    supportsTablet: false,
    usesAppleSignIn: true,
    // the app uses only the system's encryption; without this line, the store asks about it after each upload
    config: { usesNonExemptEncryption: false },
    associatedDomains: site ? [`applinks:${site}`] : undefined,
    privacyManifests: {
      NSPrivacyTracking: trackingDomains.length > 0,
      NSPrivacyTrackingDomains: trackingDomains,
      NSPrivacyCollectedDataTypes: [
        collected('Name', ['AppFunctionality']),
        collected('EmailAddress', ['AppFunctionality', 'DeveloperAdvertising']),
        collected('PhoneNumber', ['AppFunctionality']),
        collected('PhysicalAddress', ['AppFunctionality']),
        collected('PaymentInfo', ['AppFunctionality']),
        collected('PreciseLocation', ['AppFunctionality']),
        // birthday and car
        collected('OtherDataTypes', ['AppFunctionality']),
        collected('UserID', ['AppFunctionality', 'Analytics']),
        collected('DeviceID', ['AppFunctionality', 'Analytics'], true),
        collected('PurchaseHistory', ['AppFunctionality', 'Analytics', 'ProductPersonalization'], true),
        collected('ProductInteraction', ['Analytics'], true),
        collected('SearchHistory', ['AppFunctionality', 'Analytics']),
        collected('CrashData', ['AppFunctionality']),
        collected('PerformanceData', ['AppFunctionality']),
      ],
    },
  },
  android: {
    package: brand.id,
    versionCode: Number(BUILD_NUMBER),
    intentFilters: site
      ? [
          {
            action: 'VIEW',
            autoVerify: true,
            data: [{ scheme: 'https', host: site, pathPrefix: '/group-order' }],
            category: ['BROWSABLE', 'DEFAULT'],
          },
        ]
      : undefined,
    adaptiveIcon: { foregroundImage: `./assets/${key}-adaptive.png`, backgroundColor: brand.color },
    // modules request these permissions, but the app does not need them
    blockedPermissions: [
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.READ_EXTERNAL_STORAGE',
      'android.permission.READ_MEDIA_IMAGES',
      'android.permission.WRITE_EXTERNAL_STORAGE',
      'android.permission.ACTIVITY_RECOGNITION',
      'com.google.android.gms.permission.AD_ID',
    ],
    // the messaging service's configuration, needed for push messages
    googleServicesFile: GOOGLE_SERVICES_FILE,
  },
  web: { bundler: 'metro', output: 'single', favicon: `./assets/${key}-icon.png` },
  plugins: [
    './scripts/nativeProjects.cjs',
    ['expo-splash-screen', { backgroundColor: brand.background, image: `./assets/${key}-splash.png`, imageWidth: 150 }],
    [
      'expo-location',
      {
        locationWhenInUsePermission: `${brand.name} uses your position to find restaurants near you.`,
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
        locationFullAccuracyPermission: false,
        motionUsagePermission: false,
      },
    ],
    [
      'expo-camera',
      {
        cameraPermission: `${brand.name} uses the camera to scan receipts.`,
        microphonePermission: false,
        recordAudioAndroid: false,
      },
    ],
    ['expo-sensors', { motionPermission: false }],
    ['expo-local-authentication', { faceIDPermission: `${brand.name} uses Face ID to sign you in.` }],
    ['expo-tracking-transparency', { userTrackingPermission: 'This helps us show you offers that fit.' }],
    ['react-native-maps', { androidGoogleMapsApiKey: GOOGLE_MAPS_KEY }],
    [
      'expo-notifications',
      // the channel that src/platform/push.ts creates
      { icon: `./assets/${key}-notification.png`, color: brand.color, defaultChannel: 'default' },
    ],
    'expo-secure-store',
    'expo-sqlite',
    'expo-apple-authentication',
  ],
  // The app has no file-based router. But if this is missing, the bundler says at each start that it uses `src/app` for it.
  extra: { router: { root: 'src/app' } },
  experiments: { reactCompiler: true, chunking: { mode: 'granular' } },
};

export default config;
