import { useEffect, useState } from 'react';
import { useAppState } from './useAppState';

/** The present moment, told anew each minute and when the guest comes back to the app. */
export const useMinute = () => {
  const [now, setNow] = useState(Date.now);
  useAppState({ onForeground: () => setNow(Date.now()) });
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), 60_000);
    return () => clearInterval(timer);
  }, []);
  return now;
};
