/*
 * Passes the start options of the experiments on to `record`.
 */
import { record } from './recorder';

export const startExperiments = (options: { sdkKey: string }) => record('experiments', 'start', options);
