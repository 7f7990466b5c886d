/** The permissions that the packages request. The build fails when a module adds or drops one. */
import { globSync, readFileSync } from 'node:fs';

const EXPECTED = [
  'in background: remote-notification',
  'NSCameraUsageDescription',
  'NSFaceIDUsageDescription',
  'NSLocationWhenInUseUsageDescription',
  'NSUserTrackingUsageDescription',
  'android.permission.ACCESS_COARSE_LOCATION',
  'android.permission.ACCESS_FINE_LOCATION',
  'android.permission.ACCESS_NETWORK_STATE',
  'android.permission.ACCESS_WIFI_STATE',
  'android.permission.CAMERA',
  // the module that hides the screen from the list of open apps needs this: without it, the app crashes on Android 14
  'android.permission.DETECT_SCREEN_CAPTURE',
  'android.permission.INTERNET',
  'android.permission.POST_NOTIFICATIONS',
  'android.permission.RECEIVE_BOOT_COMPLETED',
  'android.permission.USE_BIOMETRIC',
  'android.permission.USE_FINGERPRINT',
  'android.permission.VIBRATE',
];

const find = (files: string[], pattern: RegExp) =>
  files.flatMap((file) => [...readFileSync(file, 'utf8').matchAll(pattern)]).map(([, name = '']) => name);

/** Checks the native projects in `folder`, and on Android also the manifests of the modules. */
export const checkPermissions = (folder: string) => {
  const own = globSync(`${folder}/android/app/src/main/AndroidManifest.xml`);
  const modules = globSync('node_modules/*/android/src/main/AndroidManifest.xml');
  const entries = globSync(`${folder}/ios/*/Info.plist`);
  const blocked = find(own, /<uses-permission android:name="([^"]+)" tools:node="remove"/g);
  const requested = new Set([
    ...find([...own, ...modules], /<uses-permission[^>]*android:name="([^"]+)"/g).filter(
      (name) => !blocked.includes(name),
    ),
    ...find(entries, /<key>(NS\w+UsageDescription)</g),
    ...find(entries, /<key>UIBackgroundModes<\/key>\s*<array>(.*?)<\/array>/gs)
      .flatMap((modes) => [...modes.matchAll(/<string>(.*?)</g)])
      .map(([, mode]) => `in background: ${mode}`),
  ]);
  const differences = [...requested.symmetricDifference(new Set(EXPECTED))];
  if (differences.length)
    throw new Error(`Permissions added or missing: ${differences.join(', ')}. See scripts/permissions.ts`);
};
