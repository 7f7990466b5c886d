import type { PropsWithChildren } from 'react';

/** Only browsers need this: see `FrozenWhileHidden.web.tsx`. */
export const FrozenWhileHidden = ({ children }: PropsWithChildren) => children;
