import type { PropsWithChildren } from 'react';

/** Keeps a long list unchanged while another screen covers it. */
export const WhileVisible = ({ children }: PropsWithChildren) => children;
