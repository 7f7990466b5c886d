/*
 * Turns the account's details into form values and finds the error to show for a field. Missing
 * details become empty texts before they are masked or formatted, so the helpers are not handed
 * null or undefined.
 */
import { type ContactFieldName, type ContactFormValues, contactErrorKey } from '@/components/account/contactForm';
import { type RefusedValue, refusedValueIfUnchanged } from '@/components/account/refusedValue';
import type { FieldProblem } from '@/hooks/useForm';
import type { UserDetails } from '@/types/session';
import { getBirthdayText } from '@/utils/dates';
import { maskPhone } from '@/utils/masks';

export const personalFields: readonly ContactFieldName[] = ['firstName', 'lastName', 'phone', 'email'];

export const initialDetails = ({ first_name, last_name, phone, email, birthday }: UserDetails) => ({
  firstName: first_name ?? '',
  lastName: last_name ?? '',
  phone: maskPhone(phone ?? ''),
  email: email ?? '',
  birthday: getBirthdayText(birthday ?? ''),
});

/** The error of a field, if any. */
export const personalError = (
  field: ContactFieldName,
  form: ContactFormValues,
  refused?: RefusedValue,
): FieldProblem | undefined => {
  // The refusal comes first, because a phone number that is already in use can still be well
  // formed and pass the check below.
  const refusedError = refusedValueIfUnchanged(field, form, refused);
  if (refusedError) return refusedError;
  const errorKey = contactErrorKey(field, form[field]);
  if (!errorKey) return undefined;
  // 'pleaseEnterEmail' becomes 'personalInfoPage.emailInvalid'; any other key just gets the page's
  // prefix.
  return errorKey === 'pleaseEnterEmail' ? 'personalInfoPage.emailInvalid' : `personalInfoPage.${errorKey}`;
};
