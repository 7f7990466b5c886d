/*
 * Draws the name, email and phone inputs of the contact form, with an explanatory note below them.
 * The form's state stays with the caller: `fieldProps` connects an input to its field, and because
 * it is spread first, the label, mask and limits written after it win over props of the same name.
 * The store is read for one thing only, whether the email input is locked.
 */
import { View } from 'react-native';
import { Icon } from '@/components/Icon';
import { QELText } from '@/components/QELText';
import { QELTextInput } from '@/components/QELTextInput';
import { useAppSelector } from '@/hooks/store';
import type { useForm } from '@/hooks/useForm';
import { useTranslation } from '@/i18n/translate';
import { qelcheckoutstyle } from '@/styles/checkout';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import { maskName, maskPhone } from '@/utils/masks';
import { tID } from '@/utils/testId';
import type { ContactField, ContactForm } from './contactForm';

/** Whom the restaurant can reach about the order. A member's address of the account stays as it is. */
export const QelContactInfo = ({
  fieldProps,
}: Pick<ReturnType<typeof useForm<ContactField, ContactForm>>, 'fieldProps'>) => {
  const { theme } = useTheme();
  const styles = qelcheckoutstyle(theme);
  const { t } = useTranslation();
  // Needs both a token and a non-empty email, so a guest, or a member whose account has no email,
  // can still type one. This only locks the input: the address is not copied into the form here,
  // and the input shows what `fieldProps` gives it.
  const hasAccountEmail = useAppSelector(({ cartReducer: { user } }) => Boolean(user.token && user.userDetails?.email));
  // The phone has no `maxLength` because `maskPhone` limits the digits itself: an eleventh digit
  // typed into a full number pushes out the last one.
  return (
    <View style={styles.section}>
      <QELText accessibilityRole="header" style={styles.title} testID={tID('checkout/contactInfo')}>
        {t('contactInfo.title')}
      </QELText>
      <QELTextInput
        {...fieldProps('firstName')}
        label={t('contactInfo.firstName')}
        mask={maskName}
        maxLength={36}
        autoComplete="given-name"
        autoCapitalize="words"
        privacy="mask"
        testID={tID('contactInfo/firstName')}
      />
      <QELTextInput
        {...fieldProps('lastName')}
        label={t('contactInfo.lastName')}
        mask={maskName}
        maxLength={36}
        autoComplete="family-name"
        autoCapitalize="words"
        privacy="mask"
        testID={tID('contactInfo/lastName')}
      />
      <QELTextInput
        {...fieldProps('email')}
        label={t('contactInfo.email')}
        mask={withoutBlanks}
        maxLength={128}
        keyboardType="email-address"
        autoComplete="email"
        disableInput={hasAccountEmail}
        privacy="encrypt"
        testID={tID('contactInfo/email')}
      />
      <QELTextInput
        {...fieldProps('phone')}
        label={t('contactInfo.phone')}
        mask={maskPhone}
        keyboardType="phone-pad"
        autoComplete="tel"
        privacy="mask"
        testID={tID('contactInfo/phone')}
      />
      <View style={styles.note}>
        <Icon name="info-small-icon" width={14} height={14} fill={look(theme).subtle} />
        <QELText style={styles.noteText} testID={tID('contactinfo/infoText')}>
          {t('contactInfo.infoText')}
        </QELText>
      </View>
    </View>
  );
};

/** Phones put a blank behind an address that they fill in. */
const withoutBlanks = (text: string) => text.replace(/\s/g, '');
