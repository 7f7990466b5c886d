import { useState } from 'react';

/** The saved entry of a page. If it is removed, here or on another phone, the page keeps showing it. */
export const useEntry = <Entry extends { id: string }>(entries: readonly Entry[], id?: string) => {
  const saved = entries.find((entry) => entry.id === id);
  const [last, setLast] = useState(saved);
  if (saved && saved !== last) setLast(saved);
  return saved ?? last;
};
