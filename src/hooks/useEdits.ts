import { useRef, useState } from 'react';
import type { Outcome } from '@/types/outcome';

/**
 * Edits a record that another phone may change, too. Only what was changed here is kept: it shows over the latest record,
 * and nothing else is saved. Blanks around a text do not count.
 */
export const useEdits = <Values extends object>(record: Values) => {
  const [edits, setEdits] = useState<Partial<Values>>({});
  // two presses can come before anything is drawn
  const latest = useRef(edits);
  const saving = useRef(0);
  const keep = (next: Partial<Values>) => {
    latest.current = next;
    setEdits(next);
  };
  // an edit that is undone again is none, unless it is just being saved
  const changed = (values: Partial<Values>) => (saving.current ? values : changesOf(record, values));
  return {
    values: { ...record, ...edits },
    isChanged: Object.keys(changesOf(record, trimmed(edits))).length > 0,
    setValues: (change: (values: Values) => Values) => {
      const before = { ...record, ...latest.current };
      keep(changed({ ...latest.current, ...changesOf(before, change(before)) }));
    },
    /** `send` gets the changes, and the record with them. Once they are saved, only later edits are left. */
    save: async <T>(send: (changes: Partial<Values>, values: Values) => Promise<Outcome<T>>) => {
      const sent = latest.current;
      const changes = changed(trimmed(sent));
      saving.current += 1;
      const saved = await send(changes, { ...record, ...changes });
      saving.current -= 1;
      if (saved.ok) keep(changesOf(sent, latest.current));
      return saved;
    },
    /** Shows the record again as it is. */
    forget: () => keep({}),
  };
};

/** The entries of `values` that differ from those of `record`. */
const changesOf = <Values extends object>(record: Partial<Values>, values: Partial<Values>) => {
  const changes = { ...values };
  for (const key in values) if (values[key] === record[key]) delete changes[key];
  return changes;
};

const trimmed = <Values extends object>(values: Values): Values => {
  const texts = { ...values };
  for (const key in values) {
    const value = values[key];
    if (typeof value === 'string') texts[key] = value.trim() as typeof value;
  }
  return texts;
};
