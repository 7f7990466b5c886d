import type { PropsWithChildren } from 'react';

/** Keeps a long list unchanged while another screen covers it. */
export const WhileSeen = ({ children }: PropsWithChildren) => children;
