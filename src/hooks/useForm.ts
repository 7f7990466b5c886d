import { createRef, type RefObject, useState } from 'react';
import type { TextInputInstance } from 'react-native';
import { type TextKey, t } from '@/i18n/translate';

/** What is wrong with a field: one of our texts, or what a service has `said` of this very value. */
export type FieldFault = TextKey | { said: string };

type Judge<Field extends string, Values> = (field: Field, values: Values) => FieldFault | undefined;

/**
 * A form of text fields, in the order in which they stand. `errorOf` judges one of them. What is wrong with a field shows
 * once it was left, or once somebody wanted to go on.
 */
export const useForm = <Field extends string, Values extends Record<Field, string>>(
  fields: readonly Field[],
  start: Values,
  errorOf: Judge<Field, Values>,
) => useFormOver(fields, useState(start), errorOf);

/** The same over values that are kept elsewhere, because they outlive the form. */
export const useFormOver = <Field extends string, Values extends Record<Field, string>>(
  fields: readonly Field[],
  [values, setValues]: readonly [Values, (change: (latest: Values) => Values) => void],
  errorOf: Judge<Field, Values>,
) => {
  const [left, setLeft] = useState<readonly Field[]>([]);
  const [inputs] = useState(() => new Map(fields.map((field) => [field, createRef<TextInputInstance>()])));
  // phones fill in several fields at once
  const change = (changes: Partial<Values>) => setValues((latest) => ({ ...latest, ...changes }));
  const inputOf = (field?: Field): RefObject<TextInputInstance | null> | undefined => field && inputs.get(field);

  return {
    values,
    change,
    /** What a field needs to take part. The return key leads to the next one. */
    fieldProps: (field: Field) => {
      const next = inputOf(fields[fields.indexOf(field) + 1]);
      const error = left.includes(field) ? errorOf(field, values) : undefined;
      return {
        value: values[field],
        onChangeText: (text: string) => setValues((latest) => ({ ...latest, [field]: text })),
        onBlur: () => setLeft((others) => [...others, field]),
        error: typeof error === 'object' ? error.said : error && t(error),
        inputRef: inputOf(field),
        returnKeyType: next ? ('next' as const) : ('done' as const),
        submitBehavior: next ? ('submit' as const) : ('blurAndSubmit' as const),
        onSubmitEditing: () => next?.current?.focus(),
      };
    },
    /** Whether all is well; if not, every field says what it lacks, and the first of them waits to be mended. */
    isReady: () => {
      setLeft(fields);
      const wrong = fields.find((field) => errorOf(field, values));
      inputOf(wrong)?.current?.focus();
      return !wrong;
    },
  };
};

/** Gives whatever draws some fields of a form what each of them needs. */
export type FieldProps<Field extends string> = ReturnType<typeof useForm<Field, Record<Field, string>>>['fieldProps'];
