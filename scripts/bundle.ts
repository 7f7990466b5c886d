import { run } from './run.ts';
import { developmentSettings } from './settings.ts';

/** Modules hand over values in place of getters, which are an eighth of the script. It takes modules without import cycles. */
const lean = { EXPO_UNSTABLE_LIVE_BINDINGS: '0' };

/** Builds one target's bundle; in the browser its gateway is the server that the page comes from. */
export const bundle = (platform: 'web' | 'android' | 'ios', folder: string, env: Record<string, string> = {}) =>
  run('expo', ['export', '--platform', platform, '--output-dir', folder], {
    env: { ...developmentSettings(''), CI: '1', EXPO_NO_TELEMETRY: '1', ...(platform === 'web' && lean), ...env },
    quiet: true,
  });
