import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { isCancelledByOwner, readSecret, removeSecret, replaceSecret, writeSecret } from '@/platform/secureStore';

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
export const readBiometricCredentials = async (): Promise<Credentials | 'cancelled' | 'refused' | undefined> => {
  try {
    return JSON.parse((await readSecret(ENTRY)) || 'null') ?? undefined;
  } catch (error) {
    // do not pass the error on: it may contain them
    return isCancelledByOwner(error) ? 'cancelled' : 'refused';
  }
};

/** The phone always asks before another member's credentials are replaced. Returns whether they were written. */
export const writeBiometricCredentials = async (credentials: Credentials, isOthers: boolean) => {
  try {
    await (isOthers ? writeSecret : replaceSecret)(ENTRY, JSON.stringify(credentials));
    return true;
  } catch {
    return false;
  }
};

export const removeBiometricCredentials = () => removeSecret(ENTRY);

/** Tells members apart after a sign-out, when their addresses must no longer be readable on the phone. */
export const hashEmail = (email = '') => bytesToHex(sha256(utf8ToBytes(email.trim().toLowerCase())));
