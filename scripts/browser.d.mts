/**
 * Gives TypeScript callers the types of the browser search.
 */
export const canStart: (program: string | undefined) => boolean;
export const findBrowser: () => string | undefined;
