/*
 * Shows a person's name, email address and phone number as plain text with an edit button. It
 * keeps no state: the page supplies the values and, once onEditClick has switched it to editing,
 * renders input fields in place of this view.
 */
import { Pressable, View } from 'react-native';
import { QELText } from '@/components/QELText';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { collapsedAccountStyles } from '@/styles/prefilledSignup';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';

interface Props {
  /**
   * The page spreads its form values into these props, so the names must match the form's fields.
   */
  firstName: string;
  lastName: string;
  phone: string;
  email: string;
  onEditClick: () => void;
}

/** The person's details as text, while nothing must be corrected. */
export const QELCollapsedAccountInfo = ({ firstName, lastName, phone, email, onEditClick }: Props) => {
  const { theme } = useTheme();
  const styles = collapsedAccountStyles(theme);
  const { t } = useTranslation();
  // The click is still reported if onEditClick leads to this view being replaced, because a
  // running handler finishes first.
  const edit = () => {
    onEditClick();
    analyticsClick(clickName('qelprefilledsignup.edit'), eventsConstants.screenName.account);
  };
  // Each of the three texts is personal and therefore carries the privacy mask; another personal
  // detail would need it too.
  return (
    <View style={styles.enterAddressContainer}>
      <View style={styles.editAccountWrapper}>
        <QELText quantum privacy="mask" style={styles.name} testID={tID('qelcollapsedaccountinfo/name')}>
          {firstName} {lastName}
        </QELText>
        <QELText quantum privacy="mask" style={styles.enterAddressText} testID={tID('qelcollapsedaccountinfo/email')}>
          {email}
        </QELText>
        <QELText quantum privacy="mask" style={styles.enterAddressText} testID={tID('qelcollapsedaccountinfo/phone')}>
          {phone}
        </QELText>
      </View>
      <Pressable
        role="button"
        onPress={edit}
        testID={tID('qeladdaddrmodal/edit')}
        style={({ pressed }) => [styles.edit, pressed && styles.pressed]}
      >
        <QELText style={styles.editText}>{t('qelprefilledsignup.edit')}</QELText>
      </Pressable>
    </View>
  );
};
