import type { PropsWithChildren } from 'react';

/** How session replay shows what stands inside. */
export type PrivacyMode = 'mask' | 'encrypt';

/** Marks personal data for session replay. No replay service is linked, so the mark only carries its mode. */
export const PrivacyView = ({ children }: PropsWithChildren<{ privacy?: PrivacyMode }>) => children;
