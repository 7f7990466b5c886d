import { useRef, useState } from 'react';

/** Like `useBusy`, for things that do not wait for one another: a press is ignored only while one of the same name runs. */
export const useBusyEach = () => {
  const [names, setNames] = useState<readonly string[]>([]);
  // two presses can come before anything is drawn
  const running = useRef(new Set<string>());
  const run = (name: string, work: () => Promise<unknown>) => {
    if (running.current.has(name)) return;
    const tell = () => setNames([...running.current]);
    running.current.add(name);
    tell();
    void work().finally(() => {
      running.current.delete(name);
      tell();
    });
  };
  return [names, run] as const;
};
