import { globSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { run } from './run.ts';
import { developmentSettings } from './settings.ts';

/** Modules hand over values in place of getters, which are an eighth of the script. It takes modules without import cycles. */
const lean = { EXPO_UNSTABLE_LIVE_BINDINGS: '0' };

/** The server that the phones' bundles call. `phones/` answers in its place; nothing else has this address. */
export const PHONES_GATEWAY = 'http://gateway.test';

/**
 * Builds one target's bundle. In the browser the gateway is the server that the page comes from. The phones' bundles stay
 * plain JavaScript, so that `phones/` can run them.
 */
export const bundle = async (platform: 'web' | 'android' | 'ios', folder: string, env: Record<string, string> = {}) => {
  const isWeb = platform === 'web';
  const plain = isWeb ? [] : ['--no-bytecode', '--no-minify'];
  await run('expo', ['export', '--platform', platform, '--output-dir', folder, ...plain], {
    env: {
      ...developmentSettings(isWeb ? '' : PHONES_GATEWAY),
      CI: '1',
      EXPO_NO_TELEMETRY: '1',
      ...(isWeb && lean),
      ...env,
    },
    quiet: true,
  });
  if (isWeb) compileOnArrival(folder);
  else await compileForPhones(folder);
};

/** Fails on syntax that the phones' JavaScript engine does not know. */
const compileForPhones = async (folder: string) => {
  const system = { darwin: 'osx', win32: 'win64' }[process.platform as string] ?? 'linux64';
  const [compiler = ''] = globSync(`node_modules/hermes-compiler/hermesc/${system}-bin/hermesc*`);
  for (const file of globSync(`${folder}/_expo/static/js/*/*.js`)) {
    const compiled = `${file}.compiled`;
    await run(compiler, ['-emit-binary', '-O0', '-w', '-out', compiled, file], { quiet: true });
    rmSync(compiled);
  }
};

/** Chromium compiles such a script whole while it arrives, beside the thread that draws, not function by function later. */
const compileOnArrival = (folder: string) => {
  for (const file of globSync(`${folder}/_expo/static/js/web/*.js`))
    writeFileSync(file, `//# allFunctionsCalledOnLoad\n${readFileSync(file, 'utf8')}`);
};
