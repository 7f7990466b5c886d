import { accountError, nameFields, passwordFields } from '@/components/account/accountForm';
import { contactError } from '@/components/contact/contactForm';
import type { TextKey } from '@/i18n/translate';
import type { ReceivingUser } from '@/types/order';
import { maskPhone } from '@/utils/masks';
import { phoneUnmask } from '@/utils/phone';

/** In the order in which they stand. */
const personFields = [...nameFields, 'email'] as const;
const signupFields = [...personFields, ...passwordFields] as const;

type SignupField = (typeof signupFields)[number];
type SignupForm = Record<SignupField, string>;

/** What a guest has told of themselves to order. */
export const signupOf = (receiver?: ReceivingUser): SignupForm => ({
  firstName: receiver?.firstName ?? '',
  lastName: receiver?.lastName ?? '',
  phone: maskPhone(phoneUnmask(receiver?.contactNumber ?? '').slice(-10)),
  email: receiver?.emailAddress ?? '',
  password: '',
  confirmation: '',
});

/** What can be changed: the account gets the order's e-mail, if that has one. */
export const openFields = ({ email }: SignupForm) => signupFields.filter((field) => field !== 'email' || !email);

/** What is wrong with a field. */
export const signupError = (field: SignupField, values: SignupForm): TextKey | undefined =>
  field === 'email' ? contactError(field, values) : accountError(field, values);

/** Whether an account could be made with who they are, as it stands. */
export const isPersonKnown = (values: SignupForm) => personFields.every((field) => !signupError(field, values));
