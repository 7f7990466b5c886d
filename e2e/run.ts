/**
 * Runs the browser journeys against the built app. `npm run e2e -- name` runs those whose file name contains the word.
 * A journey that fails leaves a trace with each step, the page as it was, and all requests.
 */
import { existsSync, globSync, rmSync, statSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { resolve } from 'node:path';
import { run } from 'node:test';
import { spec } from 'node:test/reporters';
import { TRACES } from './traces.ts';

rmSync(TRACES, { recursive: true, force: true });
const longestFirst = globSync(`e2e/*${process.argv[2] ?? ''}*.journey.ts`)
  .map((file) => resolve(file))
  .sort((one, other) => statSync(other).size - statSync(one).size);

let passed = 0;
let failed = 0;
const tests = run({ files: longestFirst, concurrency: availableParallelism() });
tests.on('test:pass', () => passed++);
tests.on('test:fail', () => failed++);
for await (const text of tests.compose(spec)) process.stdout.write(text);
if (existsSync(TRACES))
  console.log(`\nSee what happened: npx playwright-core show-trace --port 0 ${TRACES}/<journey>.zip`);
process.exit(passed > 0 && failed === 0 ? 0 : 1);
