import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { navigate, rootNavigation } from '@/hooks/rootNavigation';
import { confirmMemberGroupOrderThunk, joinGroupOrderThunk } from '@/store/cart/groupOperations';
import { startTestApp } from '@/testing/testApp';
import { createTestClient } from '../../../gateway/testClient';
import { QELGroupOrderConfirmation } from './QELGroupOrderConfirmation';
import { QELMember } from './QELMember';

const Stack = createNativeStackNavigator();

/** A group order of someone else, and a new app. */
const invite = async () => {
  const app = startTestApp();
  const host = createTestClient(app.gateway, 'another-device', 'doviks');
  const plan = { locationId: '20001', suggestedTime: '', orderName: 'Lunch', orderLimit: 0, hostName: 'Ada' };
  const { data } = await host.call('POST', 'cart/group', plan);
  return { ...app, groupOrderId: data.groupOrderId, group: () => app.store.getState().cartReducer.groupOrder };
};

test('a guest who joins is not asked whether to leave that same group order', async () => {
  const { show, group, groupOrderId } = await invite();
  // without `rootNavigation` the page stays in front after joining
  await show(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="QELMember" component={QELMember} initialParams={{ groupOrderId }} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await fireEvent.changeText(await screen.findByLabelText('Your Name'), 'Ben');
  await fireEvent.press(screen.getByRole('button', { name: 'Join Group Order' }));
  await waitFor(() => expect(group().userName).toBe('Ben'));
  expect(screen.queryByText(/will cancel your current order/)).toBeNull();
});

test('a member who is done can go home while the group order is slow to answer', async () => {
  const { show, store, control, group, groupOrderId } = await invite();
  await store.dispatch(joinGroupOrderThunk({ groupOrderId, name: 'Ben' }));
  await store.dispatch(confirmMemberGroupOrderThunk('COMPLETED'));
  await show(
    <NavigationContainer ref={rootNavigation}>
      <Stack.Navigator>
        <Stack.Screen name="QELMenu">{() => <Text>The tabs</Text>}</Stack.Screen>
        <Stack.Screen name="QELGroupOrderConfirmation" component={QELGroupOrderConfirmation} />
        <Stack.Screen name="QELCart">{() => <Text>The cart</Text>}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(async () => navigate('QELGroupOrderConfirmation'));
  let answer = () => {};
  const until = new Promise<void>((resolve) => {
    answer = resolve;
  });
  control.answer({ method: 'PUT', path: '/member/', until });
  await fireEvent.press(screen.getByRole('button', { name: 'Update My Group Order' }));
  await fireEvent.press(screen.getByRole('button', { name: /close|back/i }));
  expect(rootNavigation.getCurrentRoute()?.name).toBe('QELMenu');
  answer();
  // the update was made: they choose again, and stay where they went
  await waitFor(() => expect(group().memberStatus).toBe('INPROGRESS'));
  await act(async () => {});
  expect([rootNavigation.getCurrentRoute()?.name, group().groupName]).toEqual(['QELMenu', 'Lunch']);
});
