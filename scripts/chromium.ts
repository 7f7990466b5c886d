import { execFileSync } from 'node:child_process';
import { findBrowser } from './browser.mjs';

/** The full path of Chromium, which Playwright needs. */
export const browserPath = () => {
  const name = findBrowser();
  if (!name) throw new Error('Chromium is missing: `npm test` installs it');
  return execFileSync('which', [name], { encoding: 'utf8' }).trim();
};
