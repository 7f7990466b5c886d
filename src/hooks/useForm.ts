import { createRef, type RefObject, useState } from 'react';
import type { TextInputInstance } from 'react-native';
import { type TextKey, t } from '@/i18n/translate';

/** What is wrong with a field: one of our texts, or a service's message about this value. */
export type FieldProblem = TextKey | { message: string };

type Validator<Field extends string, Values> = (field: Field, values: Values) => FieldProblem | undefined;

/**
 * A form of text fields in screen order. `errorOf` validates a field. An error is shown after the field was left, or
 * when the user tries to continue.
 */
export const useForm = <Field extends string, Values extends Record<Field, string>>(
  fields: readonly Field[],
  initialValues: Values,
  errorOf: Validator<Field, Values>,
) => useControlledForm(fields, useState(initialValues), errorOf);

/** `useForm` for values that are stored elsewhere because they outlive the form. */
export const useControlledForm = <Field extends string, Values extends Record<Field, string>>(
  fields: readonly Field[],
  [values, setValues]: readonly [Values, (change: (latest: Values) => Values) => void],
  errorOf: Validator<Field, Values>,
) => {
  const [visitedFields, setVisitedFields] = useState<readonly Field[]>([]);
  const [inputs] = useState(() => new Map(fields.map((field) => [field, createRef<TextInputInstance>()])));
  // autofill changes several fields at once
  const change = (changes: Partial<Values>) => setValues((latest) => ({ ...latest, ...changes }));
  const inputOf = (field?: Field): RefObject<TextInputInstance | null> | undefined => field && inputs.get(field);

  return {
    values,
    change,
    /** The props of a field. The return key moves to the next one. */
    fieldProps: (field: Field) => {
      const next = inputOf(fields[fields.indexOf(field) + 1]);
      const error = visitedFields.includes(field) ? errorOf(field, values) : undefined;
      return {
        value: values[field],
        onChangeText: (text: string) => setValues((latest) => ({ ...latest, [field]: text })),
        onBlur: () => setVisitedFields((others) => [...others, field]),
        error: typeof error === 'object' ? error.message : error && t(error),
        inputRef: inputOf(field),
        returnKeyType: next ? ('next' as const) : ('done' as const),
        submitBehavior: next ? ('submit' as const) : ('blurAndSubmit' as const),
        onSubmitEditing: () => next?.current?.focus(),
      };
    },
    /** Validates the form. Shows all errors and focuses the first invalid field. */
    validate: () => {
      setVisitedFields(fields);
      const invalidField = fields.find((field) => errorOf(field, values));
      inputOf(invalidField)?.current?.focus();
      return !invalidField;
    },
  };
};

/** The type of `fieldProps`, for components that draw some of the fields. */
export type GetFieldProps<Field extends string> = ReturnType<
  typeof useForm<Field, Record<Field, string>>
>['fieldProps'];
