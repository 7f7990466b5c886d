import type { PropsWithChildren } from 'react';

/** Leaves a long list as it is while another screen lies over it. */
export const WhileSeen = ({ children }: PropsWithChildren) => children;
