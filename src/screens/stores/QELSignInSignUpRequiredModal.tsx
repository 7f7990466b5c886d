/*
 * Fills the shared sign-in sheet with the texts, icon and test ids for saving a favourite, while
 * the caller's props pass through. The fixed values come after those props and therefore win over
 * equal names.
 */
import { SignInSheet, type SignInSheetProps } from '@/components/account/SignInSheet';
import { useTranslation } from '@/i18n/translate';
import { eventsConstants } from '@/services/eventsConstants';
import { tID } from '@/utils/testId';

/** Tells a guest that only members can save a favourite restaurant. */
export const QELSignInSignUpRequiredModal = (props: SignInSheetProps) => {
  const { t } = useTranslation();
  // The sheet takes a single message, so two translations are joined with a space here; trim
  // removes that space at the edge if one of them is empty. The title and button texts are passed
  // as keys instead.
  const lines = [t('signInSignUpRequired.placeHolderSigninSingUp'), t('signInSignUpRequired.subSignText')];
  return (
    <SignInSheet
      {...props}
      iconName="heart-icon"
      title="signInSignUpRequired.accountRequired"
      message={lines.join(' ').trim()}
      signUp="signInSignUpRequired.singUpButtonTitle"
      signIn="signInSignUpRequired.alreadyHaveAccount"
      screenName={eventsConstants.screenName.signinSignupRequired}
      testID="signin_signup_required_modal"
      testIDs={{
        signUp: tID('qelsigninsignuprequiredmodal/sign-up'),
        signIn: tID('qelsigninsignuprequiredmodal/sign-in'),
        apple: tID('qelsigninsignuprequiredmodal/continue-with-apple'),
        facebook: tID('qelsigninsignuprequiredmodal/continue-with-facebook'),
      }}
    />
  );
};
