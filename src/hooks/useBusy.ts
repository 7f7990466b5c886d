import { useRef, useState } from 'react';

/**
 * Whether what a press has started still runs, and the function that starts it: `run(async () => …)`. Meanwhile further
 * presses do nothing; however it ends, the next one counts again.
 */
export const useBusy = () => {
  const [isBusy, setBusy] = useState(false);
  // two presses can come before anything is drawn
  const isRunning = useRef(false);
  const run = (work: () => Promise<unknown>) => {
    if (isRunning.current) return;
    isRunning.current = true;
    setBusy(true);
    void work().finally(() => {
      isRunning.current = false;
      setBusy(false);
    });
  };
  return [isBusy, run] as const;
};
