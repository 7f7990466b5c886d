/*
 * Translates the sign-up link and the contact text and hands them to EntranceFooter; without
 * onSignUp the link is undefined, while the help text and the screen name are still passed.
 */
import { EntranceFooter } from '@/components/account/EntranceFooter';
import { useTranslation } from '@/i18n/translate';
import { eventsConstants } from '@/services/eventsConstants';
import { tID } from '@/utils/testId';

/** For whoever has no account, or cannot get into it. */
export const QELSigninFooter = ({ onSignUp }: { onSignUp?: () => void }) => {
  const { t } = useTranslation();
  return (
    <EntranceFooter
      link={onSignUp && { text: t('footer.noAccount'), onPress: onSignUp, testID: tID('qelsiginfooter/signupbtn') }}
      help={t('footer.contactUsDesc')}
      screenName={eventsConstants.screenName.signIn}
    />
  );
};
