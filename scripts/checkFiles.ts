/*
 * Runs a script as its own process in a throwaway project and returns the non-empty lines of its
 * standard error, so an empty list means that it reported nothing.
 */
import { spawnSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join, resolve } from 'node:path';

/** For tests: what one of the scripts here says of a project with these files. */
export const checkFiles = (script: string, files: Record<string, string>) => {
  const project = mkdtempSync(join(tmpdir(), 'project-'));
  const settings = { compilerOptions: { strict: true, noEmit: true, types: [], jsx: 'preserve' } };
  // A `tsconfig.json` among the given files replaces the default one, because it is spread later.
  for (const [name, text] of Object.entries({ 'tsconfig.json': JSON.stringify(settings), ...files })) {
    mkdirSync(dirname(join(project, name)), { recursive: true });
    writeFileSync(join(project, name), text);
  }
  const { stderr } = spawnSync('node', [resolve('scripts', script)], { cwd: project, encoding: 'utf8' });
  rmSync(project, { recursive: true });
  return stderr.split('\n').filter((line) => line);
};
