/*
 * Completes the profile of a member who is already signed in. `complete` saves the details and
 * continues to `returnTo`, or shows why that failed: a refused phone number goes to its field,
 * anything else to the toast. After a failure a second button appears, which signs the member out,
 * puts the dishes into a new cart and opens the sign-in page. Both actions share one busy state,
 * whose label tells which button was pressed.
 */
import { type RouteProp, useFocusEffect, useRoute } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { continueAfterSignIn } from '@/components/account/continueAfterSignIn';
import { findRefusedValue, type RefusedValue, refusedValueIfUnchanged } from '@/components/account/refusedValue';
import { FormPage } from '@/components/FormPage';
import type { ToastHandle } from '@/components/QELToastMessage';
import { replaceOpenScreens } from '@/hooks/rootNavigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useForm } from '@/hooks/useForm';
import { useUser } from '@/hooks/useUser';
import { useTranslation } from '@/i18n/translate';
import { onBackButton } from '@/platform/backButton';
import { analyticsClick, analyticsSignUpMethodSuccessFailure } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import type { RouteParams } from '@/types/routes';
import { tID } from '@/utils/testId';
import { type NewMemberFieldName, newMemberFieldError, newMemberFieldNames } from '../accountForm';
import { QELUserInfoInputFields } from '../QELUserInfoInputFields';
import { emptySignUpExtras, OptionalSignUpFields } from './OptionalSignUpFields';
import { refillCart } from './refillCart';

const screenName = eventsConstants.screenName.oneLastThing;

/**
 * Asks for the details that Facebook or Apple did not send. There is no way back, because the member is already signed
 * in.
 */
export const QELOneLastThing = () => {
  const { returnTo, loginType } = useRoute<RouteProp<RouteParams, 'QELOneLastThing'>>().params;
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { editUserProfileThunk: editProfile, signOutThunk: signOut } = useUser();
  const member = useAppSelector(({ cartReducer }) => cartReducer.user.userDetails);
  // `signInInstead` relies on these being the values of the render in which it was created: it
  // still uses them after signing out.
  const { products: lines, locationId } = useAppSelector(({ cartReducer }) => cartReducer.Cart);
  // `pressed` holds the label given to `run`, 'complete' or 'instead', so that just the button in
  // question shows as busy.
  const [, run, pressed] = useBusyButton();
  const [extras, setExtras] = useState(emptySignUpExtras);
  const [refused, setRefused] = useState<RefusedValue>();
  // Controls the second button. It follows the latest attempt, so a success after a failure clears
  // it again.
  const [hasFailed, setFailed] = useState(false);
  const toast = useRef<ToastHandle>(null);
  // Names that came with the sign-in are filled in, but the phone number starts empty and has to
  // be typed.
  const initialValues = { firstName: member?.first_name ?? '', lastName: member?.last_name ?? '', phone: '' };
  // The refusal is looked at first, because a number the service has refused can still satisfy the
  // local rules.
  const { values, fieldProps, validate } = useForm(
    newMemberFieldNames,
    initialValues,
    (field: NewMemberFieldName, person) =>
      refusedValueIfUnchanged(field, person, refused) ?? newMemberFieldError(field, person),
  );
  // Returning true marks the back button as handled, so pressing it does nothing while this page
  // has the focus. `useCallback` keeps the function the same, as `useFocusEffect` would otherwise
  // run again after each render.
  useFocusEffect(useCallback(() => onBackButton(() => true), []));

  const complete = async () => {
    // A failure toast stays open by itself, so the one from the last attempt has to be removed
    // before a new one.
    toast.current?.hide();
    const { phone } = values;
    const { birthday, referralCode, consents } = extras;
    // The names are trimmed for the request alone, and the fields keep what was typed. Push is
    // always sent as false, since this page has no choice for it.
    const outcome = await editProfile({
      firstName: values.firstName.trim(),
      lastName: values.lastName.trim(),
      phone,
      birthday,
      referralCode,
      subscriptions: { ...consents, push: false },
    });
    analyticsSignUpMethodSuccessFailure(outcome.ok ? 'success' : 'failure', loginType, 'sign_up');
    setFailed(!outcome.ok);
    // `member` was read before the profile was saved, so the new phone number is laid over it for
    // the steps that follow.
    if (outcome.ok) return dispatch(continueAfterSignIn({ ...member, phone }, { returnTo, isNew: true, loginType }));
    // Just the phone number is offered for matching, so a problem with the birthday or the
    // referral code is reported in the toast.
    const refusedValue = findRefusedValue(outcome, { phone });
    // Without a refused value the left side is undefined, which also differs from 'phone', so
    // general failures take this branch as well.
    if (refusedValue?.field !== 'phone')
      return toast.current?.toast({
        type: 'error',
        message: outcome.message,
        staysOpen: true,
        testID: tID('onelastthing/toast'),
      });
    // The validator above reads this state, so from the next render on the refusal can count as
    // the field's error.
    setRefused(refusedValue);
    fieldProps('phone').inputRef?.current?.focus();
  };
  const press = () => {
    analyticsClick(clickName('letsGetStarted.completeSignUp'), screenName);
    // The label has to match the one compared with `pressed` at the button below.
    if (validate()) run(complete, 'complete');
  };
  /**
   * The phone number may belong to another account of theirs. This is also the way out if the service keeps failing.
   */
  const signInInstead = () =>
    run(async () => {
      // Comes before the refill, so that the dishes go into a cart that no longer belongs to this
      // account.
      await signOut();
      // the dishes are in the cart of the account that is given up
      const products = lines.map(({ productId, quantity, selections, name }) => ({
        chainproductId: productId,
        itemQuantity: quantity,
        selections,
        itemName: name,
      }));
      // Waits for the refill before the screens change. An empty cart needs none, and the step is
      // skipped.
      if (lines.length > 0) await dispatch(refillCart({ locationId, products }));
      // Replaces the open screens, so that this page is not left underneath for a member who is
      // now signed out.
      replaceOpenScreens({ route: 'QELWelcome' }, { route: 'QELSignIn' });
    }, 'instead');

  return (
    <FormPage
      title={t('letsGetStarted.oneLastThingTitle')}
      toast={toast}
      button={{
        title: t('letsGetStarted.completeSignUp'),
        onPress: press,
        busy: pressed === 'complete',
        testID: tID('onelastthing/continue'),
      }}
      secondButton={
        hasFailed
          ? { kind: 'forward', title: t('signUp.alreadyAccount'), onPress: signInInstead, busy: pressed === 'instead' }
          : undefined
      }
      testID={tID('onelastthing/main-container')}
      testIDs={{ title: tID('onelastthing/title') }}
    >
      <QELUserInfoInputFields fieldProps={fieldProps} />
      <OptionalSignUpFields
        extras={extras}
        onChange={(changes) => setExtras((latest) => ({ ...latest, ...changes }))}
        screenName={screenName}
        testIDs={{
          birthday: tID('onelastthing/birthday'),
          referralTitle: tID('onelastthing/referral-code-heading'),
          referralCode: tID('onelastthing/referral-code'),
          checkbox: tID('onelastthing/checkbox'),
          checked: tID('onelastthing/checked'),
          unchecked: tID('onelastthing/un-checked'),
          email: tID('onelastthing/emailNotifPharagraph'),
          sms: tID('onelastthing/noAccount'),
        }}
      />
    </FormPage>
  );
};
