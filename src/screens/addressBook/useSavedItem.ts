import { useState } from 'react';

/** The saved address or car of a page. If it is removed, here or on another phone, the page keeps showing it. */
export const useSavedItem = <Item extends { id: string }>(items: readonly Item[], id?: string) => {
  const saved = items.find((item) => item.id === id);
  const [last, setLast] = useState(saved);
  if (saved && saved !== last) setLast(saved);
  return saved ?? last;
};
