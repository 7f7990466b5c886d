import * as SecureStore from 'expo-secure-store';

/** Readable also when a push message starts the app behind a locked screen; never part of a backup. */
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

/**
 * What the phone gives out to its owner alone: whoever reads it is asked for the face or the finger, on Android also
 * whoever writes it, and on an iPhone whoever changes what is there.
 */
const ownersOnly: Record<string, SecureStore.SecureStoreOptions> = {
  credentials: { ...options, requireAuthentication: true, authenticationPrompt: 'Touch ID' },
};
const optionsOf = (name: string) => ownersOnly[name] ?? options;

/** The store takes only letters, digits, ".", "-" and "_" in a name. */
const entry = (name: string) => name.replace(/[^\w.-]/g, (sign) => `_${sign.charCodeAt(0).toString(16)}`);

/** Fails when the phone did not recognise its owner. */
export const readSecret = (name: string): Promise<string | null> =>
  SecureStore.getItemAsync(entry(name), optionsOf(name));
export const writeSecret = (name: string, text: string): Promise<void> =>
  SecureStore.setItemAsync(entry(name), text, optionsOf(name));
export const removeSecret = (name: string): Promise<void> => SecureStore.deleteItemAsync(entry(name), options);

/** Whether a secret stayed where it is because the owner did not want to be recognised. */
export const isCancelled = (error: unknown) => /user cancell?ed/i.test(String(error));
