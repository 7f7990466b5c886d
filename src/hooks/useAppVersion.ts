import { useEffect, useState } from 'react';
import { deviceInfo } from '@/platform/device';

/** The app's version and build number; empty until they are known. */
export const useAppVersion = () => {
  const [version, setVersion] = useState('');
  useEffect(() => void deviceInfo().then(({ readableVersion }) => setVersion(readableVersion)), []);
  return version;
};
