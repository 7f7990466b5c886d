/*
 * Renders the modal for one address per state and counts the notes about the fee. The state is
 * found only within the address line, so its parsing is tested as well.
 */
import { screen } from '@testing-library/react-native';
import { startTestApp } from '@/testing/testApp';
import { DeliveryAddressModal } from './DeliveryAddressModal';

test.each([
  ['CA', 1],
  ['MN', 1],
  ['NE', 0],
])('a guest in %s reads %i notes about a delivery fee', async (state, notes) => {
  const { show } = startTestApp();
  const address = { line: `12 Main Street, Larkfield, ${state} 68001`, building: '', saved: null };
  await show(
    <DeliveryAddressModal
      address={address}
      titles={['delivery.deliverHereButtonTitle', 'delivery.addNewAddressButtonTitle']}
      onConfirm={async () => ''}
      onSearchAgain={() => {}}
      onClose={() => {}}
    />,
  );
  screen.getByText(address.line);
  // `queryAllByText` returns an empty list for NE, where `getByText` would throw.
  expect(screen.queryAllByText(/delivery fee will be added/)).toHaveLength(notes);
});
