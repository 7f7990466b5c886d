/** Everything that must hold before a change lands. */
import { run } from './run.ts';

for (const step of ['check', 'unit', 'build', 'e2e']) {
  try {
    await run('npm', ['run', '--silent', step]);
  } catch {
    console.error(`\n"npm run ${step}" failed.`);
    process.exit(1);
  }
}
