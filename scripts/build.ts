/**
 * Builds the app for the browser, Android and iOS into `dist/`. Also generates each brand's native projects in a
 * temporary folder and checks their permissions. `node scripts/build.ts web` builds only the named targets. APP sets
 * another folder for the browser's build; the journeys read the same variable.
 */
import { cpSync, mkdtempSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { bundle } from './bundle.ts';
import { checkPermissions } from './permissions.ts';
import { run } from './run.ts';

const checkNativeProjects = async (brand: string) => {
  const folder = mkdtempSync(join(tmpdir(), 'native-'));
  try {
    for (const file of ['app.config.ts', 'package.json', 'scripts', 'assets'])
      cpSync(file, join(folder, file), { recursive: true });
    symlinkSync(resolve('node_modules'), join(folder, 'node_modules'));
    const template = resolve('node_modules/expo/template.tgz');
    await run('expo', ['prebuild', '--no-install', '--template', template], {
      cwd: folder,
      env: { BRAND: brand, CI: '1', EXPO_NO_TELEMETRY: '1' },
      quiet: true,
    });
    checkPermissions(folder);
  } finally {
    rmSync(folder, { recursive: true });
  }
};

const targets: Record<string, () => Promise<void>> = {
  web: () => bundle('web', process.env.APP ?? 'dist/web'),
  android: () => bundle('android', 'dist/android'),
  ios: () => bundle('ios', 'dist/ios'),
  pomelin: () => checkNativeProjects('pomelin'),
  doviks: () => checkNativeProjects('doviks'),
};

const chosen = process.argv.slice(2);
await Promise.all(
  Object.entries(targets)
    .filter(([name]) => !chosen.length || chosen.includes(name))
    .map(async ([name, build]) => {
      const started = Date.now();
      await build();
      console.log(`built ${name} in ${((Date.now() - started) / 1000).toFixed(0)} s`);
    }),
);
