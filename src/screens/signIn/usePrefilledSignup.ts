import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { usualConsents } from '@/components/account/ConsentRows';
import { signInRefusal } from '@/components/account/signInRefusal';
import { goOn } from '@/components/account/wayIn';
import type { Toast } from '@/components/QELToastMessage';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useBusy } from '@/hooks/useBusy';
import { useForm } from '@/hooks/useForm';
import { useNavigations } from '@/hooks/useNavigations';
import { useUser } from '@/hooks/useUser';
import { t } from '@/i18n/translate';
import { signUpFailureKind } from '@/store/user/signIn';
import type { Place } from '@/types/routes';
import { isPersonKnown, openFields, signupError, signupOf, signupRequest } from './prefilledSignup';

interface Ways {
  returnTo: Place;
  tell: (toast: Toast) => void;
  /** The address has an account already. */
  onKnownEmail: (email: string) => void;
}

/** An account made of what is known from the order placed last, a password, and what was changed. */
export const usePrefilledSignup = ({ returnTo, tell, onKnownEmail }: Ways) => {
  const dispatch = useAppDispatch();
  const { handleUserSignUp } = useUser();
  const { navigation } = useNavigations();
  const order = useAppSelector(({ orderReducer }) => orderReducer.recentlyPlacedOrder);
  const [known] = useState(() => signupOf(order && 'receivingUser' in order ? order.receivingUser : undefined));
  const { values, fieldProps, isReady } = useForm(openFields(known), known, signupError);
  const [consents, setConsents] = useState(usualConsents);
  const [isBusy, run] = useBusy();
  /** Whether the person's own fields are open. What they lack can be seen only there. */
  const [isEditing, setEditing] = useState(!isPersonKnown(known));

  const [refused, setRefused] = useState<typeof values>();
  const phone = fieldProps('phone');
  const isPhoneRefused = refused?.phone === values.phone;
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each refusal
  useEffect(() => {
    if (refused) phone.inputRef?.current?.focus();
  }, [refused]);

  const signUp = async () => {
    Keyboard.dismiss();
    const signedUp = await handleUserSignUp(signupRequest(values, consents));
    if (signedUp.ok) return dispatch(goOn(signedUp.value, { returnTo }));
    if (!navigation.isFocused()) return;
    const kind = signUpFailureKind(signedUp);
    if (kind === 'email') return onKnownEmail(values.email);
    if (kind === 'other') return tell({ type: 'error', message: t(signInRefusal(signedUp.code, false).text) });
    setEditing(true);
    setRefused({ ...values });
  };

  return {
    /** The order's own address, which is not to be changed. */
    email: known.email,
    values,
    fieldProps: (field: Parameters<typeof fieldProps>[0]) =>
      field === 'phone' && isPhoneRefused
        ? { ...phone, error: t('letsGetStarted.phoneCannotBeUsed') }
        : fieldProps(field),
    consents,
    setConsents,
    isEditing,
    edit: () => setEditing(true),
    isBusy,
    signUp: () => isReady() && run(signUp),
  };
};
