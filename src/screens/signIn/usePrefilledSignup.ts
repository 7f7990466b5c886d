import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { accountRequest } from '@/components/account/accountForm';
import { usualConsents } from '@/components/account/ConsentRows';
import { type Refused, refusedAt, refusedOf } from '@/components/account/refusal';
import { goOn } from '@/components/account/wayIn';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useBusy } from '@/hooks/useBusy';
import { useForm } from '@/hooks/useForm';
import { useNavigations } from '@/hooks/useNavigations';
import { useUser } from '@/hooks/useUser';
import { isMadeOf } from '@/store/user/signIn';
import type { Place } from '@/types/routes';
import { isPersonKnown, openFields, signupError, signupOf } from './prefilledSignup';

interface Ways {
  returnTo: Place;
  /** The address has an account already. */
  onKnownEmail: (email: string) => void;
  onFailure: (message: string) => void;
}

/** An account made of what is known from the order placed last, a password, and what was changed. */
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
    (field, form) => refusedAt(field, form, refused) ?? signupError(field, form),
  );
  const [consents, setConsents] = useState(usualConsents);
  const [isBusy, run] = useBusy();
  /** Whether the person's own fields are open. What they lack can be seen only there. */
  const [isEditing, setEditing] = useState(!isPersonKnown(known));

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each refusal, when the fields are open
  useEffect(() => {
    if (refused) isReady();
  }, [refused]);

  const signUp = async () => {
    Keyboard.dismiss();
    const request = accountRequest(values, consents);
    const signedUp = await handleUserSignUp(request);
    if (signedUp.ok) {
      const isNew = isMadeOf(request, signedUp.value);
      return dispatch(goOn(signedUp.value, { returnTo, isNew, isInformed: true }));
    }
    // whoever has left meanwhile wants something else
    if (!navigation.isFocused()) return;
    const refusal = refusedOf(signedUp, values);
    if (refusal?.field === 'email') return onKnownEmail(values.email);
    if (refusal) {
      setEditing(true);
      return setRefused(refusal);
    }
    onFailure(signedUp.message);
  };

  return {
    /** The order's own address, which is not to be changed. */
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
