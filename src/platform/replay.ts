/*
 * Writes the start, pages, pauses and resumptions of a replay to the recorder's `replay` channel.
 * It keeps no state: pages are recorded during a pause too.
 */
import { record } from './recorder';

interface ReplayOptions {
  subscription: string;
  uid: string;
  testMode?: boolean;
  sslPinning?: boolean;
  crashReporting?: boolean;
}

export const startReplay = (options: ReplayOptions) => record('replay', 'start', options);

export const logReplayPage = (name: string) => record('replay', 'page', { name });

export const pauseReplay = () => record('replay', 'pause');

export const resumeReplay = () => record('replay', 'resume');
