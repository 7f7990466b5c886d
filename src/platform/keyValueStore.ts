/*
 * Stores texts by key in the key-value store of `expo-sqlite`, passing each call straight on to
 * it.
 */
import store from 'expo-sqlite/kv-store';

export const getItem = (key: string): Promise<string | null> => store.getItem(key);
export const setItem = (key: string, text: string): Promise<void> => store.setItem(key, text);
export const removeItem = (key: string): Promise<void> => store.removeItem(key);
export const allKeys = (): Promise<string[]> => store.getAllKeys();
