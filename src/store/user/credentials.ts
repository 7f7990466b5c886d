import { readSecret, removeSecret, writeSecret } from '@/platform/secureStore';

/** With these a member signs in by face or fingerprint. Nothing but the secure store ever has them. */
export interface Credentials {
  email: string;
  password: string;
}

const ENTRY = 'credentials';

export const readCredentials = async (): Promise<Credentials | undefined> => {
  try {
    return JSON.parse((await readSecret(ENTRY)) || 'null') ?? undefined;
  } catch {
    // the error may quote them
    return undefined;
  }
};

export const writeCredentials = (credentials: Credentials) => writeSecret(ENTRY, JSON.stringify(credentials));

export const removeCredentials = () => removeSecret(ENTRY);
