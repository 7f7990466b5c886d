/** People can ask their browser for less motion; where nobody can be asked, as in a test, nothing moves. */
export const wantsLessMotion = (): boolean =>
  globalThis.matchMedia?.('(prefers-reduced-motion: reduce)').matches ?? true;
