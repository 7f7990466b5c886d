import { useEffect, useState } from 'react';
import { biometryKind } from '@/platform/biometrics';

/** Whether the phone recognises its owner by face or fingerprint, if at all. */
export const useBiometryKind = () => {
  const [kind, setKind] = useState<Awaited<ReturnType<typeof biometryKind>>>('none');
  useEffect(() => void biometryKind().then(setKind, () => {}), []);
  return kind;
};
