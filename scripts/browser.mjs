import { spawnSync } from 'node:child_process';

export const onPath = (program) => spawnSync(program, ['--version'], { stdio: 'ignore' }).status === 0;

/** The name or path of Chromium: the variable CHROMIUM, or the first one on the PATH. */
export const findBrowser = () =>
  [process.env.CHROMIUM, 'chromium', 'chromium-browser', 'google-chrome'].find((name) => name && onPath(name));
