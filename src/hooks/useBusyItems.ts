import { useRef, useState } from 'react';

/** Like `useBusyButton`, but presses with different names run side by side. */
export const useBusyItems = () => {
  const [names, setNames] = useState<readonly string[]>([]);
  // a second press can come before the next render
  const running = useRef(new Set<string>());
  const run = (name: string, work: () => Promise<unknown>) => {
    if (running.current.has(name)) return;
    const updateNames = () => setNames([...running.current]);
    running.current.add(name);
    updateNames();
    void work().finally(() => {
      running.current.delete(name);
      updateNames();
    });
  };
  return [names, run] as const;
};
