import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { addNewAddressThunk } from '@/store/user/addresses';
import { startMemberApp } from '@/testing/startMember';
import { QELAddAddressModal } from './QELAddAddressModal';
import { QELAddress } from './QELAddress';
import { QELAddVehicle } from './QELAddVehicle';
import { QELVehicleDetails } from './QELVehicleDetails';

const Stack = createNativeStackNavigator();
const place = { address1: '7 Quarry Road', city: 'Stonebrook', state: 'NE', postalCode: '68020', default: false };
const pages = (first: string) => (
  <NavigationContainer>
    <Stack.Navigator initialRouteName={first} screenOptions={{ headerShown: false }}>
      <Stack.Screen name="QELAddress" component={QELAddress} />
      <Stack.Screen name="QELAddAddressModal" component={QELAddAddressModal} />
      <Stack.Screen name="QELVehicleDetails" component={QELVehicleDetails} />
      <Stack.Screen name="QELAddVehicle" component={QELAddVehicle} />
    </Stack.Navigator>
  </NavigationContainer>
);
const press = async (name: RegExp) => {
  await waitFor(() => expect(screen.getByRole('button', { name })).toBeEnabled());
  await fireEvent.press(screen.getByRole('button', { name }));
};

test('an edited entry does not affect the next new one, and a full list accepts no more', async () => {
  const { signIn, dispatch, show, control, user } = await startMemberApp();
  await signIn();
  for (let number = user().savedAddress.length; number < 7; number += 1)
    await dispatch(addNewAddressThunk({ ...place, locationName: `Cabin ${number}` }));
  // the known list stays if it cannot be read again
  control.answer({ method: 'GET', path: 'user/address', status: 500, times: 1 });
  await show(pages('QELAddress'));
  await waitFor(() => expect(screen.getByText(/something went wrong/i)).toBeTruthy());
  const building = () => screen.getByLabelText(/^apt/i);

  await press(/^edit, cabin 6/i);
  await fireEvent.changeText(building(), 'Floor 2');
  await press(/^cancel/i);
  await press(/^no$/i);
  await press(/^add new address/i);
  expect(building().props.value).toBe('');
  await press(/^save$/i);
  expect(screen.getByText('Please enter an address to continue.')).toBeTruthy();
  await press(/^back$/i);

  await act(() => dispatch(addNewAddressThunk({ ...place, locationName: 'Last' })));
  await waitFor(() => expect(screen.getByText(/^maximum number/i)).toBeTruthy());
  expect(screen.queryByRole('button', { name: /^add new address/i })).toBeNull();
});

test('after a car was saved or removed, nothing seems to have failed if only the list cannot be read again', async () => {
  const { signIn, show, control } = await startMemberApp();
  await signIn();
  await show(pages('QELVehicleDetails'));
  const fail = () => control.answer({ method: 'GET', path: 'user/vehicle', status: 500 });
  const waitForFailure = () => waitFor(() => expect(control.requests().at(-1)).toMatchObject({ status: 500 }));

  await press(/^add new vehicle/i);
  for (const [label, text] of [
    ['Make', 'Brisk'],
    ['Model', 'Comet'],
    ['Color', 'Red'],
  ] as const)
    await fireEvent.changeText(screen.getByLabelText(label), text);
  fail();
  await press(/^save$/i);
  await waitForFailure();
  await screen.findByText(/Comet, Brisk, Red/);
  expect(screen.queryByText(/something went wrong/i)).toBeNull();

  for (const car of [/^edit, comet/i, /^edit/i]) {
    await press(car);
    fail();
    await press(/^remove this vehicle/i);
    await press(/^yes/i);
    await waitForFailure();
  }
  await screen.findByText(/^no vehicle/i);
  expect(screen.queryByText(/something went wrong/i)).toBeNull();
});

test('going back while changes are being saved does not ask about them; the result is shown on the next page', async () => {
  const { signIn, show, control } = await startMemberApp();
  await signIn();
  await show(pages('QELAddress'));
  const leaveWhileSaving = async (suite: string, status?: number) => {
    const answered = Promise.withResolvers<void>();
    control.answer({ method: 'PUT', path: 'user/address', until: answered.promise, status });
    await press(/^edit, home/i);
    await fireEvent.changeText(screen.getByLabelText(/^apt/i), suite);
    await press(/^save$/i);
    // the form closes after the save, so a later change would be lost
    await fireEvent.press(screen.getByRole('radio', { name: /^hand it to me/i }));
    expect(screen.getByRole('radio', { name: /^hand it to me/i })).not.toBeChecked();
    await press(/^back$/i);
    await waitFor(() => expect(screen.getByRole('button', { name: /^edit, home/i })).toBeTruthy());
    answered.resolve();
  };
  await leaveWhileSaving('Floor 2');
  await screen.findByText(/Floor 2/);
  await leaveWhileSaving('Floor 3', 500);
  await screen.findByText(/something went wrong/i);
  expect(screen.getByText(/Floor 2/)).toBeTruthy();
});
