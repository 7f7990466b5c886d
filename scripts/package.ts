/**
 * `npm run package pomelin android` builds the package for the store, from a newly generated native project. It needs
 * Android's SDK, or for `ios` a Mac with Xcode, and the release's settings in the environment. If some are missing, it
 * lists them and stops.
 */
import { cpSync, globSync, mkdirSync } from 'node:fs';
import { basename, resolve } from 'node:path';
import { findProblems } from './release.ts';
import { run } from './run.ts';

const [brand = '', platform = '', option] = process.argv.slice(2);
const problems = findProblems({ brand, platform, acceptsStandIns: option === 'anyway' }, process.env);
if (problems.length) {
  console.error(problems.join('\n'));
  process.exit(1);
}

const packageAndroid = async () => {
  // Gradle resolves relative paths against the `android` folder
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
// for iOS, this also installs the native libraries
const prebuild = ['prebuild', '--clean', '--platform', platform, ...(platform === 'ios' ? [] : ['--no-install'])];
await run('expo', prebuild, { env: { CI: '1' } });
console.log(`Made ${await (platform === 'ios' ? packageIos() : packageAndroid())}`);
