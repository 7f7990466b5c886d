import { useState } from 'react';

/** The saved entry that a page is about. If it is removed, here or on another phone, the page keeps it as it was. */
export const useEntry = <Entry extends { id: string }>(entries: readonly Entry[], id?: string) => {
  const saved = entries.find((entry) => entry.id === id);
  const [last, setLast] = useState(saved);
  if (saved && saved !== last) setLast(saved);
  return saved ?? last;
};
