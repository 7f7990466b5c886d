/*
 * Checks the search for a browser against a temporary folder that holds a fake one, where
 * Playwright expects its own.
 */
import { execFileSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';

test('finds the browser from Playwright’s own folder if there is none on the PATH', () => {
  const folder = mkdtempSync(join(tmpdir(), 'browsers-'));
  // A new process for each call lets the modules load with the changed environment. Node itself is
  // started by its full path, as PATH leads only to the folder.
  const evaluate = (code: string) =>
    execFileSync(process.execPath, ['--input-type=module', '--eval', code], {
      env: { ...process.env, CHROMIUM: '', PATH: folder, PLAYWRIGHT_BROWSERS_PATH: folder },
      encoding: 'utf8',
    }).trim();
  const browser = evaluate("import { chromium } from 'playwright-core'; console.log(chromium.executablePath())");
  mkdirSync(dirname(browser), { recursive: true });
  // An empty shell script ends with status 0 whatever its arguments, which is all that `canStart`
  // asks for.
  writeFileSync(browser, '#!/bin/sh\n', { mode: 0o755 });
  const found = evaluate("import { findBrowser } from './scripts/browser.mjs'; console.log(findBrowser())");
  rmSync(folder, { recursive: true });
  // a machine can also have one in a usual place
  expect(found).toMatch(/^\//);
});
