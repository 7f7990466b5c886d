// Installs what is missing. Runs before anything else, on whatever Node.js the machine has, without dependencies.
import { execFileSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';
import { findBrowser, onPath } from './browser.mjs';

const run = (command, ...args) => execFileSync(command, args, { stdio: ['ignore', 'ignore', 'inherit'] });
const changed = (file) => (existsSync(file) ? statSync(file).mtimeMs : 0);

if (changed('node_modules/.package-lock.json') < changed('package-lock.json')) {
  console.log('Installing the packages; this takes a minute or two.');
  run('npm', 'ci', '--no-audit', '--no-fund', '--loglevel=error');
}

if (process.argv.includes('browser') && !findBrowser()) {
  if (process.getuid?.() !== 0 || !onPath('apt-get')) {
    console.error('The journeys need Chromium: install it, or name it in the variable CHROMIUM.');
    process.exit(1);
  }
  console.log('Installing Chromium for the browser journeys.');
  run('apt-get', 'update', '-qq');
  run('apt-get', 'install', '-y', '-qq', '--no-install-recommends', 'chromium');
}
