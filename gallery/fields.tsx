/*
 * Shows one text input component in seven variations. The first four are controlled from this
 * page: each passes its state down and stores what `onChangeText` reports. The last three have
 * constant values and no change handler, so this page never gives them a new text. Masks are
 * handed to the field and are not applied here.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { QELTextInput } from '@/components/QELTextInput';
import { maskCardNumber, maskPhone } from '@/utils/masks';
import { Example } from './Example';

/** Text fields in all their states. */
export const FieldsPage = () => {
  const [phone, setPhone] = useState('(555) 010-0001');
  const [name, setName] = useState('');
  // Eight digits, half of what the error text asks for. That error is a constant and is not
  // computed from this state, so it remains even when the number is completed.
  const [card, setCard] = useState('4111 1111');
  const [password, setPassword] = useState('secret');
  // The item name shows the length counter: `Amber tide` takes 10 of its 36 characters.
  return (
    <Example name="QELTextInput">
      <View style={{ gap: 16 }}>
        <QELTextInput label="First Name" value={name} onChangeText={setName} autoCapitalize="words" />
        <QELTextInput
          label="Phone"
          value={phone}
          onChangeText={setPhone}
          mask={maskPhone}
          keyboardType="phone-pad"
          autoComplete="tel"
        />
        <QELTextInput
          label="Card Number"
          value={card}
          onChangeText={setCard}
          mask={maskCardNumber}
          keyboardType="number-pad"
          autoComplete="cc-number"
          error="Please enter a valid card number. It has sixteen digits, which stand on the front of the card."
        />
        <QELTextInput
          label="Password"
          value={password}
          onChangeText={setPassword}
          isPassword
          fieldBelowText="At least eight characters"
        />
        <QELTextInput label="Favorite Item Name" value="Amber tide" maxLength={36} showMaxLengthData />
        <QELTextInput
          label="Promo Code"
          value="SUMMER"
          rightButton={{ text: 'Apply', accessibilityLabel: 'Apply', onPress: () => {} }}
        />
        <QELTextInput label="Email" value="mari@example.com" disableInput />
      </View>
    </Example>
  );
};
