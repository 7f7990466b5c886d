/** Runs the browser journeys against the built app; `npm run e2e -- name` runs those whose file name contains it. */
import { globSync } from 'node:fs';
import { run } from '../scripts/run.ts';

const chosen = process.argv[2] ?? '';
const journeys = globSync(`e2e/*${chosen}*.journey.ts`);
await run('node', ['--test', '--test-concurrency=4', ...journeys]).catch(() => process.exit(1));
