import { record } from './recorder';

let isStarted = false;

export const startAttribution = (options: { appId: string }) => {
  isStarted = true;
  record('attribution', 'start', options);
};

/** Sends nothing before the service was started, so a user who declines tracking is not tracked. */
export const logAttributionEvent = (name: string, data: Record<string, string | number>) => {
  if (isStarted) record('attribution', name, data);
};
