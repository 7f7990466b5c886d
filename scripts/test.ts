/** Everything that must hold before a change lands. */
import { run } from './run.ts';

const steps: [name: string, command: string, args: string[]][] = [
  ['check', 'npm', ['run', '--silent', 'check']],
  ['unit', 'npm', ['run', '--silent', 'unit']],
  ['build', 'npm', ['run', '--silent', 'build']],
  // `npm run e2e` would build the app once more
  ['e2e', 'node', ['e2e/run.ts']],
];

for (const [name, command, args] of steps) {
  try {
    await run(command, args);
  } catch {
    console.error(`\n"npm run ${name}" failed.`);
    process.exit(1);
  }
}
