import { type FontSource, loadAsync } from 'expo-font';

/** Registers each font file under its family name. */
export const loadFonts = (files: Record<string, FontSource>): Promise<void> => loadAsync(files);
