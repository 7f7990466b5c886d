import { contactFieldError } from '@/components/account/contactForm';
import type { TextKey } from '@/i18n/translate';
import type { ReceivingUser } from '@/types/order';
import { maskPhone } from '@/utils/masks';
import { phoneUnmask } from '@/utils/phone';
import { accountFieldError, newMemberFieldNames, passwordFieldNames } from '../accountForm';

/** In screen order. */
const personFields = [...newMemberFieldNames, 'email'] as const;
const signupFields = [...personFields, ...passwordFieldNames] as const;

type SignupField = (typeof signupFields)[number];
type SignupForm = Record<SignupField, string>;

/** The form with the details of the guest's order. */
export const initialSignup = (receiver?: ReceivingUser): SignupForm => ({
  firstName: receiver?.firstName ?? '',
  lastName: receiver?.lastName ?? '',
  phone: maskPhone(phoneUnmask(receiver?.contactNumber ?? '').slice(-10)),
  email: receiver?.emailAddress ?? '',
  password: '',
  confirmation: '',
});

/** The fields that can be changed. The order's e-mail address, if there is one, is fixed. */
export const editableFields = ({ email }: SignupForm) => signupFields.filter((field) => field !== 'email' || !email);

/** The error of a field, if any. */
export const signupError = (field: SignupField, values: SignupForm): TextKey | undefined =>
  field === 'email' ? contactFieldError(field, values) : accountFieldError(field, values);

/** Whether the person's details are complete and valid. */
export const isPersonComplete = (values: SignupForm) => personFields.every((field) => !signupError(field, values));
