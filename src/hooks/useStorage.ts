import { useEffect, useState } from 'react';
import { getData } from '@/utils/storage';

/** What the device keeps under a key, empty without it, and a function that shows something else. */
export const useStorage = (key: string) => {
  const [value, set] = useState('');
  useEffect(() => void getData(key).then((stored) => set(stored || '')), [key]);
  return [value, set] as const;
};
