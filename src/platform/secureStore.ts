import * as SecureStore from 'expo-secure-store';

/** Readable also when a push message starts the app behind a locked screen; never part of a backup. */
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

/** The store takes only letters, digits, ".", "-" and "_" in a name. */
const entry = (name: string) => name.replace(/[^\w.-]/g, (sign) => `_${sign.charCodeAt(0).toString(16)}`);

export const readSecret = (name: string): Promise<string | null> => SecureStore.getItemAsync(entry(name), options);
export const writeSecret = (name: string, text: string): Promise<void> =>
  SecureStore.setItemAsync(entry(name), text, options);
export const removeSecret = (name: string): Promise<void> => SecureStore.deleteItemAsync(entry(name), options);
