import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useFormOver } from '@/hooks/useForm';
import { updateDraft, useDraft } from './draft';
import { signUpError } from './signUpRules';

type Field = Parameters<typeof signUpError>[0];

/** One step's part of the draft. If a value was refused, its field has the focus. */
export const useSignUpForm = <Asked extends Field>(fields: readonly Asked[]) => {
  const draft = useDraft();
  const form = useFormOver(fields, [draft, updateDraft], signUpError);
  const isRefused = fields.some((field) => typeof signUpError(field, draft) === 'object');
  const isFocused = useIsFocused();
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each time, not for each change
  useEffect(() => {
    if (isFocused && isRefused) form.isReady();
  }, [isFocused, isRefused]);
  return { ...form, isRefused };
};
