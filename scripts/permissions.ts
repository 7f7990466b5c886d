/** What a phone tells its owner that the app may do. A module that wants more must not slip in unseen. */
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
  // nothing here listens for screenshots, but without it the module that covers the screen ends the app on Android 14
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

/** Checks the native projects in `folder`, on Android with what the modules' own manifests add. */
export const checkPermissions = (folder: string) => {
  const own = globSync(`${folder}/android/app/src/main/AndroidManifest.xml`);
  const modules = globSync('node_modules/*/android/src/main/AndroidManifest.xml');
  const entries = globSync(`${folder}/ios/*/Info.plist`);
  const blocked = find(own, /<uses-permission android:name="([^"]+)" tools:node="remove"/g);
  const asked = new Set([
    ...find([...own, ...modules], /<uses-permission[^>]*android:name="([^"]+)"/g).filter(
      (name) => !blocked.includes(name),
    ),
    ...find(entries, /<key>(NS\w+UsageDescription)</g),
    ...find(entries, /<key>UIBackgroundModes<\/key>\s*<array>(.*?)<\/array>/gs)
      .flatMap((modes) => [...modes.matchAll(/<string>(.*?)</g)])
      .map(([, mode]) => `in background: ${mode}`),
  ]);
  const wrong = [...asked.symmetricDifference(new Set(EXPECTED))];
  if (wrong.length) throw new Error(`Permissions that come or go: ${wrong.join(', ')}. See scripts/permissions.ts`);
};
