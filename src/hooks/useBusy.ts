import { useRef, useState } from 'react';

/**
 * Whether what a press has started still runs, and the function that starts it: `run(async () => …)`. Meanwhile further
 * presses do nothing; however it ends, the next one counts again. Where several buttons share it, each gives its name, and
 * the third value tells which of them was pressed.
 */
export const useBusy = () => {
  const [pressed, setPressed] = useState<string>();
  // two presses can come before anything is drawn
  const isRunning = useRef(false);
  const run = (work: () => Promise<unknown>, name = '') => {
    if (isRunning.current) return;
    isRunning.current = true;
    setPressed(name);
    void work().finally(() => {
      isRunning.current = false;
      setPressed(undefined);
    });
  };
  return [pressed !== undefined, run, pressed] as const;
};

/** How the button of this name looks meanwhile: busy when it was pressed itself, at rest when it was another. */
export const busyAs = (name: string, pressed: string | undefined) => ({
  busy: pressed === name,
  disabled: pressed !== undefined && pressed !== name,
});
