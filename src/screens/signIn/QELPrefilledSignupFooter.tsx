/*
 * Puts together the legal sentence of the sign-up page from translated pieces and links, followed
 * by the bot-check notice. The pieces and commas stand in a fixed order, so a change of wording in
 * the translations has to fit around the links. All links report their presses under the same
 * screen name.
 */
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { QELText } from '@/components/QELText';
import { useTranslation } from '@/i18n/translate';
import { eventsConstants } from '@/services/eventsConstants';
import { accountStyles } from '@/styles/account';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { BotCheckNotice } from './BotCheckNotice';
import { LegalLink } from './LegalLink';

/**
 * Read once when the module loads, and handed to both the links and the notice so that their
 * clicks are grouped under the sign-up screen.
 */
const { signUp: screenName } = eventsConstants.screenName;

/** What the user agrees to by completing the sign-up. */
export const QELPrefilledSignupFooter = () => {
  const { theme } = useTheme();
  const styles = accountStyles(theme);
  const { t } = useTranslation();
  // A plain function called while rendering, not a component, so it adds no layer of its own to
  // the tree. It passes the id through tID, which is why the calls below give bare strings.
  const link = (text: LinkProps['text'], page: LinkProps['page'], testID: string) => (
    <LegalLink text={text} page={page} screenName={screenName} testID={tID(testID)} />
  );
  return (
    <View style={styles.legalTexts}>
      <QELText style={styles.legal} testID={tID('qelprefilledsignupfooter/qelprefilledsignup')}>
        {t('qelprefilledsignup.footerFirstSentence')}
        {link('footer.tos', 'termsUrl', 'qelprefilledsignupfooter/terms-url')}
        {t('qelprefilledsignup.footerSecondSentence')}
        {link('footer.privacyPolicy', 'privacyPolicy', 'qelprefilledsignupfooter/privacyPolicy2')}
        {', '}
        {link('qelprefilledsignup.doNotShare', 'doNotSellMyInfo', 'qelprefilledsignupfooter/doNotSellMyInfo')}
        {', '}
        {link(
          'footer.californiaPrivacyNotice',
          'californiaPrivacyNotice',
          'qelprefilledsignupfooter/californiaPrivacyNotice',
        )}
        {', '}
        {link(
          'qelprefilledsignup.financialDisclosure',
          'finincialDisclosure',
          'qelprefilledsignupfooter/finincialDisclosure',
        )}
      </QELText>
      <BotCheckNotice
        screenName={screenName}
        testID={tID('qelprefilledsignupfooter/recaptchaDesc')}
        testIDs={{
          privacy: tID('qelprefilledsignupfooter/privacy-url'),
          terms: tID('qelprefilledsignupfooter/terms-url2'),
        }}
      />
    </View>
  );
};

/**
 * Derived from LegalLink itself, so the helper accepts exactly the texts and pages that the link
 * does. Types are erased before running, so its place at the end does not matter.
 */
type LinkProps = ComponentProps<typeof LegalLink>;
