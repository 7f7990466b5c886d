/*
 * Joins translated pieces and two links into one flowing sentence, in an order that is fixed here.
 * LegalLink trims its own text, so the spaces around a link have to come from the neighbouring
 * pieces or from an explicit space.
 */
import { QELText } from '@/components/QELText';
import { useTranslation } from '@/i18n/translate';
import { accountStyles } from '@/styles/account';
import { useTheme } from '@/theme/ThemeProvider';
import { LegalLink } from './LegalLink';

interface Props {
  /** The screen name for analytics. */
  screenName: string;
  testID?: string;
  /**
   * Either id may be left out, and the link is then drawn without one.
   */
  testIDs?: { privacy?: string; terms?: string };
}

/** Names the bot-check service, with links to its privacy policy and terms. */
export const BotCheckNotice = ({ screenName, testID, testIDs }: Props) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  return (
    <QELText style={accountStyles(theme).legal} testID={testID}>
      {t('footer.recaptchaDesc')}{' '}
      <LegalLink
        text="footer.privacyPolicy"
        page="privacyPolicyGoogle"
        screenName={screenName}
        testID={testIDs?.privacy}
      />
      {t('footer.and')}
      <LegalLink text="footer.tos" page="termsUrlGoogle" screenName={screenName} testID={testIDs?.terms} />
      {t('footer.apply')}
    </QELText>
  );
};
