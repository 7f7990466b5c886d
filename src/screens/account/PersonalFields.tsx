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
}

/** Name and ways to be reached. An e-mail address that the account has stays. */
export const PersonalFields = ({ fieldProps, details }: Props) => {
  const { t } = useTranslation();
  return personalFields.map((field) => (
    <ContactInput
      key={field}
      {...fieldProps(field)}
      field={field}
      label={t(`personalInfoPage.${field}`)}
      disableInput={field === 'email' && !!details.email}
      testID={tID(`qelpersonalinfo/${field}`)}
    />
  ));
};
