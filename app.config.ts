import type { ExpoConfig } from 'expo/config';

const brands = {
  pomelin: { name: 'Pomelin', id: 'com.qv.pomelin', color: '#10725B', background: '#FAF9F5' },
  doviks: { name: 'Dovik', id: 'com.qv.doviks', color: '#D54107', background: '#F4F1EC' },
};
const isBrand = (key: string): key is keyof typeof brands => key in brands;

const {
  GOOGLE_SERVICES_FILE,
  // without any, Android ends the app where a map would open
  GOOGLE_MAPS_KEY = 'none',
  APPLE_TEAM_ID,
  BUILD_NUMBER = '1',
  UPDATES_URL,
  TRACKING_DOMAINS,
} = process.env;
const key = process.env.BRAND || 'doviks';
if (!isBrand(key)) throw new Error(`BRAND is "${key}" and must be one of ${Object.keys(brands).join(', ')}`);
const brand = brands[key];
// the app's own code must show the brand of the package it comes in
process.env.EXPO_PUBLIC_BRAND = key;

/** The web site's host, whose invitations to a group order open the app. */
const site = process.env.EXPO_PUBLIC_WEB_BASE_URL && new URL(process.env.EXPO_PUBLIC_WEB_BASE_URL).host;

/** Internet domains of the service that tells which advertisement brought a guest; a build without it follows nobody. */
const trackingDomains = TRACKING_DOMAINS?.split(',') ?? [];

/** What leaves the phone, why, and whether that service hears of it too. */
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
  // newer code reaches the builds of its own version
  runtimeVersion: { policy: 'appVersion' },
  updates: { url: UPDATES_URL },
  ios: {
    bundleIdentifier: brand.id,
    buildNumber: BUILD_NUMBER,
    appleTeamId: APPLE_TEAM_ID,
    // an iPad shows it in a phone's frame: no screen is laid out for more
    supportsTablet: false,
    usesAppleSignIn: true,
    // it has no encryption but the system's own; without this each upload waits for the answer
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
    // modules ask for these, the app never does what they allow
    blockedPermissions: [
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.READ_EXTERNAL_STORAGE',
      'android.permission.READ_MEDIA_IMAGES',
      'android.permission.WRITE_EXTERNAL_STORAGE',
      'android.permission.ACTIVITY_RECOGNITION',
      'com.google.android.gms.permission.AD_ID',
    ],
    // push messages need the messaging service's own file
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
      // the channel of src/platform/push.ts
      { icon: `./assets/${key}-notification.png`, color: brand.color, defaultChannel: 'default' },
    ],
    'expo-secure-store',
    'expo-sqlite',
    'expo-apple-authentication',
  ],
  experiments: { reactCompiler: true, chunking: { mode: 'granular' } },
};

export default config;
