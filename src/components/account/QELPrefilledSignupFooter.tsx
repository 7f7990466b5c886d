/*
 * Renders the legal sentence of the prefilled sign-up, with links set between translated
 * fragments, and the bot-check notice below it. One helper turns a text, a page and an optional
 * name into a link; another puts the same prefix on each test id. The id helper stands below the
 * component, which works because it is first called when the component renders.
 */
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
  // Without a name, the page doubles as one: `doNotSellMyInfo` yields
  // `qelprefilledsignupfooter/doNotSellMyInfo`, which then goes through `tID`.
  const link = (...[text, page, name = page]: Link) => (
    <LegalLink text={text} page={page} screenName={screenName} testID={id(name)} />
  );
  return (
    <View style={styles.legalTexts}>
      <QELText style={styles.legal} testID={id('qelprefilledsignup')}>
        {t('qelprefilledsignup.footerFirstSentence')}
        {link('footer.tos', 'termsUrl', 'terms-url')}
        {t('qelprefilledsignup.footerSecondSentence')}
        {link('footer.privacyPolicy', 'privacyPolicy', 'privacyPolicy2')}
        {', '}
        {link('qelprefilledsignup.doNotShare', 'doNotSellMyInfo')}
        {', '}
        {link('footer.californiaPrivacyNotice', 'californiaPrivacyNotice')}
        {', '}
        {link('qelprefilledsignup.financialDisclosure', 'finincialDisclosure')}
      </QELText>
      <BotCheckNotice
        screenName={screenName}
        testID={id('recaptchaDesc')}
        testIDs={{ privacy: id('privacy-url'), terms: id('terms-url2') }}
      />
    </View>
  );
};

/**
 * Derived from the props of `LegalLink`, so a text or page that it does not accept fails type
 * checking here.
 */
type LinkProps = ComponentProps<typeof LegalLink>;
/** The name is the end of the test id. */
type Link = [text: LinkProps['text'], page: LinkProps['page'], name?: string];

const id = (name: string) => tID(`qelprefilledsignupfooter/${name}`);
