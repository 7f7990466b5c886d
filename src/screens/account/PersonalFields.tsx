import { ContactInput } from '@/components/contact/ContactInput';
import type { ContactField } from '@/components/contact/contactForm';
import type { FieldProps } from '@/hooks/useForm';
import { useTranslation } from '@/i18n/translate';
import type { UserDetails } from '@/types/session';
import { tID } from '@/utils/testId';
import { personalFields } from './personalForm';

interface Props {
  fieldProps: FieldProps<ContactField>;
  details: UserDetails;
  /** The page closes with what is being saved. */
  isClosing: boolean;
}

/** Name and ways to be reached. An e-mail address that the account has stays. */
export const PersonalFields = ({ fieldProps, details, isClosing }: Props) => {
  const { t } = useTranslation();
  return personalFields.map((field) => {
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
        testID={tID(`qelpersonalinfo/${field}`)}
      />
    );
  });
};
