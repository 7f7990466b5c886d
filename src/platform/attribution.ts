import { record } from './recorder';

let started = false;

export const startAttribution = (options: { appId: string }) => {
  started = true;
  record('attribution', 'start', options);
};

/** Sends nothing before the service was started, so a user who declines tracking is not tracked. */
export const attributionEvent = (name: string, data: Record<string, string | number>) => {
  if (started) record('attribution', name, data);
};
