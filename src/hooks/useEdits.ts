import { useRef, useState } from 'react';
import type { Outcome } from '@/types/outcome';

/**
 * Edits a record that another phone may change too. It keeps only the fields changed here, shows them over the latest
 * record, and saves nothing else. Spaces around a text are ignored.
 */
export const useEdits = <Values extends object>(record: Values) => {
  const [edits, setEdits] = useState<Partial<Values>>({});
  const [sending, setSending] = useState<Partial<Values>>({});
  // a second change can come before the next render
  const latest = useRef(edits);
  const saving = useRef(0);
  const keep = (next: Partial<Values>) => {
    latest.current = next;
    setEdits(next);
  };
  // a field that has its old value again is no change, except while it is being saved
  const changed = (values: Partial<Values>) => (saving.current ? values : changesOf(record, values));
  return {
    values: { ...record, ...edits },
    isChanged: hasChanges(record, edits),
    /** There are changes that are not being saved yet, so that leaving would lose them. */
    wouldLose: hasChanges({ ...record, ...sending }, edits),
    setValues: (change: (values: Values) => Values) => {
      const before = { ...record, ...latest.current };
      keep(changed({ ...latest.current, ...changesOf(before, change(before)) }));
    },
    /** `send` receives the changed fields and the complete record. After it succeeds, only later changes remain. */
    save: async <T>(send: (changes: Partial<Values>, values: Values) => Promise<Outcome<T>>) => {
      const sent = latest.current;
      const changes = changed(trimmed(sent));
      saving.current += 1;
      setSending(changes);
      const saved = await send(changes, { ...record, ...changes });
      saving.current -= 1;
      if (!saving.current) setSending({});
      if (saved.ok) keep(changesOf(sent, latest.current));
      return saved;
    },
    /** Drops all changes. */
    forget: () => keep({}),
  };
};

/** The entries of `values` that differ from `record`. */
const changesOf = <Values extends object>(record: Partial<Values>, values: Partial<Values>) => {
  const changes = { ...values };
  for (const key in values) if (values[key] === record[key]) delete changes[key];
  return changes;
};

const hasChanges = <Values extends object>(record: Partial<Values>, values: Partial<Values>) =>
  Object.keys(changesOf(record, trimmed(values))).length > 0;

const trimmed = <Values extends object>(values: Values): Values => {
  const texts = { ...values };
  for (const key in values) {
    const value = values[key];
    if (typeof value === 'string') texts[key] = value.trim() as typeof value;
  }
  return texts;
};
