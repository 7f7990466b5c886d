import { simulatedAnswer } from './page';

type Answer = 'ok' | 'cancelled' | 'locked' | 'denied' | 'failed';

/** Acts like a phone with face recognition. */
export const biometryKind = async () => simulatedAnswer<'face' | 'fingerprint' | 'none'>('biometryKind', 'face');

export const authenticate = async (_prompt: string) => simulatedAnswer<Answer>('biometrics', 'ok');
