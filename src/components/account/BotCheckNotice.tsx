/*
 * Builds one sentence from translated pieces with two links between them. Everything sits inside a
 * single text element, so the links wrap with the words around them.
 */
import { useTranslation } from '@/i18n/translate';
import { accountStyles } from '@/styles/account';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { QELText } from '../QELText';
import { LegalLink } from './LegalLink';

interface Props {
  /** The screen name for analytics. */
  screenName: string;
}

/** Names the bot-check service, with links to its privacy policy and terms. */
export const BotCheckNotice = ({ screenName }: Props) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  // Only the first piece is followed by an explicit space. JSX drops the line breaks between the
  // others, so their spacing must come from the pieces themselves.
  return (
    <QELText style={accountStyles(theme).legal}>
      {t('footer.recaptchaDesc')}{' '}
      <LegalLink
        text="footer.privacyPolicy"
        page="privacyPolicyGoogle"
        screenName={screenName}
        testID={tID('botchecknotice/privacy-url')}
      />
      {t('footer.and')}
      <LegalLink
        text="footer.tos"
        page="termsUrlGoogle"
        screenName={screenName}
        testID={tID('botchecknotice/terms-url')}
      />
      {t('footer.apply')}
    </QELText>
  );
};
