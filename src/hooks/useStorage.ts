import { useEffect, useState } from 'react';
import { getData } from '@/utils/storage';

/** The device's value for a key, or an empty text, and a function that changes what is shown. */
export const useStorage = (key: string) => {
  const [value, setValue] = useState('');
  useEffect(() => void getData(key).then((stored) => setValue(stored || '')), [key]);
  return [value, setValue] as const;
};
