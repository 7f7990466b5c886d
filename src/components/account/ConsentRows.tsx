/*
 * Renders one checkbox with its terms for each entry of `rows`. The parent holds the values; a
 * press sends it a complete new object and then reports the click. To add a kind of message,
 * extend `MarketingConsentValues`, `defaultConsents` and `rows` together.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { accountStyles } from '@/styles/account';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { QELCheckBox } from '../QELCheckBox';
import { QELText } from '../QELText';

/** The marketing messages that the user agrees to. */
export interface MarketingConsentValues {
  email: boolean;
  sms: boolean;
}

/**
 * One shared object for all who start from it, so it must be copied rather than changed, as `flip`
 * does.
 */
export const defaultConsents: MarketingConsentValues = { email: true, sms: false };

interface Props {
  consents: MarketingConsentValues;
  onChange: (consents: MarketingConsentValues) => void;
  /** The screen name for analytics. */
  screenName: string;
}

export const ConsentRows = ({ consents, onChange, screenName }: Props) => {
  const { theme } = useTheme();
  const styles = accountStyles(theme);
  const { t } = useTranslation();
  return (
    <View style={styles.consents}>
      {rows.map(({ kind, title, terms, testID }) => {
        const isChecked = consents[kind];
        // Copies the values and turns one over: from email true and sms false, a press on sms
        // sends both as true. `isChecked` dates from the last render, so the parent must store the
        // new object before a second press can turn it back.
        const flip = () => {
          onChange({ ...consents, [kind]: !isChecked });
          analyticsClick(
            clickName(isChecked ? 'accessiblityLabel.checked' : 'accessiblityLabel.unChecked'),
            screenName,
          );
        };
        return (
          <View key={kind}>
            <QELCheckBox
              isChecked={isChecked}
              onPress={flip}
              accessibilityLabel={t(title)}
              testID={tID(`scoreExclusivePerks/checkbox-${kind}`)}
            >
              <QELText style={styles.consentTitle}>{t(title)}</QELText>
            </QELCheckBox>
            <QELText style={styles.consentTerms} testID={tID(`qelscoreexclusiveperks/${testID}`)}>
              {t(terms)}
            </QELText>
          </View>
        );
      })}
    </View>
  );
};

/**
 * Stands below the component that reads it, which works because rendering starts after the module
 * has loaded. `as const` keeps each `kind` a literal, so that it can index the consents; the order
 * here is the order on screen.
 */
const rows = [
  {
    kind: 'email',
    title: 'scoreExclusivePerks.enableEmailNotif',
    terms: 'scoreExclusivePerks.emailNotifPharagraph',
    testID: 'email-notification',
  },
  {
    kind: 'sms',
    title: 'scoreExclusivePerks.enableSMSNotif',
    terms: 'scoreExclusivePerks.smsMessagePharagraph',
    testID: 'sms-message',
  },
] as const;
