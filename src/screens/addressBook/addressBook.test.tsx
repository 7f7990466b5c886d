/*
 * Runs the address and vehicle pages in a real navigation stack, with an app from `startMemberApp`
 * whose `control` decides how requests are answered. Each test signs in, sets up its answers,
 * shows a list page and then works through buttons and fields as a member would. The checks look
 * mainly at what the list shows once the form is gone, after successful, failed, lost and delayed
 * requests.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { addNewAddressThunk } from '@/store/user/addresses';
import { startMemberApp } from '@/testing/startMember';
import { readFromOldCopy, settled } from '@/testing/testApp';
import { QELAddAddressModal } from './QELAddAddressModal';
import { QELAddress } from './QELAddress';
import { QELAddVehicle } from './QELAddVehicle';
import { QELVehicleDetails } from './QELVehicleDetails';

const Stack = createNativeStackNavigator();
/**
 * Everything an address needs here besides its `locationName`, which each use adds.
 */
const place = { address1: '7 Quarry Road', city: 'Stonebrook', state: 'NE', postalCode: '68020', default: false };
/**
 * All four pages are registered, so that a list can really open its form and come back. `first` is
 * the route to start on.
 */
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
/**
 * Waits first, since a button may not be there yet, or may be disabled while a request runs.
 * `getByRole` fails when several buttons match, so the pattern has to fit exactly one.
 */
const press = async (name: RegExp) => {
  await waitFor(() => expect(screen.getByRole('button', { name })).toBeEnabled());
  await fireEvent.press(screen.getByRole('button', { name }));
};

test('an edited entry does not affect the next new one, and a full list accepts no more', async () => {
  const { signIn, dispatch, show, control, user } = await startMemberApp();
  await signIn();
  // Fills the list to seven, which leaves room for one more. Starting from two entries this adds
  // Cabin 2 to Cabin 6, so Cabin 6 exists for the steps below.
  for (let number = user().savedAddress.length; number < 7; number += 1)
    await dispatch(addNewAddressThunk({ ...place, locationName: `Cabin ${number}` }));
  // the known list stays if it cannot be read again
  control.answer({ method: 'GET', path: 'user/address', status: 500, times: 1 });
  await show(pages('QELAddress'));
  await waitFor(() => expect(screen.getByText(/something went wrong/i)).toBeTruthy());
  const building = () => screen.getByLabelText(/^apt/i);

  // Cancelling after a change brings up the question, and "no" drops the change. The new form
  // opened next must not show 'Floor 2'.
  await press(/^edit, cabin 6/i);
  await fireEvent.changeText(building(), 'Floor 2');
  await press(/^cancel/i);
  await press(/^no$/i);
  await press(/^add new address/i);
  expect(building().props.value).toBe('');
  await press(/^save$/i);
  expect(screen.getByText('Please enter an address to continue.')).toBeTruthy();
  // Nothing was typed into this form, so going back asks no question.
  await press(/^back$/i);

  // Added through the store, not the form: the open list has to follow and swap its add button for
  // the note.
  await act(() => dispatch(addNewAddressThunk({ ...place, locationName: 'Last' })));
  await waitFor(() => expect(screen.getByText(/^maximum number/i)).toBeTruthy());
  expect(screen.queryByRole('button', { name: /^add new address/i })).toBeNull();
});

/**
 * Has to start on the vehicle list. It ends with the press on save and does not wait for the
 * result, so the caller checks that.
 */
const addCar = async (color: string) => {
  await press(/^add new vehicle/i);
  for (const [label, text] of Object.entries({ Make: 'Brisk', Model: 'Comet', Color: color }))
    await fireEvent.changeText(screen.getByLabelText(label), text);
  await press(/^save$/i);
};

test('a saved, changed or removed car shows in the list at once, even if reads still come from an old copy', async () => {
  const { signIn, show } = await startMemberApp();
  await signIn();
  // Reads do not show the changes made below, so the list has to get them from the saves and the
  // removal themselves.
  readFromOldCopy('user/vehicle');
  await show(pages('QELVehicleDetails'));
  // The add button shows that the list page is back. Pending work is then allowed to finish, so
  // that a late read of the old copy would show up in the names returned.
  const names = async () => {
    await waitFor(() => expect(screen.getByRole('button', { name: /^add new vehicle/i })).toBeTruthy());
    await act(settled);
    return screen.getAllByRole('button', { name: /^edit/i }).map(({ props }) => props.accessibilityLabel);
  };
  // The lists expected below hold just this car besides the new one, so the member starts with a
  // single car.
  const [old] = await names();
  await addCar('Red');
  expect(await names()).toEqual(['Edit, Comet, Brisk, Red', old]);
  await press(/^edit, comet/i);
  await fireEvent.changeText(screen.getByLabelText('Color'), 'Blue');
  await press(/^save$/i);
  // A changed car keeps its place at the top.
  expect(await names()).toEqual(['Edit, Comet, Brisk, Blue', old]);
  await press(new RegExp(old));
  await press(/^remove this vehicle/i);
  await press(/^yes/i);
  expect(await names()).toEqual(['Edit, Comet, Brisk, Blue']);
});

test('a car whose answer was lost shows in the list as soon as the member goes back', async () => {
  const { signIn, show, control } = await startMemberApp();
  await signIn();
  await show(pages('QELVehicleDetails'));
  // The car is saved although its answer never arrives, so the form reports an error while the
  // service already has the entry.
  control.answer({ method: 'POST', path: 'user/vehicle', drop: true });
  control.answer({ method: 'GET', path: 'user/vehicle', status: 500 });
  await addCar('Red');
  await screen.findByText(/something went wrong/i);
  // After the error the form still counts as changed, so going back asks, and "no" leaves without
  // saving again.
  await press(/^back$/i);
  await press(/^no$/i);
  await screen.findByText(/Comet, Brisk, Red/);
});

test('going back while changes are being saved does not ask about them; the result is shown on the next page', async () => {
  const { signIn, show, control } = await startMemberApp();
  await signIn();
  await show(pages('QELAddress'));
  // Holds back the answer to the save until the list is showing again, so that the outcome arrives
  // after the form has been left. Without a `status` the save succeeds.
  const leaveWhileSaving = async (suite: string, status?: number) => {
    const answered = Promise.withResolvers<void>();
    control.answer({ method: 'PUT', path: 'user/address', until: answered.promise, status });
    await press(/^edit, home/i);
    await fireEvent.changeText(screen.getByLabelText(/^apt/i), suite);
    await press(/^save$/i);
    // the form closes after the save, so a later change would be lost
    await fireEvent.press(screen.getByRole('radio', { name: /^hand it to me/i }));
    expect(screen.getByRole('radio', { name: /^hand it to me/i })).not.toBeChecked();
    // No "no" is pressed after this: a question here would keep the list from appearing and fail
    // the next line.
    await press(/^back$/i);
    await waitFor(() => expect(screen.getByRole('button', { name: /^edit, home/i })).toBeTruthy());
    answered.resolve();
  };
  await leaveWhileSaving('Floor 2');
  await screen.findByText(/Floor 2/);
  await leaveWhileSaving('Floor 3', 500);
  await screen.findByText(/something went wrong/i);
  // The refused 'Floor 3' must not replace the value saved before.
  expect(screen.getByText(/Floor 2/)).toBeTruthy();
});
