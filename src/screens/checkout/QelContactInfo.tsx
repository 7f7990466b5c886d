/*
 * Draws one input for each contact field, in the order of contactFields, with a note below them.
 * Values and handlers come from the parent's form through fieldProps. The store is read only for
 * the e-mail address of a signed-in member, which decides whether the e-mail input is locked.
 */
import { View } from 'react-native';
import { ContactInput } from '@/components/account/ContactInput';
import { type ContactFieldName, contactFields } from '@/components/account/contactForm';
import { Icon } from '@/components/Icon';
import { QELText } from '@/components/QELText';
import { useAppSelector } from '@/hooks/store';
import type { GetFieldProps } from '@/hooks/useForm';
import { useTranslation } from '@/i18n/translate';
import { qelcheckoutstyle } from '@/styles/checkout';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';

/** The contact details for the order. A member cannot change their account's e-mail address here. */
export const QelContactInfo = ({ fieldProps }: { fieldProps: GetFieldProps<ContactFieldName> }) => {
  const { theme } = useTheme();
  const styles = qelcheckoutstyle(theme);
  const { t } = useTranslation();
  // Without a token the result is falsy even if userDetails still holds an address, so the e-mail
  // input stays open for a guest.
  const accountEmail = useAppSelector(({ cartReducer: { user } }) => user.token && user.userDetails?.email);
  // The e-mail input is locked only while its value equals the account's address. A member whose
  // form holds a different address can still edit it.
  return (
    <View style={styles.section}>
      <QELText accessibilityRole="header" style={styles.title} testID={tID('checkout/contactInfo')}>
        {t('contactInfo.title')}
      </QELText>
      {contactFields.map((field) => (
        <ContactInput
          key={field}
          {...fieldProps(field)}
          field={field}
          label={t(`contactInfo.${field}`)}
          disableInput={field === 'email' && !!accountEmail && fieldProps(field).value === accountEmail}
          testID={testIDs[field]}
        />
      ))}
      <View style={styles.note}>
        <Icon name="info-small-icon" width={14} height={14} fill={look(theme).subtle} />
        <QELText style={styles.noteText} testID={tID('contactinfo/infoText')}>
          {t('contactInfo.infoText')}
        </QELText>
      </View>
    </View>
  );
};

/**
 * Keyed by field name, because the inputs are created in a loop over contactFields.
 */
const testIDs = {
  firstName: tID('contactInfo/firstName'),
  lastName: tID('contactInfo/lastName'),
  email: tID('contactInfo/email'),
  phone: tID('contactInfo/phone'),
};
