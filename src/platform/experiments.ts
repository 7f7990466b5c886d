import { record } from './recorder';

export const startExperiments = (options: { sdkKey: string }) => record('experiments', 'start', options);

/** The variation that the user sees; none while no experiment runs under this key. */
export const decideExperiment = (key: string, userId: string): string | null => {
  record('experiments', 'decide', { experiment: key, userId });
  return null;
};
