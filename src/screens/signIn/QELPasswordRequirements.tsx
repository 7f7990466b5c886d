/*
 * Lists the password requirements from accountForm and marks each one by testing the current
 * password on every render. A requirement can be met, missing or unmarked, and that one choice
 * decides the icon, the text style and what a screen reader says.
 */
import { View } from 'react-native';
import { Icon } from '@/components/Icon';
import { QELText } from '@/components/QELText';
import { useTranslation } from '@/i18n/translate';
import { accountStyles } from '@/styles/account';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { isPasswordRequirementMet, passwordRequirements } from './accountForm';

interface Props {
  password: string;
  /** Marks missing requirements with a cross, not only without a tick. */
  hasError: boolean;
}

/** The requirements for a password, with a tick at those it meets. */
export const QELPasswordRequirements = ({ password, hasError }: Props) => {
  const { theme } = useTheme();
  const styles = accountStyles(theme);
  const { t } = useTranslation();
  // The spoken words carry the state for screen readers, since the icon alone would not be read
  // out with the text.
  const { met, missing } = {
    met: { icon: 'green-tick', spoken: t('accessiblityLabel.passwordRequirementMet') },
    missing: { icon: 'error', spoken: t('accessiblityLabel.passwordRequirementNotMet') },
  } as const;
  return (
    <View style={styles.requirements}>
      <QELText style={styles.requirementsTitle} testID={tID('qelpasswordrequirements/passwordreqtitle')}>
        {t('letsGetStarted.passwordReqTitle')}
      </QELText>
      {passwordRequirements.map((requirement) => {
        // The key is built from the requirement's name, so a new requirement needs a text under
        // letsGetStarted as well as an entry in testIDs.
        const text = t(`letsGetStarted.${requirement}`);
        // An empty password gets no crosses, even when the field has an error.
        const unmet = password && hasError ? missing : undefined;
        // With "abc" and an error, a lowercase requirement gets the tick and an uppercase one the
        // cross; without the error, the uppercase one keeps the empty placeholder.
        const mark = isPasswordRequirementMet(password, requirement) ? met : unmet;
        return (
          <View
            key={requirement}
            accessible
            role="group"
            aria-label={mark ? `${text} ${mark.spoken}` : text}
            style={styles.requirement}
            testID={testIDs[requirement]}
          >
            {mark ? (
              <Icon name={mark.icon} width={18} height={18} fill={look(theme).error} />
            ) : (
              <View style={styles.requirementMark} />
            )}
            <QELText style={[styles.requirementText, mark && styles.requirementMet, mark === missing && styles.wrong]}>
              {text}
            </QELText>
          </View>
        );
      })}
    </View>
  );
};

const testIDs = {
  uppercase: tID('letsgetstarted/uppercase'),
  lowercase: tID('letsgetstarted/lowercase'),
  oneOrMore: tID('letsgetstarted/oneormore'),
  oneSpecialChar: tID('letsgetstarted/onespecialchar'),
  minimum8Chars: tID('letsgetstarted/minimum8chars'),
};
