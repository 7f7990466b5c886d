/*
 * Checks that a favourite added on one page survives a move to another page while the service
 * still answers reads with old data. The list is shown, a dish is added through the store, and a
 * newly mounted page must then show it.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { locationAllAPI } from '@/services/location';
import { addDishToCart } from '@/store/cart/operations';
import { setConfirmedSetup } from '@/store/cart/selection';
import { addCartFavouriteListItem } from '@/store/cartFavourites/operations';
import { startMemberApp } from '@/testing/startMember';
import { readFromOldCopy, settled } from '@/testing/testApp';
import { useFavouriteDishList } from './useMenuLists';

const Names = () => <Text>{useFavouriteDishList().favourites.map(({ name }) => name)}</Text>;
const Stack = createNativeStackNavigator();
/**
 * A real navigator surrounds the list, because its loading depends on the screen being in front.
 */
const page = (
  <NavigationContainer>
    <Stack.Navigator>
      <Stack.Screen name="Favourites" component={Names} />
    </Stack.Navigator>
  </NavigationContainer>
);

test('a new favourite is on the next page too, even if reads still come from an old copy', async () => {
  const { dispatch, signIn, cart, show } = await startMemberApp();
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  dispatch(setConfirmedSetup({ store: central }));
  await signIn();
  await dispatch(addDishToCart({ productId: 'pro-221' }));
  const [product] = cart().products;
  if (!product) throw new Error('No dish');
  // Set before the first page loads, so reads of the favourites do not yet know the dish added
  // below.
  readFromOldCopy('favorite/product');
  const before = await show(page);
  await act(settled);
  await act(() => dispatch(addCartFavouriteListItem({ locationId: '20001', product, name: 'My chips' })));
  // Unmounting drops the hook's own memory of having loaded, while the store keeps the list. The
  // second page therefore loads afresh, and must not replace the new favourite with the old copy.
  await before.unmount();
  await show(page);
  await act(settled);
  expect(screen.getByText(/My chips/)).toBeTruthy();
});
