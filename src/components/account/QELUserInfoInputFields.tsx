/*
 * Lays out the personal fields of a new member in the order of `newMemberFieldNames`. The state of
 * each input comes from the caller's form through `fieldProps`, while label, note and test id are
 * looked up here by field name. The email is not one of the form's fields: it is passed in as
 * plain text and shown in a disabled input.
 */
import { View } from 'react-native';
import { checkAppBrandName } from '@/config/brand';
import type { GetFieldProps } from '@/hooks/useForm';
import { useTranslation } from '@/i18n/translate';
import { accountStyles } from '@/styles/account';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { ContactInput } from '../contact/ContactInput';
import { type NewMemberFieldName, newMemberFieldNames } from './accountForm';

interface Props {
  fieldProps: GetFieldProps<NewMemberFieldName>;
  /** Shown below the fields; it cannot be changed. */
  email?: string;
}

/** First name, last name and phone number. */
export const QELUserInfoInputFields = ({ fieldProps, email }: Props) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  // An entry may be undefined or false, because spreading either adds no props. So the last name
  // has no note, and the phone number has one for a single brand.
  const notes = {
    firstName: {
      fieldBelowText: t('letsGetStarted.noteFirstName'),
      testIDs: { note: tID('qeluserinfoinputfields/firstnamenote') },
    },
    lastName: undefined,
    phone: checkAppBrandName('doviks') && {
      fieldBelowText: t('letsGetStarted.notePhoneNumber'),
      testIDs: { note: tID('qeluserinfoinputfields/phonenumbernote') },
    },
  };
  // The spreads come first, so `field`, `label` and `testID` win over equal keys in them. An empty
  // email hides its input.
  return (
    <View style={accountStyles(theme).fields}>
      {newMemberFieldNames.map((field) => (
        <ContactInput
          key={field}
          {...fieldProps(field)}
          {...notes[field]}
          field={field}
          label={t(`letsGetStarted.${field}`)}
          testID={testIDs[field]}
        />
      ))}
      {!!email && (
        <ContactInput
          field="email"
          label={t('personalInfoPage.email')}
          value={email}
          disableInput
          testID={tID('qeluserinfoinputfields/email')}
        />
      )}
    </View>
  );
};

const testIDs = {
  firstName: tID('qeluserinfoinputfields/first-name'),
  lastName: tID('qeluserinfoinputfields/last-name'),
  phone: tID('qeluserinfoinputfields/phone'),
};
