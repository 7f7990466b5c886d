import { spawnSync } from 'node:child_process';
import { chromium } from 'playwright-core';

export const canStart = (program) =>
  Boolean(program) && spawnSync(program, ['--version'], { stdio: 'ignore' }).status === 0;

/** Where browsers usually are. A name without a path is looked up on the PATH. */
const usualPlaces = [
  ...['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'microsoft-edge'],
  ...['/opt/google/chrome/chrome', '/opt/microsoft/msedge/msedge'],
  ...['Google Chrome', 'Chromium', 'Microsoft Edge'].map((name) => `/Applications/${name}.app/Contents/MacOS/${name}`),
];

/**
 * The name or path of a browser that starts: the variable CHROMIUM, an installed one, or what Playwright's installer
 * has put into its own folder.
 */
export const findBrowser = () => [process.env.CHROMIUM, ...usualPlaces, chromium.executablePath()].find(canStart);
