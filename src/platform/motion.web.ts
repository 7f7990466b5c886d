/** Whether the user has asked the browser for reduced motion. True where this is unknown, as in tests. */
export const prefersReducedMotion = (): boolean =>
  globalThis.matchMedia?.('(prefers-reduced-motion: reduce)').matches ?? true;
