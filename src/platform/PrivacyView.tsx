import type { PropsWithChildren } from 'react';

/** How session replay shows the content. */
export type PrivacyMode = 'mask' | 'encrypt';

/** Marks personal data for session replay. There is no replay service yet, so this only renders its children. */
export const PrivacyView = ({ children }: PropsWithChildren<{ privacy?: PrivacyMode }>) => children;
