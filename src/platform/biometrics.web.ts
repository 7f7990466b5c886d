import { fedAnswer } from './page';

type Answer = 'ok' | 'cancelled' | 'locked' | 'denied' | 'failed';

export const biometryKind = async () => fedAnswer<'face' | 'fingerprint' | 'none'>('biometryKind', 'none');

export const authenticate = async (_prompt: string) => fedAnswer<Answer>('biometrics', 'failed');
