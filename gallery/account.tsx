/*
 * Shows the account fields with their error texts visible. One form state reaches the member
 * fields and the password fields through the shared `fieldProps`, and it is validated without
 * waiting for a submit. The optional fields live in a separate state, because they report partial
 * changes instead of using the form. The birthday fields get constant texts and empty handlers, so
 * they keep their values.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { BirthdayField } from '@/components/account/BirthdayField';
import { useForm } from '@/hooks/useForm';
import { useOnChange } from '@/hooks/useOnChange';
import {
  type AccountFormValues,
  accountFieldError,
  newMemberFieldNames,
  passwordFieldNames,
} from '@/screens/signIn/accountForm';
import { NewPasswordFields } from '@/screens/signIn/NewPasswordFields';
import { QELUserInfoInputFields } from '@/screens/signIn/QELUserInfoInputFields';
import { emptySignUpExtras, OptionalSignUpFields } from '@/screens/signIn/signUp/OptionalSignUpFields';
import { Example } from './Example';

/**
 * The phone number stops after six digits, and the confirmation differs from the password by its
 * final `!`. Correcting these values would take away the errors that the page is there to show.
 */
const start: AccountFormValues = {
  firstName: 'Robin',
  lastName: '',
  phone: '(555) 010',
  password: 'Passw0rd',
  confirmation: 'Passw0rd!',
};

/** The parts of the account forms, filled in with mistakes. */
export const AccountPage = () => {
  const { fieldProps, validate } = useForm([...newMemberFieldNames, ...passwordFieldNames], start, accountFieldError);
  // shows the errors
  useOnChange([], () => void validate());
  // A change carries just the altered fields, so it is merged over the latest state and not over
  // the one from this render. Two changes in quick succession therefore both survive.
  const [extras, setExtras] = useState(emptySignUpExtras);
  return (
    <>
      <Example name="QELUserInfoInputFields">
        <QELUserInfoInputFields fieldProps={fieldProps} email="robin@example.com" />
      </Example>
      <Example name="NewPasswordFields">
        <NewPasswordFields fieldProps={fieldProps} />
      </Example>
      <Example name="OptionalSignUpFields">
        <OptionalSignUpFields
          extras={extras}
          onChange={(changes) => setExtras((latest) => ({ ...latest, ...changes }))}
          screenName="Gallery"
        />
      </Example>
      <Example name="BirthdayField">
        <View style={{ gap: 16 }}>
          <BirthdayField birthday="March 05" onChange={() => {}} />
          <BirthdayField birthday="Mar 05" onChange={() => {}} isReadOnly />
        </View>
      </Example>
    </>
  );
};
