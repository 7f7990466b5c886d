import { useEffect, useState } from 'react';
import { boolFlag, onFlagChange } from '@/platform/flags';

/** A switch as it stands now and after each change; the fallback until it is known. */
export const useFlag = (key: string, fallback = false) => {
  const [value, setValue] = useState(fallback);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a reader asks for one flag all its life
  useEffect(() => {
    let shown = true;
    const ask = () => void boolFlag(key, fallback).then((answer) => shown && setValue(answer));
    const unlisten = onFlagChange(key, ask);
    ask();
    return () => {
      shown = false;
      unlisten();
    };
  }, [key]);
  return value;
};
