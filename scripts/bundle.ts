import { globSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { run } from './run.ts';
import { developmentSettings } from './settings.ts';

/** Exports values instead of getters: the script is an eighth smaller. Breaks if modules import each other. */
const withoutGetters = { EXPO_UNSTABLE_LIVE_BINDINGS: '0' };

/** The server that the phones' bundles call. It does not exist: `phones/` answers these requests itself. */
export const PHONES_GATEWAY = 'http://gateway.test';

/**
 * Builds one target's bundle. In the browser, the app calls the server that its page came from. The phones' bundles are
 * not minified or compiled, so that `phones/` can run them in Node.js.
 */
export const bundle = async (platform: 'web' | 'android' | 'ios', folder: string, env: Record<string, string> = {}) => {
  const isWeb = platform === 'web';
  const plain = isWeb ? [] : ['--no-bytecode', '--no-minify'];
  await run('expo', ['export', '--platform', platform, '--output-dir', folder, ...plain], {
    env: {
      ...developmentSettings(isWeb ? '' : PHONES_GATEWAY),
      CI: '1',
      EXPO_NO_TELEMETRY: '1',
      ...(isWeb && withoutGetters),
      ...env,
    },
    quiet: true,
  });
  if (isWeb) compileWhileLoading(folder);
  else await checkPhoneSyntax(folder);
};

/** Compiles the scripts with the phones' JavaScript engine, to fail on syntax that it does not support. */
const checkPhoneSyntax = async (folder: string) => {
  const system = { darwin: 'osx', win32: 'win64' }[process.platform as string] ?? 'linux64';
  const [compiler = ''] = globSync(`node_modules/hermes-compiler/hermesc/${system}-bin/hermesc*`);
  for (const file of globSync(`${folder}/_expo/static/js/*/*.js`)) {
    const compiled = `${file}.compiled`;
    await run(compiler, ['-emit-binary', '-O0', '-w', '-out', compiled, file], { quiet: true });
    rmSync(compiled);
  }
};

/** With this comment, Chromium compiles the whole script in the background while it downloads. */
const compileWhileLoading = (folder: string) => {
  for (const file of globSync(`${folder}/_expo/static/js/web/*.js`))
    writeFileSync(file, `//# allFunctionsCalledOnLoad\n${readFileSync(file, 'utf8')}`);
};
