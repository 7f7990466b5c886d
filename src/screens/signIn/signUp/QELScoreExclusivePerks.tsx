/*
 * Builds the sign-up request from the draft that the earlier steps filled, sends it and continues
 * with the new session. The optional details on this page are kept in the same draft, so they
 * survive a visit to an earlier step. If the service refuses a value, the refusal is stored in the
 * draft and the user is taken to the step that asks for it. Other failures are shown in the toast
 * here.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import { continueAfterSignIn } from '@/components/account/continueAfterSignIn';
import { findRefusedValue } from '@/components/account/refusedValue';
import { useSignInFailureToast } from '@/components/account/useSignInFailureToast';
import { FormPage } from '@/components/FormPage';
import { QELText } from '@/components/QELText';
import type { ToastHandle } from '@/components/QELToastMessage';
import { useAppDispatch } from '@/hooks/store';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useNavigations } from '@/hooks/useNavigations';
import { useUser } from '@/hooks/useUser';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { isNewAccount } from '@/store/user/signIn';
import { signUpStyles } from '@/styles/signUp';
import { useTheme } from '@/theme/ThemeProvider';
import type { RouteParams } from '@/types/routes';
import { tID } from '@/utils/testId';
import { updateDraft, useDraft } from './draft';
import { OptionalSignUpFields } from './OptionalSignUpFields';
import { signUpRequest } from './signUpRules';

const screenName = eventsConstants.screenName.scoreExclusivePerks;

/** The last step of the sign-up, which creates the account. */
export const QELScoreExclusivePerks = () => {
  // Passed on when a refusal sends the user back, so that the way to the original target is not
  // lost.
  const { returnTo } = useRoute<RouteProp<RouteParams, 'QELScoreExclusivePerks'>>().params ?? {};
  const { theme } = useTheme();
  const styles = signUpStyles(theme);
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { handleUserSignUp } = useUser();
  const { backHandler, navigateTo, navigation } = useNavigations();
  const [isBusy, run] = useBusyButton();
  // `signUp` works with the draft of the render in which it was created, even if the draft changes
  // while the request is running.
  const draft = useDraft();
  const toast = useRef<ToastHandle>(null);
  const showFailure = useSignInFailureToast(toast);

  const signUp = async () => {
    // Clears the message of an earlier attempt, which would otherwise stay open during the new
    // one.
    toast.current?.hide();
    const request = signUpRequest(draft);
    // The wish for biometrics is passed beside the request, not as a part of it.
    const outcome = await handleUserSignUp(request, draft.wantsBiometrics);
    // The request is compared with the answer because a successful sign-up does not by itself tell
    // whether the account is new.
    if (outcome.ok)
      return dispatch(continueAfterSignIn(outcome.value, { returnTo, isNew: isNewAccount(request, outcome.value) }));
    const refused = findRefusedValue(outcome, draft);
    if (refused) {
      // do not bring back a draft that was dropped meanwhile
      updateDraft((latest) => (latest.email === draft.email ? { ...latest, refused } : latest));
      // Returns without a toast, as the refusal is already in the draft for the other step. If the
      // user has moved to another page meanwhile, they are not pulled away from it and the code
      // goes on to the message below.
      if (navigation.isFocused()) return navigateTo(stepOfField[refused.field], { returnTo });
    }
    // Reached when no single value was refused, or when one was but this page has lost the focus.
    // The message about the value is preferred, because it is the more exact one.
    showFailure({
      type: 'error',
      message: refused?.message ?? outcome.message,
      staysOpen: true,
      testID: tID('qelscoreexclusiveperks/signup-error-toast'),
    });
  };
  const press = () => {
    analyticsClick(clickName('scoreExclusivePerks.completeSignUpTextButton'), screenName);
    // There is no validation here: the details on this page are optional, and the step before lets
    // the user through only with valid fields.
    run(signUp);
  };

  return (
    <FormPage
      title={t('scoreExclusivePerks.scoreExclusivePerksTitle')}
      onBack={backHandler}
      toast={toast}
      button={{
        title: t('scoreExclusivePerks.completeSignUpTextButton'),
        onPress: press,
        busy: isBusy,
        testID: tID('qelscoreexclusiveperks/sign-up-button'),
      }}
      testID={tID('qelscoreexclusiveperks/Score-Exclusive-Perks-Container')}
      testIDs={{
        back: tID('qelscoreexclusiveperks/back'),
        title: tID('qelscoreexclusiveperks/score-exclusive-perks'),
      }}
    >
      <QELText
        accessibilityRole="header"
        style={styles.title}
        testID={tID('qelscoreexclusiveperks/we-want-to-celebrate-you')}
      >
        {t('scoreExclusivePerks.celebrateTitle')}
      </QELText>
      <OptionalSignUpFields
        extras={draft.extras}
        onChange={(changes) => updateDraft((latest) => ({ ...latest, extras: { ...latest.extras, ...changes } }))}
        screenName={screenName}
        testIDs={{
          birthday: tID('qelscoreexclusiveperks/date-input'),
          referralTitle: tID('qelscoreexclusiveperks/have-referal-code'),
          referralCode: tID('qelscoreexclusiveperks/referal-code-input'),
          checkbox: tID('scoreExclusivePerks/checkbox'),
          email: tID('qelscoreexclusiveperks/email-notification'),
          sms: tID('qelscoreexclusiveperks/sms-message'),
        }}
      />
    </FormPage>
  );
};

/**
 * Leads from a refused field to the page where it is entered: a refused phone number opens
 * 'QELLetsGetStarted'. A further field that can be refused needs an entry here. `as const` keeps
 * the route names as literal types for `navigateTo`.
 */
const stepOfField = { email: 'QELSignUp', phone: 'QELLetsGetStarted' } as const;
