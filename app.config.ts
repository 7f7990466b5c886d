import type { ExpoConfig } from 'expo/config';

const brands = {
  pomelin: { name: 'Pomelin', id: 'com.qv.pomelin', color: '#10725B', background: '#FAF9F5' },
  doviks: { name: 'Dovik', id: 'com.qv.doviks', color: '#D54107', background: '#F4F1EC' },
};
const key = process.env.BRAND === 'pomelin' ? 'pomelin' : 'doviks';
const brand = brands[key];

const config: ExpoConfig = {
  name: brand.name,
  slug: 'qv-order',
  version: '1.0.0',
  scheme: 'diravedovuvoz',
  orientation: 'portrait',
  icon: `./assets/${key}-icon.png`,
  ios: {
    bundleIdentifier: brand.id,
    supportsTablet: true,
    usesAppleSignIn: true,
    infoPlist: { UIBackgroundModes: ['remote-notification'] },
  },
  android: {
    package: brand.id,
    adaptiveIcon: { foregroundImage: `./assets/${key}-adaptive.png`, backgroundColor: brand.color },
    // the cover of the card form comes with them, to tell of screenshots, which the app does not ask
    blockedPermissions: ['android.permission.READ_EXTERNAL_STORAGE', 'android.permission.READ_MEDIA_IMAGES'],
    // push messages need the messaging service's own file
    googleServicesFile: process.env.GOOGLE_SERVICES_FILE,
  },
  web: { bundler: 'metro', output: 'single', favicon: `./assets/${key}-icon.png` },
  plugins: [
    './scripts/appKey.cjs',
    ['expo-splash-screen', { backgroundColor: brand.background }],
    [
      'expo-location',
      { locationWhenInUsePermission: `${brand.name} uses your position to find restaurants near you.` },
    ],
    ['expo-camera', { cameraPermission: `${brand.name} uses the camera to scan receipts.`, recordAudioAndroid: false }],
    ['expo-local-authentication', { faceIDPermission: `${brand.name} uses Face ID to sign you in.` }],
    ['expo-tracking-transparency', { userTrackingPermission: 'This helps us show you offers that fit.' }],
    ['react-native-maps', { androidGoogleMapsApiKey: process.env.GOOGLE_MAPS_KEY }],
    'expo-notifications',
    'expo-secure-store',
    'expo-sqlite',
    'expo-apple-authentication',
  ],
  experiments: { reactCompiler: true, chunking: { mode: 'granular' } },
};

export default config;
