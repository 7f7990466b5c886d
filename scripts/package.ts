/**
 * `npm run package pomelin android` makes the file that a store takes, from a new native project. It needs Android's SDK,
 * or for `ios` Xcode on a Mac, and a release's settings in the environment. It names what is missing and then stops.
 */
import { cpSync, globSync, mkdirSync } from 'node:fs';
import { basename, resolve } from 'node:path';
import { obstacles } from './release.ts';
import { run } from './run.ts';

const [brand = '', platform = '', consent] = process.argv.slice(2);
const found = obstacles({ brand, platform, consent }, process.env);
if (found.length) {
  console.error(found.join('\n'));
  process.exit(1);
}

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

process.env.BRAND = brand;
// on a Mac the pods are installed, too
const prebuild = ['prebuild', '--clean', '--platform', platform, ...(platform === 'ios' ? [] : ['--no-install'])];
await run('expo', prebuild, { env: { CI: '1' } });
console.log(`Made ${await (platform === 'ios' ? packageIos() : packageAndroid())}`);
