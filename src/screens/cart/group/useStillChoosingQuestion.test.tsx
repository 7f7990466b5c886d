/*
 * Checks that the question before checkout follows the members' status at the service and not an
 * older copy in the store. A second client plays another member, whose actions reach the store
 * only when the cart is read again. The test goes through both directions: a member the store does
 * not know of yet, and one it still takes for choosing.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { locationAllAPI } from '@/services/location';
import { createGroupOrderCartThunk } from '@/store/cart/groupOperations';
import { getCartData } from '@/store/cart/operations';
import { setConfirmedSetup } from '@/store/cart/selection';
import { startTestApp } from '@/testing/testApp';
import { createTestClient } from '../../../../gateway/testClient';
import { useStillChoosingQuestion } from './useStillChoosingQuestion';

const Stack = createNativeStackNavigator();
const QUESTION = 'Are you sure you want to check out?';
/**
 * Shared by all presses in the test, so the expected number of calls adds up from 0 to 1 to 2.
 */
const checkOut = jest.fn();

/**
 * Plays the host. It is shown as a screen of a navigator because the hook asks whether its screen
 * is in focus.
 */
const Cart = () => {
  const { checkOut: press, question } = useStillChoosingQuestion(true, checkOut);
  return (
    <>
      <Text onPress={press}>Checkout</Text>
      {question}
    </>
  );
};

test('the host is asked about members who are choosing now, not when the cart was last read', async () => {
  const { store, gateway, show } = startTestApp();
  const { dispatch, getState } = store;
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  dispatch(setConfirmedSetup({ store: central }));
  await dispatch(createGroupOrderCartThunk({ suggestedTime: '', orderName: 'Lunch', orderLimit: 0, hostName: 'Ada' }));
  const { groupOrderId } = getState().cartReducer.groupOrder;
  await show(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Cart" component={Cart} />
      </Stack.Navigator>
    </NavigationContainer>,
  );

  // Ben joins past the store, so only the reading done by the press on Checkout can reveal him.
  const ben = createTestClient(gateway, 'another-device', 'doviks');
  const { data: joined } = await ben.call('PUT', 'cart/group/join', { groupOrderId, name: 'Ben' });
  await fireEvent.press(screen.getByText('Checkout'));
  await screen.findByText(QUESTION);
  expect(checkOut).not.toHaveBeenCalled();
  await fireEvent.press(screen.getByText('Yes, Checkout'));
  await waitFor(() => expect(checkOut).toHaveBeenCalledTimes(1));
  // Having confirmed once does not count for the next time: Ben is still choosing, so the question
  // comes again.
  await fireEvent.press(screen.getByText('Checkout'));
  await screen.findByText(QUESTION);

  // Puts Ben into the store as still choosing, before he finishes at the service. If the last
  // press relied on the store alone, it would ask again and `checkOut` would stay at one call.
  await dispatch(getCartData());
  // The answer was given to Ben's client, so `isMine` marks his entry and not the host's.
  const { id } = joined.participants.find(({ isMine }) => isMine) ?? {};
  const status = { status: 'COMPLETED', moveItems: false, locationId: central?.vxltId };
  await ben.call('PUT', `cart/group/${groupOrderId}/member/${id}`, status);
  await fireEvent.press(screen.getByText('No, Go Back'));
  await fireEvent.press(screen.getByText('Checkout'));
  await waitFor(() => expect(checkOut).toHaveBeenCalledTimes(2));
});
