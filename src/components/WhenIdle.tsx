import { type ReactNode, useDeferredValue } from 'react';

/** Draws what is long apart from what a tap or a key changes at once, so that neither waits for it. */
export const WhenIdle = ({ children }: { children: ReactNode }) => useDeferredValue(children, null);
