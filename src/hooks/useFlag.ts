import { useState } from 'react';
import { boolFlag, jsonFlag, onFlagChange } from '@/platform/flags';
import { useOnChange } from './useOnChange';

const useFlagValue = <T>(key: string, fallback: T, read: () => Promise<T>) => {
  const [value, setValue] = useState(fallback);
  useOnChange([key], () => {
    let shown = true;
    const ask = () => void read().then((answer) => shown && setValue(answer));
    const unlisten = onFlagChange(key, ask);
    ask();
    return () => {
      shown = false;
      unlisten();
    };
  });
  return value;
};

/** A boolean flag that updates when it changes; false until it is known. */
export const useFlag = (key: string) => useFlagValue(key, false, () => boolFlag(key, false));

/** A text flag; empty until it is known. */
export const useTextFlag = (key: string) =>
  useFlagValue(key, '', () => jsonFlag(key, '', (value): value is string => typeof value === 'string'));
