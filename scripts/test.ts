/** Everything that must hold before a change lands. */
import { run } from './run.ts';

type Step = [name: string, command: string, args: string[]];

/** What does not need each other runs side by side; the journeys then have the machine for themselves. */
const rounds: Step[][] = [
  [
    ['check', 'npm', ['run', '--silent', 'check']],
    ['unit', 'npm', ['run', '--silent', 'unit']],
    ['build', 'node', ['scripts/build.ts', 'web', 'pomelin', 'doviks']],
    // builds the phones' bundles itself
    ['phones', 'npm', ['run', '--silent', 'phones']],
  ],
  // `npm run e2e` would build the app once more
  [['e2e', 'node', ['e2e/run.ts']]],
];

for (const steps of rounds)
  await Promise.all(
    steps.map(async ([name, command, args]) => {
      const started = Date.now();
      await run(command, args, { held: steps.length > 1 }).catch(() => {
        console.error(`\n"npm run ${name}" failed.`);
        process.exit(1);
      });
      console.log(`"npm run ${name}" passed in ${((Date.now() - started) / 1000).toFixed(0)} s`);
    }),
  );
