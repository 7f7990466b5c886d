/**
 * The browser has no splash screen to keep or hide.
 */
export const keepSplash = async (): Promise<void> => {};
export const hideSplash = async (): Promise<void> => {};
