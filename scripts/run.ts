import { spawn } from 'node:child_process';

interface RunOptions {
  env?: Record<string, string | undefined>;
  cwd?: string;
  /** Its output is shown only when it fails. */
  quiet?: boolean;
  /** Its output is shown in one piece once it has ended, so that it may run beside others. */
  held?: boolean;
}

/** Runs a program of this project to its end. */
export const run = (command: string, args: string[], { env, cwd, quiet, held }: RunOptions = {}) =>
  new Promise<void>((resolve, reject) => {
    const child = spawn(command, args, {
      cwd,
      env: { ...process.env, ...env },
      stdio: quiet || held ? ['ignore', 'pipe', 'pipe'] : 'inherit',
    });
    const stop = () => child.kill();
    process.on('exit', stop);
    const output: Buffer[] = [];
    child.stdout?.on('data', (chunk: Buffer) => output.push(chunk));
    child.stderr?.on('data', (chunk: Buffer) => output.push(chunk));
    child.on('error', reject);
    child.on('close', (code) => {
      process.off('exit', stop);
      if (held || code !== 0) process.stderr.write(Buffer.concat(output));
      if (code === 0) return resolve();
      reject(new Error(`"${command} ${args.join(' ')}" ended with ${code}`));
    });
  });
