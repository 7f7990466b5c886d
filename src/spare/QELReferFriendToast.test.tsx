/*
 * Toggles the toast's isShow from a small host page and checks when the message is on screen.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Button } from 'react-native';
import { startTestApp } from '@/testing/testApp';
import { QELReferFriendToast } from './QELReferFriendToast';

const Page = () => {
  const [isShow, setShow] = useState(true);
  return (
    <>
      <QELReferFriendToast isShow={isShow} />
      <Button title="switch" onPress={() => setShow(!isShow)} />
    </>
  );
};

test('shows the toast at first and each time it is turned on again', async () => {
  await startTestApp().show(<Page />);
  // queryByText gives null when the text is absent, so the same helper can check both cases.
  const message = () => screen.queryByText('Code successfully copied to clipboard!');
  expect(message()).toBeTruthy();
  await fireEvent.press(screen.getByRole('button', { name: 'close' }));
  // This press turns isShow off, which must not bring the closed toast back; the next one turns it
  // on.
  await fireEvent.press(screen.getByText('switch'));
  expect(message()).toBeNull();
  await fireEvent.press(screen.getByText('switch'));
  expect(message()).toBeTruthy();
});
