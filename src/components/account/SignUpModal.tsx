import { useTranslation } from '@/i18n/translate';
import { eventsConstants } from '@/services/eventsConstants';
import { tID } from '@/utils/testId';
import { AccountPrompt, type InvitationProps } from './AccountPrompt';

/** Invites a guest to join, where a screen offers more to members. */
export const SignUpModal = (props: InvitationProps) => {
  const { t } = useTranslation();
  return (
    <AccountPrompt
      {...props}
      iconName="signupreward-icon"
      title={t('addPromoCodeInfo.joinDoviksReward')}
      signUp={t('accessiblityLabel.signUpWithEmail')}
      signIn={t('accessiblityLabel.signIN')}
      screenName={eventsConstants.screenName.signUp}
      testIDs={{
        root: tID('qelSignUpModal/view'),
        title: tID('qelSignUpModal/joinDoviksReward'),
        close: tID('qelSignUpModal/cancel-back'),
        signUp: tID('qelsignupmodal/sign-up-with-email'),
        signIn: tID('qelsignupmodal/sign-in'),
      }}
    />
  );
};
