import { useRef, useState } from 'react';
import type { Outcome } from '@/types/outcome';

/**
 * Edits a record that another phone may change too. It keeps only the fields changed here, shows them over the latest
 * record, and saves nothing else. Spaces around a text are ignored.
 */
export const useRecordEdits = <Values extends object>(record: Values) => {
  const [edits, setEdits] = useState<Partial<Values>>({});
  const [sending, setSending] = useState<Partial<Values>>({});
  // a second change can come before the next render
  const latest = useRef(edits);
  const savesInProgress = useRef(0);
  const updateEdits = (next: Partial<Values>) => {
    latest.current = next;
    setEdits(next);
  };
  // a field that has its old value again is no change, except while it is being saved
  const realChanges = (values: Partial<Values>) => (savesInProgress.current ? values : changesOf(record, values));
  return {
    values: { ...record, ...edits },
    isChanged: hasChanges(record, edits),
    /** There are changes that are not being saved yet, so that leaving would lose them. */
    hasUnsavedChanges: hasChanges({ ...record, ...sending }, edits),
    setValues: (change: (values: Values) => Values) => {
      const before = { ...record, ...latest.current };
      updateEdits(realChanges({ ...latest.current, ...changesOf(before, change(before)) }));
    },
    /** `send` receives the changed fields and the complete record. After it succeeds, only later changes remain. */
    save: async <T>(send: (changes: Partial<Values>, values: Values) => Promise<Outcome<T>>) => {
      const sent = latest.current;
      const changes = realChanges(trimTexts(sent));
      savesInProgress.current += 1;
      setSending(changes);
      const outcome = await send(changes, { ...record, ...changes });
      savesInProgress.current -= 1;
      if (!savesInProgress.current) setSending({});
      if (outcome.ok) updateEdits(changesOf(sent, latest.current));
      return outcome;
    },
    reset: () => updateEdits({}),
  };
};

/** The entries of `values` that differ from `record`. */
const changesOf = <Values extends object>(record: Partial<Values>, values: Partial<Values>) => {
  const changes = { ...values };
  for (const key in values) if (values[key] === record[key]) delete changes[key];
  return changes;
};

const hasChanges = <Values extends object>(record: Partial<Values>, values: Partial<Values>) =>
  Object.keys(changesOf(record, trimTexts(values))).length > 0;

const trimTexts = <Values extends object>(values: Values): Values => {
  const texts = { ...values };
  for (const key in values) {
    const value = values[key];
    if (typeof value === 'string') texts[key] = value.trim() as typeof value;
  }
  return texts;
};
