import { fedAnswer } from './page';

type Answer = 'ok' | 'cancelled' | 'locked' | 'denied' | 'failed';

/** A phone that knows its owner by the face, as most do. */
export const biometryKind = async () => fedAnswer<'face' | 'fingerprint' | 'none'>('biometryKind', 'face');

export const authenticate = async (_prompt: string) => fedAnswer<Answer>('biometrics', 'ok');
