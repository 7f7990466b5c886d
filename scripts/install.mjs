// Installs missing packages, and with the argument `browser` also Chromium. Runs before `npm start` and `npm test`, so
// it must work without any packages and on any version of Node.js.
import { spawnSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';
import { findBrowser, onPath } from './browser.mjs';

const OFFLINE = /ENOTFOUND|EAI_AGAIN|ENETUNREACH|ECONNREFUSED|ECONNRESET|ETIMEDOUT|Temporary failure resolving/;
const run = (command, ...args) => {
  const { status, stderr } = spawnSync(command, args, { stdio: ['ignore', 'ignore', 'pipe'], encoding: 'utf8' });
  if (status === 0) return;
  console.error(OFFLINE.test(stderr) ? 'The installation failed, because the network cannot be reached.' : stderr);
  process.exit(1);
};
const changedAt = (file) => (existsSync(file) ? statSync(file).mtimeMs : 0);

if (changedAt('node_modules/.package-lock.json') < changedAt('package-lock.json')) {
  console.log('Installing the packages; this takes a minute or two.');
  run('npm', 'ci', '--no-audit', '--no-fund', '--loglevel=error');
}

if (process.argv.includes('browser') && !findBrowser()) {
  if (process.getuid?.() !== 0 || !onPath('apt-get')) {
    console.error('The browser journeys need Chromium. Install it, or set CHROMIUM to its path.');
    process.exit(1);
  }
  console.log('Installing Chromium for the browser journeys.');
  run('apt-get', 'update', '-qq');
  run('apt-get', 'install', '-y', '-qq', '--no-install-recommends', 'chromium');
}
