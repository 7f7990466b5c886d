/*
 * Draws one contact input for each entry of the shared field list, in that order, and joins the
 * form's props with a label, a hint and a test id. The pages that use it own the form state and
 * say when the inputs are locked.
 */
import { ContactInput } from '@/components/account/ContactInput';
import type { ContactFieldName } from '@/components/account/contactForm';
import type { GetFieldProps } from '@/hooks/useForm';
import { useTranslation } from '@/i18n/translate';
import type { UserDetails } from '@/types/session';
import { tID } from '@/utils/testId';
import { personalFields } from './personalForm';

interface Props {
  fieldProps: GetFieldProps<ContactFieldName>;
  details: UserDetails;
  /** The page closes with the saved values. */
  isClosing: boolean;
}

/** Name, phone number and e-mail address. An e-mail address cannot be changed. */
export const PersonalFields = ({ fieldProps, details, isClosing }: Props) => {
  const { t } = useTranslation();
  return personalFields.map((field) => {
    // A field's error takes the place of the hint below it, and the e-mail field has no hint. The
    // e-mail input is disabled only if the stored details already contain an address, so an
    // account without one can still be given it.
    const props = fieldProps(field);
    return (
      <ContactInput
        key={field}
        {...props}
        field={field}
        label={t(`personalInfoPage.${field}`)}
        fieldBelowText={field === 'email' || props.error ? undefined : t('personalInfoPage.requiredText')}
        disableInput={field === 'email' && !!details.email}
        isReadOnly={isClosing}
        testID={testIDs[field]}
      />
    );
  });
};

const testIDs = {
  firstName: tID('qelpersonalinfo/first-name'),
  lastName: tID('qelpersonalinfo/last-name'),
  phone: tID('qelpersonalinfo/phone'),
  email: tID('qelpersonalinfo/email'),
};
