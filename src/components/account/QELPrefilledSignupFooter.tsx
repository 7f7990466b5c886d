import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import { eventsConstants } from '@/services/eventsConstants';
import { accountStyles } from '@/styles/account';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { QELText } from '../QELText';
import { BotCheckNotice } from './BotCheckNotice';
import { LegalLink } from './LegalLink';

const { signUp: screenName } = eventsConstants.screenName;

/** What the user agrees to by completing the sign-up. */
export const QELPrefilledSignupFooter = () => {
  const { theme } = useTheme();
  const styles = accountStyles(theme);
  const { t } = useTranslation();
  const link = (...[text, page]: Link) => (
    <LegalLink text={text} page={page} screenName={screenName} testID={tID(`qelprefilledsignupfooter/${page}`)} />
  );
  return (
    <View style={styles.legalTexts}>
      <QELText style={styles.legal}>
        {t('qelprefilledsignup.footerFirstSentence')}
        {link('footer.tos', 'termsUrl')}
        {t('qelprefilledsignup.footerSecondSentence')}
        {link('footer.privacyPolicy', 'privacyPolicy')}
        {', '}
        {link('qelprefilledsignup.doNotShare', 'doNotSellMyInfo')}
        {', '}
        {link('footer.californiaPrivacyNotice', 'californiaPrivacyNotice')}
        {', '}
        {link('qelprefilledsignup.financialDisclosure', 'finincialDisclosure')}
      </QELText>
      <BotCheckNotice screenName={screenName} />
    </View>
  );
};

type Link = [text: ComponentProps<typeof LegalLink>['text'], page: ComponentProps<typeof LegalLink>['page']];
