/** Everything that must hold before a change lands. */
import { run } from './run.ts';

const npm = (script: string) => run('npm', ['run', '--silent', script]);

await npm('check');
await npm('unit');
await npm('build');
await npm('e2e');
