import { useEffect, useState } from 'react';

/** The present moment, told anew each minute. */
export const useMinute = () => {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), 60_000);
    return () => clearInterval(timer);
  }, []);
  return now;
};
