import { useEffect, useState } from 'react';
import { biometryKind } from '@/platform/biometrics';

/** By what the phone knows its owner, if it does. */
export const useBiometryKind = () => {
  const [kind, setKind] = useState<Awaited<ReturnType<typeof biometryKind>>>('none');
  useEffect(() => void biometryKind().then(setKind, () => {}), []);
  return kind;
};
