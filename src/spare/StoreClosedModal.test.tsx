/*
 * Checks which title the closed-restaurant sheet shows for a given code and message.
 */
import { screen } from '@testing-library/react-native';
import { startTestApp } from '@/testing/testApp';
import { StoreClosedModal } from './StoreClosedModal';

// The service's message wins only with code 400.26 and only if it is not empty. The last row
// passes a restaurant's state in place of a code.
test.each([
  ['400.26', '', 'THIS LOCATION IS PERMANENTLY CLOSED'],
  ['400.26', 'We have moved.', 'We have moved.'],
  ['400.28', 'We have moved.', 'THIS LOCATION IS TEMPORARILY CLOSED'],
  ['TEMPORARILY CLOSED', '', 'THIS LOCATION IS TEMPORARILY CLOSED'],
])('code "%s" with the message "%s" shows "%s"', async (code, message, title) => {
  const { show } = startTestApp();
  await show(<StoreClosedModal validateCartErrorCode={code} message={message} onFindLocationClick={() => {}} />);
  expect(screen.getByRole('header', { name: title })).toBeTruthy();
});
