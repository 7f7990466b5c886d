/**
 * `npm run package pomelin android` makes the file that a store takes, from a native project made anew. It needs
 * Android's SDK, or for `ios` Xcode on a Mac, and a release's settings in the environment: those that lack are named.
 */
import { cpSync, globSync, mkdirSync } from 'node:fs';
import { basename, resolve } from 'node:path';
import { run } from './run.ts';
import { developmentSettings } from './settings.ts';

const [brand = '', platform = ''] = process.argv.slice(2);

const packageAndroid = async () => {
  // Gradle takes a path from the project's own folder
  await run('./gradlew', ['app:bundleRelease'], {
    cwd: 'android',
    env: { KEYSTORE: resolve(process.env.KEYSTORE ?? '') },
  });
  mkdirSync('dist', { recursive: true });
  cpSync('android/app/build/outputs/bundle/release/app-release.aab', `dist/${brand}.aab`);
  return `dist/${brand}.aab`;
};

const packageIos = async () => {
  const [workspace = ''] = globSync('ios/*.xcworkspace');
  const project = [
    '-workspace',
    workspace,
    '-scheme',
    basename(workspace, '.xcworkspace'),
    '-configuration',
    'Release',
  ];
  const archive = ['-destination', 'generic/platform=iOS', '-archivePath', `dist/${brand}.xcarchive`];
  await run('xcodebuild', ['archive', ...project, ...archive, '-allowProvisioningUpdates']);
  return `dist/${brand}.xcarchive`;
};

/** What a release leaves as it is. */
const usual = [
  'BRAND',
  'NONPROD',
  'NETWORKLOG',
  'splashDelay',
  'testEnvironmentsUrl',
  'API_VERSION',
  'LOYALTY_API_VERSION',
  'flagsInterval',
].map((name) => `EXPO_PUBLIC_${name}`);
const otherPhone = platform === 'ios' ? /android/i : /ios/i;
/** Without the addresses of the real services, and the keys to them, a package would open and take no order. */
const services = Object.keys(developmentSettings('')).filter((name) => !usual.includes(name) && !otherPhone.test(name));
const needed: Record<string, string[]> = {
  android: ['KEYSTORE', 'KEYSTORE_PASSWORD', 'KEY_ALIAS', 'GOOGLE_MAPS_KEY', 'GOOGLE_SERVICES_FILE'],
  ios: ['APPLE_TEAM_ID'],
};

const fail = (why: string) => {
  console.error(why);
  process.exit(1);
};

const settings = needed[platform];
if (!['pomelin', 'doviks'].includes(brand) || !settings) fail('Say which: npm run package pomelin|doviks android|ios');
const missing = ['BUILD_NUMBER', ...(settings ?? []), ...services].filter((name) => !process.env[name]);
if (missing.length) fail(`A release needs these settings in the environment: ${missing.join(', ')}`);

process.env.BRAND = brand;
// on a Mac the pods are installed, too
const prebuild = ['prebuild', '--clean', '--platform', platform, ...(platform === 'ios' ? [] : ['--no-install'])];
await run('expo', prebuild, { env: { CI: '1' } });
console.log(`Made ${await (platform === 'ios' ? packageIos() : packageAndroid())}`);
