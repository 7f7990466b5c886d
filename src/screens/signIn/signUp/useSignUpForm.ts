import { useIsFocused } from '@react-navigation/native';
import { useControlledForm } from '@/hooks/useForm';
import { useOnChange } from '@/hooks/useOnChange';
import { updateDraft, useDraft } from './draft';
import { signUpError } from './signUpRules';

type Field = Parameters<typeof signUpError>[0];

/** One step's part of the draft. If a value was refused, its field has the focus. */
export const useSignUpForm = <Asked extends Field>(fields: readonly Asked[]) => {
  const draft = useDraft();
  const form = useControlledForm(fields, [draft, updateDraft], signUpError);
  const isRefused = fields.some((field) => typeof signUpError(field, draft) === 'object');
  const isFocused = useIsFocused();
  useOnChange([isFocused, isRefused], () => {
    if (isFocused && isRefused) form.validate();
  });
  return { ...form, isRefused };
};
