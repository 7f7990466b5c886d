import * as SecureStore from 'expo-secure-store';
import { Platform } from 'react-native';

/** Readable also when a push message starts the app behind the lock screen; never part of a backup. */
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

/**
 * Secrets that only the phone's owner can read. Reading them asks for a face or fingerprint. So does writing them on
 * Android, and changing them on an iPhone.
 */
const ownerOptions: Record<string, SecureStore.SecureStoreOptions> = {
  credentials: { ...options, requireAuthentication: true, authenticationPrompt: 'Touch ID' },
};
const optionsOf = (name: string) => ownerOptions[name] ?? options;

/** The store accepts only letters, digits, ".", "-" and "_" in names. */
const storageKey = (name: string) => name.replace(/[^\w.-]/g, (sign) => `_${sign.charCodeAt(0).toString(16)}`);

/** Throws if the phone did not recognise its owner, or if the store fails twice. */
export const readSecret = (name: string): Promise<string | null> => {
  const read = () => SecureStore.getItemAsync(storageKey(name), optionsOf(name));
  // a single failure must not sign a member out. But the owner is asked only once
  return name in ownerOptions ? read() : read().catch(read);
};
export const writeSecret = (name: string, text: string): Promise<void> =>
  SecureStore.setItemAsync(storageKey(name), text, optionsOf(name));

/**
 * Replaces a secret of the same person. An iPhone asks its owner before it changes an entry, but not before it creates
 * one. Android always asks: it keeps the old entry if the owner declines.
 */
export const replaceSecret = async (name: string, text: string): Promise<void> => {
  if (Platform.OS === 'ios') await removeSecret(name);
  await writeSecret(name, text);
};

export const removeSecret = (name: string): Promise<void> => SecureStore.deleteItemAsync(storageKey(name), options);

/** Whether reading failed because the owner cancelled. */
export const isCancelledByOwner = (error: unknown) => /user cancell?ed/i.test(String(error));
