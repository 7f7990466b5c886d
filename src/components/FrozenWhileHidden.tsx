import type { PropsWithChildren } from 'react';

/** Only browsers need this: see `WhileVisible.web.tsx`. */
export const FrozenWhileHidden = ({ children }: PropsWithChildren) => children;
