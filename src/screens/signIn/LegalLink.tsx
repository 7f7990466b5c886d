/*
 * Draws a link within running text, finds its address by page name and records each press.
 */
import { TextLink } from '@/components/TextLink';
import { legalLinks } from '@/config/links';
import { useTranslation } from '@/i18n/translate';
import { openExternal } from '@/platform/browser';
import { analyticsClick } from '@/services/analytics';
import { type ClickKey, clickName } from '@/services/clickNames';
import { accountStyles } from '@/styles/account';
import { useTheme } from '@/theme/ThemeProvider';

interface Props {
  /**
   * One key gives both the visible text and the name of the click in analytics.
   */
  text: ClickKey;
  /**
   * Tied to the keys that legalLinks returns, so a page without an address fails the type check.
   */
  page: keyof ReturnType<typeof legalLinks>;
  /** The screen name for analytics. */
  screenName: string;
  testID?: string;
}

/** A part of a sentence that opens a page in the phone's browser. */
export const LegalLink = ({ text, page, screenName, testID }: Props) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  const url = legalLinks()[page];
  const open = () => {
    // The promise is deliberately not awaited, so the click is recorded without waiting for the
    // browser.
    void openExternal(url);
    analyticsClick(clickName(text), screenName);
  };
  return (
    <TextLink url={url} onPress={open} style={accountStyles(theme).legalLink} testID={testID}>
      {t(text).trim()}
    </TextLink>
  );
};
