/*
 * Draws one checkbox with its terms for each entry of a fixed list of message kinds. The component
 * keeps no state: the caller passes the current consents, gets a complete new set on each press
 * and has to pass that back for the tick to change. Each press is also recorded for analytics.
 */
import { View } from 'react-native';
import { QELCheckBox } from '@/components/QELCheckBox';
import { QELText } from '@/components/QELText';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { accountStyles } from '@/styles/account';
import { useTheme } from '@/theme/ThemeProvider';

/** The marketing messages that the user agrees to. */
export interface MarketingConsentValues {
  email: boolean;
  sms: boolean;
}

/**
 * A starting value for the caller's state; ConsentRows does not apply it by itself.
 */
export const defaultConsents: MarketingConsentValues = { email: true, sms: false };

interface Props {
  consents: MarketingConsentValues;
  onChange: (consents: MarketingConsentValues) => void;
  /** The screen name for analytics. */
  screenName: string;
  testIDs?: ConsentTestIDs;
}

export interface ConsentTestIDs {
  /** The test id of both checkboxes. */
  checkbox?: string;
  /** A checkbox's mark while it is ticked. */
  checked?: string;
  unchecked?: string;
  /** The texts below the checkboxes. */
  email?: string;
  sms?: string;
}

export const ConsentRows = ({ consents, onChange, screenName, testIDs }: Props) => {
  const { theme } = useTheme();
  const styles = accountStyles(theme);
  const { t } = useTranslation();
  return (
    <View style={styles.consents}>
      {rows.map(({ kind, title, terms }) => {
        const isChecked = consents[kind];
        const flip = () => {
          // Replaces one key and keeps the other in a new object: from email true and sms false,
          // pressing the SMS row reports both as true.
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
              testID={testIDs?.checkbox}
              testIDs={{ mark: isChecked ? testIDs?.checked : testIDs?.unchecked }}
            >
              <QELText style={styles.consentTitle}>{t(title)}</QELText>
            </QELCheckBox>
            <QELText style={styles.consentTerms} testID={testIDs?.[kind]}>
              {t(terms)}
            </QELText>
          </View>
        );
      })}
    </View>
  );
};

/**
 * The literal types from "as const" let kind index both the consents and the test ids, so a
 * further row needs a field of the same name in both interfaces. The list may stand below the
 * component because it is read only at rendering, when the module has been evaluated.
 */
const rows = [
  {
    kind: 'email',
    title: 'scoreExclusivePerks.enableEmailNotif',
    terms: 'scoreExclusivePerks.emailNotifPharagraph',
  },
  {
    kind: 'sms',
    title: 'scoreExclusivePerks.enableSMSNotif',
    terms: 'scoreExclusivePerks.smsMessagePharagraph',
  },
] as const;
