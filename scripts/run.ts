import { spawn } from 'node:child_process';

interface RunOptions {
  env?: Record<string, string | undefined>;
  cwd?: string;
  /** Its output is shown only when it fails. */
  quiet?: boolean;
}

/** Runs a program of this project to its end. */
export const run = (command: string, args: string[], { env, cwd, quiet }: RunOptions = {}) =>
  new Promise<void>((resolve, reject) => {
    const child = spawn(command, args, {
      cwd,
      env: { ...process.env, ...env },
      stdio: quiet ? ['ignore', 'pipe', 'pipe'] : 'inherit',
    });
    const stop = () => child.kill();
    process.on('exit', stop);
    const output: Buffer[] = [];
    child.stdout?.on('data', (chunk: Buffer) => output.push(chunk));
    child.stderr?.on('data', (chunk: Buffer) => output.push(chunk));
    child.on('error', reject);
    child.on('close', (code) => {
      process.off('exit', stop);
      if (code === 0) return resolve();
      process.stderr.write(Buffer.concat(output));
      reject(new Error(`"${command} ${args.join(' ')}" ended with ${code}`));
    });
  });
