/** What a phone tells its owner that the app may do. A module that wants more must not slip in unseen. */
import { globSync, readFileSync } from 'node:fs';

const EXPECTED = [
  'NSCameraUsageDescription',
  'NSFaceIDUsageDescription',
  'NSLocationWhenInUseUsageDescription',
  'NSUserTrackingUsageDescription',
  'android.permission.ACCESS_COARSE_LOCATION',
  'android.permission.ACCESS_FINE_LOCATION',
  'android.permission.ACCESS_NETWORK_STATE',
  'android.permission.ACCESS_WIFI_STATE',
  'android.permission.CAMERA',
  'android.permission.DETECT_SCREEN_CAPTURE',
  'android.permission.INTERNET',
  'android.permission.POST_NOTIFICATIONS',
  'android.permission.RECEIVE_BOOT_COMPLETED',
  'android.permission.USE_BIOMETRIC',
  'android.permission.USE_FINGERPRINT',
  'android.permission.VIBRATE',
  'com.google.android.gms.permission.AD_ID',
];

const find = (files: string[], pattern: RegExp) =>
  files.flatMap((file) => [...readFileSync(file, 'utf8').matchAll(pattern)]).map(([, name = '']) => name);

/** Checks the native projects in `folder`, on Android with what the modules' own manifests add. */
export const checkPermissions = (folder: string) => {
  const own = globSync(`${folder}/android/app/src/main/AndroidManifest.xml`);
  const modules = globSync('node_modules/*/android/src/main/AndroidManifest.xml');
  const blocked = find(own, /<uses-permission android:name="([^"]+)" tools:node="remove"/g);
  const asked = new Set([
    ...find([...own, ...modules], /<uses-permission[^>]*android:name="([^"]+)"/g).filter(
      (name) => !blocked.includes(name),
    ),
    ...find(globSync(`${folder}/ios/*/Info.plist`), /<key>(NS\w+UsageDescription)</g),
  ]);
  const wrong = [...asked.symmetricDifference(new Set(EXPECTED))];
  if (wrong.length) throw new Error(`Permissions that come or go: ${wrong.join(', ')}. See scripts/permissions.ts`);
};
