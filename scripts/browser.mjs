import { spawnSync } from 'node:child_process';

/** Whether this program can be run here. */
export const onPath = (program) => spawnSync(program, ['--version'], { stdio: 'ignore' }).status === 0;

/** The Chromium of this machine: the one named in CHROMIUM, else the first on the path. */
export const findBrowser = () =>
  [process.env.CHROMIUM, 'chromium', 'chromium-browser', 'google-chrome'].find((name) => name && onPath(name));
