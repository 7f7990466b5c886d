import { globSync, readFileSync, writeFileSync } from 'node:fs';
import { run } from './run.ts';
import { developmentSettings } from './settings.ts';

/** Modules hand over values in place of getters, which are an eighth of the script. It takes modules without import cycles. */
const lean = { EXPO_UNSTABLE_LIVE_BINDINGS: '0' };

/** Builds one target's bundle; in the browser its gateway is the server that the page comes from. */
export const bundle = async (platform: 'web' | 'android' | 'ios', folder: string, env: Record<string, string> = {}) => {
  await run('expo', ['export', '--platform', platform, '--output-dir', folder], {
    env: { ...developmentSettings(''), CI: '1', EXPO_NO_TELEMETRY: '1', ...(platform === 'web' && lean), ...env },
    quiet: true,
  });
  if (platform === 'web') compileOnArrival(folder);
};

/** Chromium compiles such a script whole while it arrives, beside the thread that draws, not function by function later. */
const compileOnArrival = (folder: string) => {
  for (const file of globSync(`${folder}/_expo/static/js/web/*.js`))
    writeFileSync(file, `//# allFunctionsCalledOnLoad\n${readFileSync(file, 'utf8')}`);
};
