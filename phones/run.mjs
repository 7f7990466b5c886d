// Runs the errands on the phones' bundles, for both systems and both brands. `npm run phones -- guest` runs those whose
// file name contains the word. SHOTS names a folder for pictures of all screens, WIDTH the phones' width: 320 or 393
// points. All errands run once more with the gateway's full answers.
import fs from 'node:fs';
import { run } from 'node:test';
import { spec } from 'node:test/reporters';

// this file is no TypeScript, so that an older Node.js can read it
if (!process.features.typescript) {
  console.error('The errands need a newer Node.js. The project has one: npx node phones/run.mjs');
  process.exit(1);
}

const files = fs.globSync(`phones/*${process.argv[2] ?? ''}*.errand.ts`);
if (!files.length) process.exitCode = 1;

/** Runs all errands with these environment variables, and returns the report. */
const runErrands = (variables) => {
  const errands = run({ files, concurrency: true, env: { ...process.env, ...variables } });
  errands.on('test:fail', () => {
    process.exitCode = 1;
  });
  return errands.compose(spec);
};
const reports = {
  Errands: runErrands({ FULL: '' }),
  'Errands with full answers': runErrands({ FULL: 'yes', SHOTS: '' }),
};
for (const [title, report] of Object.entries(reports)) {
  console.log(`${title}:`);
  for await (const text of report) process.stdout.write(text);
}
