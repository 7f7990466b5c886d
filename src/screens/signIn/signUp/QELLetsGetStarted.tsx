/*
 * Collects the name, phone number, password and the choice about biometrics, and lets the user go
 * on once the fields are valid. The choice is written to the shared sign-up draft, from which the
 * last step builds its request. Nothing is sent from here. The last step can also navigate back to
 * this page when the service refuses the phone number.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { QELEnableBiometric } from '@/components/account/QELEnableBiometric';
import { FormPage } from '@/components/FormPage';
import { QELText } from '@/components/QELText';
import { useNavigations } from '@/hooks/useNavigations';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { signUpStyles } from '@/styles/signUp';
import { useTheme } from '@/theme/ThemeProvider';
import type { RouteParams } from '@/types/routes';
import { tID } from '@/utils/testId';
import { newMemberFieldNames, passwordFieldNames } from '../accountForm';
import { NewPasswordFields } from '../NewPasswordFields';
import { QELUserInfoInputFields } from '../QELUserInfoInputFields';
import { updateDraft } from './draft';
import { useSignUpForm } from './useSignUpForm';

/**
 * Limits this step to its own fields, since the e-mail address is asked for on another page. Being
 * outside the component, the array stays the same one across renders.
 */
const fields = [...newMemberFieldNames, ...passwordFieldNames];

/** The second step of the sign-up: name, phone number and password. */
export const QELLetsGetStarted = () => {
  // The page may be opened without parameters. `returnTo` is then undefined and is handed on like
  // that.
  const { returnTo } = useRoute<RouteProp<RouteParams, 'QELLetsGetStarted'>>().params ?? {};
  const { theme } = useTheme();
  const styles = signUpStyles(theme);
  const { t } = useTranslation();
  const { backHandler, navigateTo } = useNavigations();
  // `values` also holds `wantsBiometrics`, which is not in `fields`: the switch below reads it
  // here but changes it through `updateDraft`.
  const { values, fieldProps, validate } = useSignUpForm(fields);

  const openNextStep = () => {
    // Recorded before validation, so presses that the form rejects are counted too.
    analyticsClick(clickName('letsGetStarted.continueButton'), eventsConstants.screenName.letsGetStarted);
    // Just `returnTo` travels with the route. The next page reads the entered details from the
    // draft, so the password does not end up in the navigation parameters.
    if (validate()) navigateTo('QELScoreExclusivePerks', { returnTo });
  };

  return (
    <FormPage
      title={t('letsGetStarted.letsGetStartedTitle')}
      onBack={backHandler}
      button={{
        title: t('letsGetStarted.continueButton'),
        onPress: openNextStep,
        testID: tID('letsgetstarted/continue'),
      }}
      testIDs={{ back: tID('qelletsgetstarted/back'), title: tID('qelletsgetstarted/title') }}
    >
      <QELText style={styles.note} testID={tID('letsgetstarted/all-fields-required')}>
        {t('letsGetStarted.allFieldsRequired')}
      </QELText>
      <QELUserInfoInputFields fieldProps={fieldProps} />
      <NewPasswordFields
        fieldProps={fieldProps}
        testIDs={{
          password: tID('letsgetstarted/password'),
          passwordEye: tID('letsgetstarted/password-eye-button'),
          confirmation: tID('letsgetstarted/confirm-password'),
          confirmationEye: tID('letsgetstarted/confirm-password-eye-button'),
        }}
      />
      <QELEnableBiometric
        title={t('signUp.enableBiometrics')}
        isOn={values.wantsBiometrics}
        onChange={(wantsBiometrics) => updateDraft((draft) => ({ ...draft, wantsBiometrics }))}
      />
    </FormPage>
  );
};
