import { isCancelled, readSecret, removeSecret, writeSecret } from '@/platform/secureStore';

/** With these a member signs in by face or fingerprint. Nothing but the secure store ever has them. */
export interface Credentials {
  email: string;
  password: string;
}

const ENTRY = 'credentials';

/**
 * The phone asks for its owner's face or finger: nobody reads them only to see whether they are there, which
 * `isBiometricsEnabled` tells. Nothing when there are none.
 */
export const readCredentials = async (): Promise<Credentials | 'cancelled' | 'refused' | undefined> => {
  try {
    return JSON.parse((await readSecret(ENTRY)) || 'null') ?? undefined;
  } catch (error) {
    // which may quote them
    return isCancelled(error) ? 'cancelled' : 'refused';
  }
};

/** An iPhone asks before it changes an entry, but not for a new one. */
export const writeCredentials = async (credentials: Credentials) => {
  await removeCredentials();
  await writeSecret(ENTRY, JSON.stringify(credentials));
};

export const removeCredentials = () => removeSecret(ENTRY);
