import type { PropsWithChildren } from 'react';

/** Only browsers need this: see `WhileVisible.web.tsx`. */
export const WhileVisible = ({ children }: PropsWithChildren) => children;
