import { spawn } from 'node:child_process';

interface RunOptions {
  env?: Record<string, string | undefined>;
  cwd?: string;
  /** Prints the output only if the program fails. */
  quiet?: boolean;
  /** Prints all output at the end, so that programs can run in parallel without mixing theirs. */
  buffered?: boolean;
}

/** Runs a program and waits for its end. Rejects if it fails. */
export const run = (command: string, args: string[], { env, cwd, quiet, buffered }: RunOptions = {}) =>
  new Promise<void>((resolve, reject) => {
    const child = spawn(command, args, {
      cwd,
      env: { ...process.env, ...env },
      stdio: quiet || buffered ? ['ignore', 'pipe', 'pipe'] : 'inherit',
    });
    const stop = () => child.kill();
    process.on('exit', stop);
    const output: Buffer[] = [];
    child.stdout?.on('data', (chunk: Buffer) => output.push(chunk));
    child.stderr?.on('data', (chunk: Buffer) => output.push(chunk));
    child.on('error', reject);
    child.on('close', (code) => {
      process.off('exit', stop);
      if (buffered || code !== 0) process.stderr.write(Buffer.concat(output));
      if (code === 0) return resolve();
      reject(new Error(`"${command} ${args.join(' ')}" ended with ${code}`));
    });
  });
