export const biometryKind = async (): Promise<'face' | 'fingerprint' | 'none'> => 'none';

export const authenticate = async (_prompt: string): Promise<'ok' | 'cancelled' | 'locked' | 'denied' | 'failed'> =>
  'failed';
