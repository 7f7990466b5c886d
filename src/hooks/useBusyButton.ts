import { useRef, useState } from 'react';

/**
 * Ignores further presses while a press is being handled. Returns whether something is running, and the function that
 * starts it: `run(async () => …)`. If several buttons share it, each passes a name, and the third value is the name of
 * the running one.
 */
export const useBusyButton = () => {
  const [pressed, setPressed] = useState<string>();
  // a second press can come before the next render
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

/** The props of the button with this name: busy if it was pressed, disabled if another one was. */
export const busyButtonProps = (name: string, pressed: string | undefined) => ({
  busy: pressed === name,
  disabled: pressed !== undefined && pressed !== name,
});
