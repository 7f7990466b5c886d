import { type FontSource, loadAsync } from 'expo-font';

/** Makes each file known under its family name. */
export const loadFonts = (files: Record<string, FontSource>): Promise<void> => loadAsync(files);
