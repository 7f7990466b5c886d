import { useEffect, useState } from 'react';
import { useAppState } from './useAppState';

/** The current time, updated each minute and when the app comes to the front. */
export const useCurrentTime = () => {
  const [now, setNow] = useState(Date.now);
  useAppState({ onForeground: () => setNow(Date.now()) });
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), 60_000);
    return () => clearInterval(timer);
  }, []);
  return now;
};
