import { execFileSync } from 'node:child_process';
import { findBrowser } from './browser.mjs';

/** The full path of this machine's Chromium, as the journeys need it. */
export const browserPath = () => {
  const name = findBrowser();
  if (!name) throw new Error('There is no Chromium: `npm test` installs it');
  return execFileSync('which', [name], { encoding: 'utf8' }).trim();
};
