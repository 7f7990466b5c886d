import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { t } from '@/i18n/translate';
import { locationAllAPI } from '@/services/location';
import { setShowStoreDetailsModal } from '@/store/user/slice';
import { getSavedStoreListBasedOnUser } from '@/store/user/stores';
import { startMemberApp } from '@/testing/startMember';
import type { StoreLocation } from '@/types/store';
import type { Toast } from '../QELToastMessage';
import { QELSearchItem } from './QELSearchItem';
import { StoreChooser } from './StoreChooser';
import type { SignInRequiredProps } from './StoreSheet';

const SignIn = ({ onSignInPress }: SignInRequiredProps) => <Text onPress={onSignInPress}>Please sign in</Text>;

/** Larkfield Central is always open, and the favourite of whoever signs in; North opens at eleven. */
const startList = async ({ now = '2025-01-08T18:00:00.000Z', isStoreChange = false } = {}) => {
  const app = await startMemberApp({ now });
  const stores = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  const [central, north] = stores;
  if (!central || !north) throw new Error('Two restaurants are needed');
  const heard: string[] = [];
  const ends: (() => void)[] = [];
  const hear = (what: string) => (store: StoreLocation, times?: { earliest: string }) => {
    heard.push([what, store.locationName, times?.earliest].filter(Boolean).join(' '));
    return new Promise<void>((done) => ends.push(done));
  };
  await app.show(
    <StoreChooser
      isStoreChange={isStoreChange}
      onSelect={hear('select')}
      onOrderNow={hear('now')}
      onOrderAhead={hear('ahead')}
      handleToast={({ message }: Toast) => heard.push(message)}
      SignInRequired={SignIn}
    >
      <QELSearchItem listItem={central} />
      <QELSearchItem listItem={north} />
    </StoreChooser>,
  );
  const press = async (name: string | RegExp, place = 0) => {
    const found = screen.getAllByRole('button', { name })[place];
    if (!found) throw new Error(`${name} is not there`);
    await fireEvent.press(found);
  };
  return { ...app, heard, press, finish: () => act(async () => ends.splice(0).map((end) => end())) };
};

test('one press works at a time', async () => {
  const { heard, press, finish } = await startList({ isStoreChange: true });
  await press('ORDER NOW');
  await press('ORDER NOW', 1);
  await press('ORDER AHEAD');
  expect(heard).toEqual(['now Larkfield Central']);
  await finish();
  await press('ORDER AHEAD', 1);
  expect(heard).toEqual(['now Larkfield Central', 'ahead Larkfield North 2025-01-08T12:45']);
});

test('a closed restaurant can be ordered from for later, also out of its details', async () => {
  const { heard, press, finish } = await startList({ now: '2025-01-08T15:00:00.000Z' });
  await press('SELECT LOCATION');
  expect(heard).toEqual(['select Larkfield Central']);
  await finish();
  await press('SELECT LOCATION', 1);
  await press('ORDER FOR LATER');
  expect(heard.slice(1)).toEqual(['ahead Larkfield North 2025-01-08T11:15']);
});

test('the details of a restaurant name the ways in which an order can be had there', async () => {
  const { press } = await startList();
  const ways = () =>
    screen.getAllByTestId(/qelstoredetailsmodal\/(PickUp|Delivery)/).map(({ children }) => children[0]);
  await press(/^more info/);
  expect(ways()).toHaveLength(2);
  await press('back');
  await press(/^more info/, 1);
  expect(ways()).toHaveLength(1);
});

const SAVE = 'Add to favorite unselected';
const SAVED = 'Add to favorite selected';
const LIMIT = 'Sorry, you can only save 1 restaurant at a time.';

test('a member has one favourite, and hears how a change of it went', async () => {
  const { heard, press, control, dispatch, signIn } = await startList();
  const tells = (message: string) => waitFor(() => expect(heard.splice(0)).toEqual([message]));
  await act(signIn);
  await act(() => dispatch(getSavedStoreListBasedOnUser()));
  await press(SAVE);
  await tells(LIMIT);
  control.answer({ method: 'DELETE', path: 'user/location/favourite/20001', status: 500 });
  await press(SAVED);
  await tells(t('serviceErrorMessages.somethingWentWrong'));
  await press(SAVED);
  await tells('Removed from favorites!');
  await press(SAVE, 1);
  await tells('Location Saved!');
  expect(screen.getAllByRole('button', { name: SAVED })).toHaveLength(1);
});

test.each([
  ['takes nothing away', 0, []],
  ['meets the limit', 1, [LIMIT]],
])('a guest’s wish waits for the sign-in, from where the details open again, and %s', async (_, place, told) => {
  const { heard, press, dispatch, getState, signIn } = await startList();
  await press(/^more info/, place);
  await press(SAVE, 2);
  await fireEvent.press(screen.getByText('Please sign in'));
  expect(screen.queryByText('RESTAURANT INFO')).toBeNull();
  await act(signIn);
  await waitFor(() => expect(getState().locationReducer.savedLocation).toHaveLength(1));
  expect(heard).toEqual(told);
  await act(() => dispatch(setShowStoreDetailsModal(true)));
  expect(screen.getByText('RESTAURANT INFO')).toBeTruthy();
});
