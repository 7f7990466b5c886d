import { isCancelled, readSecret, removeSecret, writeSecret } from '@/platform/secureStore';

/** What a member signs in with by face or fingerprint. It is kept only in the secure store. */
export interface Credentials {
  email: string;
  password: string;
}

const ENTRY = 'credentials';

/**
 * Reading them makes the phone ask for a face or fingerprint. To find out whether there are any, use
 * `isBiometricsEnabled`. Returns undefined if there are none.
 */
export const readCredentials = async (): Promise<Credentials | 'cancelled' | 'refused' | undefined> => {
  try {
    return JSON.parse((await readSecret(ENTRY)) || 'null') ?? undefined;
  } catch (error) {
    // do not pass the error on: it may contain them
    return isCancelled(error) ? 'cancelled' : 'refused';
  }
};

/** An iPhone asks for a face or fingerprint before it changes an entry, but not before it creates one. */
export const writeCredentials = async (credentials: Credentials) => {
  await removeCredentials();
  await writeSecret(ENTRY, JSON.stringify(credentials));
};

export const removeCredentials = () => removeSecret(ENTRY);
