import { authenticate } from './biometrics';

/** Browsers have no safe place for secrets, so they are kept only until the page closes. */
const secrets = new Map<string, string>();

export const readSecret = async (name: string): Promise<string | null> => {
  const secret = secrets.get(name) ?? null;
  const answer = secret !== null && name === 'credentials' ? await authenticate('Touch ID') : 'ok';
  if (answer !== 'ok') throw new Error(answer);
  return secret;
};

export const writeSecret = async (name: string, text: string): Promise<void> => {
  secrets.set(name, text);
};

export const replaceSecret = writeSecret;

export const removeSecret = async (name: string): Promise<void> => {
  secrets.delete(name);
};

export const isCancelledByOwner = (error: unknown) => error instanceof Error && error.message === 'cancelled';
