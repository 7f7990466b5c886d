import { EntranceFooter } from '@/components/account/EntranceFooter';
import { useTranslation } from '@/i18n/translate';
import { eventsConstants } from '@/services/eventsConstants';
import { tID } from '@/utils/testId';

/** For whoever has an account already, also one whose e-mails they cannot read any more. */
export const QELSignupFooter = ({ onSignIn }: { onSignIn: () => void }) => {
  const { t } = useTranslation();
  return (
    <EntranceFooter
      link={{ text: t('signUp.alreadyAccount'), onPress: onSignIn, testID: tID('qelsignupfooter/signupbtn') }}
      help={t('footer.alreadyAccountDesc')}
      screenName={eventsConstants.screenName.signUp}
    />
  );
};
