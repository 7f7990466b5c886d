import { type ReactNode, useDeferredValue } from 'react';

/** Renders expensive content separately, so that taps and typing do not wait for it. */
export const WhenIdle = ({ children }: { children: ReactNode }) => useDeferredValue(children, null);
