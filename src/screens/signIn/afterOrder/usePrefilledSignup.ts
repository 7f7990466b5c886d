import { useState } from 'react';
import { Keyboard } from 'react-native';
import { accountRequest } from '@/components/account/accountForm';
import { usualConsents } from '@/components/account/ConsentRows';
import { type Refused, refusedAt, refusedOf } from '@/components/account/refusal';
import { goOn } from '@/components/account/wayIn';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useBusy } from '@/hooks/useBusy';
import { useForm } from '@/hooks/useForm';
import { useNavigations } from '@/hooks/useNavigations';
import { useOnChange } from '@/hooks/useOnChange';
import { useUser } from '@/hooks/useUser';
import { isMadeOf } from '@/store/user/signIn';
import type { ReturnPlace } from '@/types/routes';
import { afterOrderError, isPersonKnown, openFields, signupOf } from './prefilledSignup';

interface Ways {
  returnTo: ReturnPlace;
  /** The address already has an account. */
  onKnownEmail: (email: string) => void;
  onFailure: (message: string) => void;
}

/** Creates an account from the last order's details, a password and the user's changes. */
export const usePrefilledSignup = ({ returnTo, onKnownEmail, onFailure }: Ways) => {
  const dispatch = useAppDispatch();
  const { handleUserSignUp } = useUser();
  const { navigation } = useNavigations();
  const order = useAppSelector(({ orderReducer }) => orderReducer.recentlyPlacedOrder);
  const [known] = useState(() => signupOf(order && 'receivingUser' in order ? order.receivingUser : undefined));
  const [refused, setRefused] = useState<Refused>();
  const { values, fieldProps, isReady } = useForm(
    openFields(known),
    known,
    (field, form) => refusedAt(field, form, refused) ?? afterOrderError(field, form),
  );
  const [consents, setConsents] = useState(usualConsents);
  const [isBusy, run] = useBusy();
  /** Whether the person's fields are open. They must be open if something is missing. */
  const [isEditing, setEditing] = useState(!isPersonKnown(known));

  useOnChange([refused], () => {
    if (refused) isReady();
  });

  const signUp = async () => {
    Keyboard.dismiss();
    const request = accountRequest(values, consents);
    const signedUp = await handleUserSignUp(request);
    if (signedUp.ok) {
      const isNew = isMadeOf(request, signedUp.value);
      return dispatch(goOn(signedUp.value, { returnTo, isNew, isInformed: true }));
    }
    const refusal = refusedOf(signedUp, values);
    // on another page the user cannot correct it
    if (!refusal || !navigation.isFocused()) return onFailure(refusal?.said ?? signedUp.message);
    if (refusal.field === 'email') return onKnownEmail(values.email);
    setEditing(true);
    setRefused(refusal);
  };

  return {
    /** The order's address, which cannot be changed. */
    email: known.email,
    values,
    fieldProps,
    consents,
    setConsents,
    isEditing,
    edit: () => setEditing(true),
    isBusy,
    signUp: () => isReady() && run(signUp),
  };
};
