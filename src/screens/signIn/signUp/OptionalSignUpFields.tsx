/*
 * Renders the optional part of a sign-up, shared by the last step of the normal sign-up and the
 * page that completes a Facebook or Apple one. It keeps no state: the values come in as `extras`,
 * and each input reports its own change through `onChange` for the parent to merge.
 */
import { View } from 'react-native';
import { BirthdayField } from '@/components/account/BirthdayField';
import { QELText } from '@/components/QELText';
import { QELTextInput } from '@/components/QELTextInput';
import { checkAppBrandName } from '@/config/brand';
import { useTranslation } from '@/i18n/translate';
import { accountStyles } from '@/styles/account';
import { useTheme } from '@/theme/ThemeProvider';
import { maskTextAndNumber } from '@/utils/masks';
import { ConsentRows, type ConsentTestIDs, defaultConsents, type MarketingConsentValues } from '../ConsentRows';
import { QELPrefilledSignupFooter } from '../QELPrefilledSignupFooter';

/** Optional details of a new member. */
export interface OptionalSignUpValues {
  /** "March 05", or empty. */
  birthday: string;
  /**
   * Keeps its initial value wherever the brand check hides the field, so it is present in the
   * values for every brand.
   */
  referralCode: string;
  consents: MarketingConsentValues;
}

/**
 * Both sign-up paths can start from this one object, so changes have to be made on a copy and
 * never on the object itself.
 */
export const emptySignUpExtras: OptionalSignUpValues = { birthday: '', referralCode: '', consents: defaultConsents };

interface Props {
  extras: OptionalSignUpValues;
  /**
   * Receives just the changed key, for example `{ birthday }`. The parent has to spread it over
   * its latest values, or the referral code and the consents would be lost.
   */
  onChange: (changes: Partial<OptionalSignUpValues>) => void;
  /** The screen name for analytics. */
  screenName: string;
  /**
   * The ids for the consents go to `ConsentRows` in the same object, so one prop serves all
   * inputs.
   */
  testIDs?: ConsentTestIDs & { birthday?: string; referralTitle?: string; referralCode?: string };
}

/** Birthday, consents and legal texts; at the grill brand also a referral code. */
export const OptionalSignUpFields = ({ extras, onChange, screenName, testIDs }: Props) => {
  const { theme } = useTheme();
  const styles = accountStyles(theme);
  const { t } = useTranslation();
  return (
    <View style={styles.extras}>
      <BirthdayField
        birthday={extras.birthday}
        onChange={(birthday) => onChange({ birthday })}
        testID={testIDs?.birthday}
      />
      {checkAppBrandName('doviks') && (
        <View style={styles.fields}>
          <QELText accessibilityRole="header" style={styles.title} testID={testIDs?.referralTitle}>
            {t('scoreExclusivePerks.referalCodeTitle')}
          </QELText>
          <QELTextInput
            value={extras.referralCode}
            onChangeText={(referralCode) => onChange({ referralCode })}
            mask={maskReferralCode}
            label={t('scoreExclusivePerks.referalCode')}
            fieldBelowText={t('scoreExclusivePerks.referalCodeFieldText')}
            testID={testIDs?.referralCode}
          />
        </View>
      )}
      <ConsentRows
        consents={extras.consents}
        onChange={(consents) => onChange({ consents })}
        screenName={screenName}
        testIDs={testIDs}
      />
      <QELPrefilledSignupFooter />
    </View>
  );
};

/**
 * Masks each word separately so that the spaces between words are not handed to the mask: "AB 12"
 * is masked as "AB" and "12" and joined again. `map` also passes the index, so a second parameter
 * added to `maskTextAndNumber` would receive the word's position.
 */
const maskReferralCode = (text: string) => text.split(' ').map(maskTextAndNumber).join(' ');
