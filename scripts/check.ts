/** Types, lint, and how the parts of `src/` hang together: `npm run check`. */
import { run } from './run.ts';

const checks = [
  ['tsc', '--noEmit'],
  ['tsc', '--noEmit', '-p', 'tsconfig.web.json'],
  ['biome', 'check', '.'],
  ['node', 'scripts/layers.ts'],
  // both ask the compiler, which reads the code only once for them
  ['node', '--import', './scripts/awaits.ts', 'scripts/unused.ts'],
] as const;

const results = await Promise.allSettled(checks.map(([command, ...args]) => run(command, args, { buffered: true })));
for (const result of results) if (result.status === 'rejected') console.error(result.reason.message);
if (results.some(({ status }) => status === 'rejected')) process.exitCode = 1;
