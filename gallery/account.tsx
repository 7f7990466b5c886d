import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { type AccountForm, accountError, nameFields, passwordFields } from '@/components/account/accountForm';
import { BirthdayField } from '@/components/account/BirthdayField';
import { MemberExtras, noExtras } from '@/components/account/MemberExtras';
import { NewPassword } from '@/components/account/NewPassword';
import { QELUserInfoInputFields } from '@/components/account/QELUserInfoInputFields';
import { useForm } from '@/hooks/useForm';
import { Piece } from './Piece';

const start: AccountForm = {
  firstName: 'Robin',
  lastName: '',
  phone: '(555) 010',
  password: 'Passw0rd',
  confirmation: 'Passw0rd!',
};

/** What the forms of an account are put together from, with what is wrong in it. */
export const AccountPage = () => {
  const { fieldProps, isReady } = useForm([...nameFields, ...passwordFields], start, accountError);
  // biome-ignore lint/correctness/useExhaustiveDependencies: judged once
  useEffect(() => void isReady(), []);
  const [extras, setExtras] = useState(noExtras);
  return (
    <>
      <Piece name="QELUserInfoInputFields">
        <QELUserInfoInputFields fieldProps={fieldProps} email="robin@example.com" />
      </Piece>
      <Piece name="NewPassword">
        <NewPassword fieldProps={fieldProps} testID="letsgetstarted" />
      </Piece>
      <Piece name="MemberExtras">
        <MemberExtras
          extras={extras}
          change={(changes) => setExtras((latest) => ({ ...latest, ...changes }))}
          screenName="Gallery"
        />
      </Piece>
      <Piece name="BirthdayField">
        <View style={{ gap: 16 }}>
          <BirthdayField birthday="March 05" onChange={() => {}} />
          <BirthdayField birthday="Mar 05" onChange={() => {}} isReadOnly />
        </View>
      </Piece>
    </>
  );
};
