import { useTranslation } from '@/i18n/translate';
import { accountStyles } from '@/styles/account';
import { useTheme } from '@/theme/ThemeProvider';
import { QELText } from '../QELText';
import { LegalLink } from './LegalLink';

interface Props {
  /** In whose name a press is reported. */
  screenName: string;
}

/** Says by whom the app is guarded, with their privacy policy and terms. */
export const BotCheckNotice = ({ screenName }: Props) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  return (
    <QELText style={accountStyles(theme).legal}>
      {t('footer.recaptchaDesc')}{' '}
      <LegalLink
        text="footer.privacyPolicy"
        page="privacyPolicyGoogle"
        screenName={screenName}
        testID="botchecknotice/privacy-url"
      />
      {t('footer.and')}
      <LegalLink text="footer.tos" page="termsUrlGoogle" screenName={screenName} testID="botchecknotice/terms-url" />
      {t('footer.apply')}
    </QELText>
  );
};
