/*
 * Runs the sign-up form that starts from the most recent order. The order's details are read once
 * and decide which fields can be edited and whether the person's fields start open. `signUp`
 * validates, sends the request, and then either continues with the signed-in user or sorts the
 * failure: a taken address goes to `onTakenEmail`, another refused value goes back into the form,
 * and the rest goes to `onFailure`.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { continueAfterSignIn } from '@/components/account/continueAfterSignIn';
import { findRefusedValue, type RefusedValue, refusedValueIfUnchanged } from '@/components/account/refusedValue';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useForm } from '@/hooks/useForm';
import { useNavigations } from '@/hooks/useNavigations';
import { useOnChange } from '@/hooks/useOnChange';
import { useUser } from '@/hooks/useUser';
import { isNewAccount } from '@/store/user/signIn';
import type { ReturnTarget } from '@/types/routes';
import { buildSignUpRequest } from '../accountForm';
import { defaultConsents } from '../ConsentRows';
import { editableFields, initialSignup, isPersonComplete, signupError } from './prefilledSignup';

interface Options {
  returnTo: ReturnTarget;
  /** The address already has an account. */
  onTakenEmail: (email: string) => void;
  /**
   * Gets the message of the refused value if there is one, otherwise that of the outcome.
   */
  onFailure: (message: string) => void;
}

/** Creates an account from the last order's details, a password and the user's changes. */
export const usePrefilledSignup = ({ returnTo, onTakenEmail, onFailure }: Options) => {
  const dispatch = useAppDispatch();
  const { handleUserSignUp } = useUser();
  const { navigation } = useNavigations();
  const order = useAppSelector(({ orderReducer }) => orderReducer.recentlyPlacedOrder);
  // The state initializer runs once, so a later change of the order in the store does not
  // overwrite what the user has typed. An order without `receivingUser` gives an empty form.
  const [initialValues] = useState(() =>
    initialSignup(order && 'receivingUser' in order ? order.receivingUser : undefined),
  );
  const [refused, setRefused] = useState<RefusedValue>();
  // The editable fields follow from the initial values, not the current ones. Otherwise an e-mail
  // field that started empty would drop out of the list at the first typed character. A refusal by
  // the service takes precedence over the local rules.
  const { values, fieldProps, validate } = useForm(
    editableFields(initialValues),
    initialValues,
    (field, form) => refusedValueIfUnchanged(field, form, refused) ?? signupError(field, form),
  );
  const [consents, setConsents] = useState(defaultConsents);
  const [isBusy, run] = useBusyButton();
  /** Whether the person's fields are open. They must be open if something is missing. */
  const [isEditing, setEditing] = useState(!isPersonComplete(initialValues));

  // `setRefused` takes effect with the next render, so `signUp` cannot validate against it
  // directly. This effect runs once the new refusal is in place and makes the field show its
  // error.
  useOnChange([refused], () => {
    if (refused) validate();
  });

  const signUp = async () => {
    Keyboard.dismiss();
    const request = buildSignUpRequest(values, consents);
    const outcome = await handleUserSignUp(request);
    if (outcome.ok) {
      const isNew = isNewAccount(request, outcome.value);
      return dispatch(continueAfterSignIn(outcome.value, { returnTo, isNew, isInformed: true }));
    }
    const refusal = findRefusedValue(outcome, values);
    // on another page the user cannot correct it
    if (!refusal || !navigation.isFocused()) return onFailure(refusal?.message ?? outcome.message);
    if (refusal.field === 'email') return onTakenEmail(values.email);
    // The refused field may be among the closed ones, so they are opened for the user to correct
    // it.
    setEditing(true);
    setRefused(refusal);
  };

  return {
    /** The order's address, which cannot be changed. */
    email: initialValues.email,
    values,
    fieldProps,
    consents,
    setConsents,
    isEditing,
    edit: () => setEditing(true),
    isBusy,
    // An invalid form stops here, before the button becomes busy or a request is sent.
    signUp: () => validate() && run(signUp),
  };
};
