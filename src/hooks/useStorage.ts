import { useEffect, useState } from 'react';
import { getData } from '@/utils/storage';

/** The device's value for a key, or an empty text, and a function that changes what is shown. */
export const useStorage = (key: string) => {
  const [value, set] = useState('');
  useEffect(() => void getData(key).then((stored) => set(stored || '')), [key]);
  return [value, set] as const;
};
