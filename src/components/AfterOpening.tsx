import { type ReactNode, useDeferredValue } from 'react';

/** Leaves out of a page's first picture what nobody sees there, such as its closed sheets. */
export const AfterOpening = ({ children }: { children: ReactNode }) => useDeferredValue(true, false) && children;
