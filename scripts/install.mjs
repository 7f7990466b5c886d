// Installs missing packages, and with the argument `browser` also Chromium. Runs before `npm start` and `npm test`, so
// it must work without any packages and on any version of Node.js.
import { spawnSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';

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

if (process.argv.includes('browser')) {
  // this module needs the packages, and Node.js 20
  const { canStart, findBrowser } = await import('./browser.mjs');
  if (!findBrowser()) {
    console.log('Installing Chromium for the browser journeys.');
    if (process.getuid?.() === 0 && canStart('apt-get')) {
      run('apt-get', 'update', '-qq');
      run('apt-get', 'install', '-y', '-qq', '--no-install-recommends', 'chromium');
    } else {
      // needs no root
      const installer = ['node_modules/playwright-core/cli.js', 'install', '--no-shell', 'chromium'];
      spawnSync(process.execPath, installer, { stdio: 'ignore' });
    }
  }
  // a browser that lacks system libraries does not start
  if (!findBrowser()) {
    console.error(
      'The browser journeys need a browser that starts: install Chromium, Chrome or Edge, or set CHROMIUM to its path.',
    );
    process.exit(1);
  }
}
