/*
 * Runs the rewards screen in a tab navigator, with a member signed in to an app from
 * startMemberApp. One test navigates from outside while a sheet is open, and the other changes the
 * points after the page has been scrolled. Both wait for loaded content before they act, because
 * the data arrives asynchronously.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { rewardsInfo } from '@/services/rewards';
import { getRewardsDetails } from '@/store/rewards/operations';
import { startMemberApp } from '@/testing/startMember';
import type { TabParams } from '@/types/routes';
import { QELLoyalty } from './QELLoyalty';

const Tab = createBottomTabNavigator();

test('a pressed message about a deal closes the sheet that would hide the deals', async () => {
  const { signIn, show } = await startMemberApp();
  await signIn();
  // Lets the test navigate from outside the component tree, with the screen already mounted.
  const navigation = createNavigationContainerRef<{ rewards: TabParams | undefined }>();
  await show(
    <NavigationContainer ref={navigation}>
      <Tab.Navigator screenOptions={{ headerShown: false }}>
        <Tab.Screen name="rewards" component={QELLoyalty} />
      </Tab.Navigator>
    </NavigationContainer>,
  );
  await fireEvent.press(await screen.findByRole('button', { name: /^free side/i }));
  // Makes sure the sheet is really open. Otherwise the check below that it is gone could pass
  // without a sheet ever having been shown.
  await screen.findByTestId('native-modal');
  await act(() => navigation.navigate('rewards', { todeals: 'deals' }));
  await waitFor(() => expect(screen.queryByTestId('native-modal')).toBeNull());
  expect(screen.getByRole('tab', { name: /deals available$/ })).toBeSelected();
});

test('the header shows the current points after scrolling', async () => {
  const { dispatch, signIn, show } = await startMemberApp();
  await signIn();
  await show(
    <NavigationContainer>
      <Tab.Navigator screenOptions={{ headerShown: false }}>
        <Tab.Screen name="rewards" component={QELLoyalty} />
      </Tab.Navigator>
    </NavigationContainer>,
  );
  await screen.findByRole('tab', { name: /, \d deals available$/ });
  const page = screen.getByTestId('loyaltyRewardsPage/main-container');
  // The old value is awaited first, so that the new one at the end proves a change and not just
  // the first load.
  await fireEvent.scroll(page, { nativeEvent: { contentOffset: { y: 300 } } });
  await screen.findByText('1,250 PTS');
  // on another phone
  await rewardsInfo.getReceiptPoints('1000000001', '', true);
  // The store keeps 1,250 until the details are fetched again, so the test dispatches the fetch
  // itself. Awaiting it inside act lets the resulting renders finish before the search for 1,275.
  await act(async () => void (await dispatch(getRewardsDetails())));
  await screen.findByText('1,275 PTS');
});
