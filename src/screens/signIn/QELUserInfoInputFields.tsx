/*
 * Renders one input for each name in newMemberFieldNames, so that list decides both which fields
 * appear and their order. No state is kept here: what fieldProps returns for a field is spread
 * into its input, and the calling form stays in charge. A given email address is added as a
 * disabled input outside that form.
 */
import { View } from 'react-native';
import { ContactInput } from '@/components/account/ContactInput';
import { checkAppBrandName } from '@/config/brand';
import type { GetFieldProps } from '@/hooks/useForm';
import { useTranslation } from '@/i18n/translate';
import { accountStyles } from '@/styles/account';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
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
  // A field without an entry, such as lastName, gets undefined as its note. The phone note depends
  // on the brand.
  const notes: Partial<Record<NewMemberFieldName, string>> = {
    firstName: t('letsGetStarted.noteFirstName'),
    phone: checkAppBrandName('doviks') ? t('letsGetStarted.notePhoneNumber') : undefined,
  };
  return (
    <View style={accountStyles(theme).fields}>
      {newMemberFieldNames.map((field) => (
        <ContactInput
          key={field}
          {...fieldProps(field)}
          field={field}
          label={t(`letsGetStarted.${field}`)}
          fieldBelowText={notes[field]}
          testID={testIDs[field]}
          testIDs={{ note: noteTestIDs[field] }}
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

/**
 * Declared below the component that uses them, which works because they are read only while
 * rendering, after the whole module has run.
 */
const testIDs = {
  firstName: tID('qeluserinfoinputfields/first-name'),
  lastName: tID('qeluserinfoinputfields/last-name'),
  phone: tID('qeluserinfoinputfields/phone'),
};

const noteTestIDs: Partial<Record<NewMemberFieldName, string>> = {
  firstName: tID('qeluserinfoinputfields/firstnamenote'),
  phone: tID('qeluserinfoinputfields/phonenumbernote'),
};
