/** `npm test`: all checks that must pass before a change is merged. */
import { run } from './run.ts';

type Step = [name: string, command: string, args: string[]];

/** The steps of a round run in parallel. The journeys run alone, because they need the whole machine. */
const rounds: Step[][] = [
  [
    ['check', 'npm', ['run', '--silent', 'check']],
    ['unit', 'npm', ['run', '--silent', 'unit']],
    ['build', 'node', ['scripts/build.ts', 'web', 'pomelin', 'doviks']],
    // this also builds the phones' bundles
    ['phones', 'npm', ['run', '--silent', 'phones']],
  ],
  // not `npm run e2e`, which would build the app again
  [['e2e', 'node', ['e2e/run.ts']]],
];

for (const steps of rounds)
  await Promise.all(
    steps.map(async ([name, command, args]) => {
      const started = Date.now();
      await run(command, args, { buffered: steps.length > 1 }).catch(() => {
        console.error(`\n"npm run ${name}" failed.`);
        process.exit(1);
      });
      console.log(`"npm run ${name}" passed in ${((Date.now() - started) / 1000).toFixed(0)} s`);
    }),
  );
