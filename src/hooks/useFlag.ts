import { useState } from 'react';
import { boolFlag, jsonFlag, knownFlag, onFlagChange } from '@/platform/flags';
import { useOnChange } from './useOnChange';

const useFlagValue = <T>(key: string, fallback: T, fetchValue: () => Promise<T>) => {
  const [value, setValue] = useState(fallback);
  useOnChange([key], () => {
    let isCurrent = true;
    const refresh = () => void fetchValue().then((answer) => isCurrent && setValue(answer));
    const unlisten = onFlagChange(key, refresh);
    refresh();
    return () => {
      isCurrent = false;
      unlisten();
    };
  });
  return value;
};

/** A boolean flag that updates when it changes. Until the service has answered, it is `lastKnown`. */
export const useFlag = (key: string, lastKnown = false) => {
  const known = knownFlag(key);
  return useFlagValue(key, typeof known === 'boolean' ? known : lastKnown, () => boolFlag(key, false, lastKnown));
};

/** A text flag; empty until it is known. */
export const useFlagText = (key: string) =>
  useFlagValue(key, '', () => jsonFlag(key, '', (value): value is string => typeof value === 'string'));
