/*
 * Plays a guest on the product page, inside a navigator and against the test app's services. Each
 * test starts with open, which moves the cart to a restaurant, shows the product above the menu
 * and waits for the main button. From there the tests press and choose by the labels a guest would
 * see or hear, and compare the page with the cart in the store. Special answers are registered
 * with control.answer before the step that sends the request. The navigation ref and the recorder
 * are shared by all tests.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { clearRecordedEntries, recordedEntries } from '@/platform/recorder';
import { locationAllAPI } from '@/services/location';
import { addDishToCart, deleteProductFromCartThunk } from '@/store/cart/operations';
import { moveCartToRestaurant } from '@/store/cart/setUpOrder';
import { startTestApp } from '@/testing/testApp';
import { deliverOverdue, runWith } from '@/testing/trouble';
import type { ProductDetail } from '@/types/product';
import { doviksMenu } from '../../../gateway/menu/doviks';
import { createProductDetail } from '../../../gateway/menu/productDetail';
import { choices, type Dish, type Group } from '../../../gateway/menu/seed';
import { QELProductDetails } from './QELProductDetails';

const Stack = createNativeStackNavigator();
/**
 * Serves as the menu and as the cart, since the tests only need to see that the guest has arrived
 * somewhere else.
 */
const Menu = () => <Text>The menu</Text>;
const navigation = createNavigationContainerRef<Record<string, object | undefined>>();

/** A guest who has opened a product from the menu of the first restaurant. */
const open = async (brand: 'pomelin' | 'doviks', productId: string, answered?: ProductDetail) => {
  const app = startTestApp({ brand });
  // Must be registered before the page is shown, because the page asks for its detail on opening.
  if (answered) app.control.answer({ method: 'GET', path: productId, body: { code: '200', data: answered } });
  const [store] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  if (!store) throw new Error('A restaurant is needed');
  // Without a location in the cart the page shows NoProduct, and the wait for the button below
  // would fail.
  await app.store.dispatch(moveCartToRestaurant(store));
  // The menu lies below the product so that going back leads somewhere.
  const routes = [{ name: 'menu' }, { name: 'QELProductDetails', params: { productId } }];
  await app.show(
    <NavigationContainer ref={navigation} initialState={{ routes }}>
      <Stack.Navigator>
        <Stack.Screen name="menu" component={Menu} />
        <Stack.Screen name="cart" component={Menu} />
        <Stack.Screen name="QELProductDetails" component={QELProductDetails} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // A pack of tacos starts with "next taco" in place of "add to cart". An enabled button means
  // that the product can be used.
  await waitFor(() => expect(button(/^(add to cart|next taco)/i)).toBeEnabled());
  // A function, because the cart must be read at the time of each check and not once on opening.
  return { ...app, cart: () => app.store.getState().cartReducer.Cart };
};

/**
 * The error names the missing dish, and it spares the callers a check for undefined.
 */
const dishOf = (wanted: number) => {
  const dish = doviksMenu.categories.flatMap(({ dishes }) => dishes).find(({ number }) => number === wanted);
  if (!dish) throw new Error(`pro-${wanted} is needed`);
  return dish;
};

/**
 * Fails if no button or more than one matches, so the patterns are anchored at the start where
 * possible.
 */
const button = (name: RegExp) => screen.getByRole('button', { name });
const press = (name: RegExp) => fireEvent.press(button(name));
/**
 * The label from spokenChoice begins with the name and goes on with price and calories, so the
 * patterns fix only the beginning.
 */
const choose = (name: RegExp) => fireEvent.press(screen.getByLabelText(name));

// The last value is used twice: in the label of the button and as the subtotal of the cart. The
// test fails if the page and the cart add up differently.
test.each<['pomelin' | 'doviks', string, RegExp[], number]>([
  ['pomelin', 'pro-111', [/^Berry blend/], 7.99],
  ['doviks', 'pro-211', [/^Charred steak/, /^Avocado/], 13.24],
])(
  '%s: asks for required choices, and the cart charges the displayed price',
  async (brand, productId, choices, price) => {
    const { cart } = await open(brand, productId);
    // Pressed before anything is chosen. The page must answer with an alert and a disabled button
    // until the last required choice is made.
    await press(/^add to cart/i);
    expect(screen.getByRole('alert')).toHaveTextContent('Please choose an option');
    expect(button(/^add to cart/i)).toBeDisabled();
    for (const choice of choices) await choose(choice);
    expect(screen.queryByRole('alert')).toBeNull();
    await press(new RegExp(`^add to cart, \\$${price}`, 'i'));
    await waitFor(() => expect(screen.getByText('The menu')).toBeTruthy());
    expect(cart()).toMatchObject({ subTotal: price, products: [{ productId, quantity: 1 }] });
  },
);

// Both required choices lie one level below an option that is already selected by default, where a
// guest could easily miss them.
test('pomelin: a required choice below a size, or below a default in a folded section, can be seen and made', async () => {
  const lid: Group = { name: 'Lid', mandatory: true, choices: choices('topping', [['Flat lid', 0.25, 0]]) };
  const milk: Group = { name: 'Milk', mandatory: true, choices: choices('topping', [['Oat milk', 0.5, 40]]) };
  // Builds a group that is satisfied from the start, because its only choice is the default. The
  // groups passed in appear below that choice and are still open.
  const withDefault = (name: string, opens: Group[]): Group => ({
    name,
    mandatory: true,
    choices: [{ name: `Usual ${name}`, isDefault: true, opens }],
  });
  const groups: Group[] = [
    { ...withDefault('size', [lid]), role: 'sizes' },
    withDefault('cup', []),
    withDefault('coffee', [milk]),
  ];
  // Takes the number of an existing product, so the usual route opens this made-up dish.
  const dish: Dish = { number: 111, name: 'Flat White', kind: 'bowl', price: 4, calories: 90, groups };
  await open('pomelin', 'pro-111', createProductDetail(dish));
  await choose(/^Flat lid/);
  await choose(/^Oat milk/);
  // the section stays open
  expect(screen.getByLabelText(/^Oat milk/)).toBeChecked();
  // 4 for the dish, 0.25 for the lid and 0.5 for the milk make 4.75.
  expect(button(/^add to cart, \$4.75/i)).toBeEnabled();
});

test('a guest who leaves while a dish is being added stays where they are, and another restaurant changes no choice', async () => {
  const { store, control, cart } = await open('doviks', 'pro-211');
  await choose(/^Charred steak/);
  const [, other] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  if (!other) throw new Error('A second restaurant is needed');
  // The product is loaded again for the new restaurant while its page is open. The steak must
  // survive this, and the button must become usable again.
  await act(() => store.dispatch(moveCartToRestaurant(other)));
  await waitFor(() => expect(button(/^add to cart, \$11.99/i)).toBeEnabled());
  expect(screen.getByLabelText(/^Charred steak/)).toBeChecked();

  // The delay leaves time to go to the cart before the answer arrives.
  control.answer({ method: 'POST', path: '/product', delayMs: 50 });
  await press(/^add to cart/i);
  await act(() => navigation.navigate('cart'));
  await waitFor(() => expect(cart().products).toHaveLength(1));
  // Going to the cart puts it on top of the product. Afterwards the product must be gone from the
  // middle, with the guest still on the cart.
  await waitFor(() => expect(navigation.getRootState()?.routes.map(({ name }) => name)).toEqual(['menu', 'cart']));
});

test('a guest who has left the page of a dish reads which dish was not added', async () => {
  const { store, control, cart } = await open('doviks', 'pro-221');
  /** Opens another dish before the services answer. */
  const addAndOpen = async (productId: string, held: Omit<Parameters<typeof control.answer>[0], 'method'>) => {
    // Holds the answer back until the guest is on the next dish. Without this the message could
    // appear on the page that sent the request, and the test would prove nothing.
    const opened = Promise.withResolvers<void>();
    control.answer({ method: 'POST', until: opened.promise, ...held });
    await press(/^add to cart/i);
    await press(/^back$/);
    await act(() => navigation.navigate('QELProductDetails', { productId }));
    opened.resolve();
  };
  // The guest is on pro-222 when the failure of pro-221 arrives, so the message has to begin with
  // the name of the dish it concerns.
  await addAndOpen('pro-222', { path: '/product', status: 500 });
  await screen.findByText('Corn Chips: Something went wrong. Please try to add to cart again later.');
  expect(cart().products).toEqual([]);

  // another dish comes late, so this one is not added
  await runWith({ request: 0, is: 'overdue' }, () => store.dispatch(addDishToCart({ productId: 'pro-231' })));
  await deliverOverdue();
  await waitFor(() => expect(button(/^add to cart/i)).toBeEnabled());
  // Now pro-222 is the dish being added, and the held request is the one that fetches the cart.
  await addAndOpen('pro-221', { path: '/getorcreate' });
  await screen.findByText('Red Pot Dip: Your cart has been updated. Please try again.');
  // The lengths are compared too, so a second line in the cart would fail here.
  expect(cart().products).toMatchObject([{ productId: 'pro-231' }]);
});

test('names what another restaurant has sold out, and shows the only choice of a group', async () => {
  const detail = createProductDetail(dishOf(211));
  const { store, control } = await open('doviks', 'pro-211', detail);
  await choose(/^Charred steak/);
  // Relies on the protein being the first group of the bowl.
  const [protein] = Object.values(detail.itemModifierGroups);
  const pork = Object.values(detail.itemModifiers).find(({ name }) => name === 'Ember pork');
  const [, other] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  if (!protein || !pork || !other) throw new Error('A protein and a second restaurant are needed');
  // Leaves pork as the only protein. The steak chosen above no longer exists in the next answer,
  // and the page has to name it.
  protein.itmMod = [{ id: pork.id, seq: '0' }];
  control.answer({ method: 'GET', path: 'pro-211', body: { code: '200', data: detail } });
  await act(() => store.dispatch(moveCartToRestaurant(other)));
  await waitFor(() => expect(screen.getByText('Unable to find Charred steak of Smoke Road Bowl')).toBeTruthy());
  // Being the only option does not select it; the guest still has to see it and choose it.
  await choose(/^Ember pork/);
  expect(screen.getByLabelText(/^Ember pork/)).toBeChecked();

  // the bowl is no longer sold by now
  control.answer({
    method: 'POST',
    path: '/product',
    status: 404,
    body: { code: '400.20', message: 'Not available.' },
  });
  // The refusal makes the page load the product again, and this second answer is what turns it
  // into an unavailable one.
  control.answer({ method: 'GET', path: 'pro-211', body: { code: '404', message: 'Not on the menu.' } });
  await press(/^add to cart/i);
  await waitFor(() => expect(screen.getByText('This item is unavailable.')).toBeTruthy());
  expect(button(/^explore menu/i)).toBeEnabled();
});

test('a failed press says why, and choices are never lost without a question', async () => {
  // Entries of earlier tests would otherwise be included in the count of views below.
  clearRecordedEntries();
  const { cart, control } = await open('doviks', 'pro-297');
  await choose(/^Honey/);
  control.answer({ method: 'POST', path: '/product', status: 500 });
  await press(/^add to cart/i);
  await waitFor(() => expect(screen.getByText(/Please try to add to cart again later/)).toBeTruthy());
  // The prepared failure was used up by the first press. This time the answer comes from the
  // service itself, which refuses the honey.
  await press(/^add to cart/i);
  await waitFor(() => expect(screen.getByText('Unable to find Honey of Missing Choice')).toBeTruthy());
  expect(cart().products).toEqual([]);
  // Loading the product again after a refusal must not count as another view.
  expect(recordedEntries('analytics').filter(({ name }) => name === 'view_item')).toHaveLength(1);
  // Going back with unsaved choices asks first. "No" must keep the page and the honey, and only
  // "Yes" may leave.
  await press(/^back$/);
  await press(/^No, Cancel/);
  expect(screen.getByLabelText(/^Honey/)).toBeChecked();
  await press(/^back$/);
  await press(/^Yes, Go Back/);
  await waitFor(() => expect(screen.getByText('The menu')).toBeTruthy());
});

test('a failed change to a cart line is reported, and another size is never lost without a question', async () => {
  const { store, cart, control } = await open('pomelin', 'pro-101');
  await press(/^add to cart/i);
  await waitFor(() => expect(cart().products).toHaveLength(1));
  const [product] = cart().products;
  // Opens the line for editing: with editProduct the page changes the existing line instead of
  // adding a new one.
  await act(() => navigation.navigate('QELProductDetails', { productId: 'pro-101', editProduct: true, product }));
  await waitFor(() => expect(button(/^update cart/i)).toBeEnabled());
  await choose(/^Large/);
  control.answer({ method: 'PUT', path: '/product', status: 500 });
  await press(/^update cart/i);
  await waitFor(() => expect(screen.getByText(/Please try to update your item again later/)).toBeTruthy());
  await press(/^back$/);
  await press(/^No, Cancel/i);
  expect(screen.getByLabelText(/^Large/)).toBeChecked();

  // a change that is being sent is not lost, so the guest can leave
  const left = Promise.withResolvers<void>();
  // The request stays open while the guest leaves, and is answered only when the menu is visible.
  // The new size must still reach the cart.
  control.answer({ method: 'PUT', path: '/product', until: left.promise });
  await press(/^update cart/i);
  await press(/^back$/);
  await waitFor(() => expect(screen.getByText('The menu')).toBeTruthy());
  left.resolve();
  // Searches the whole text of the selections, so the test does not depend on how they are nested.
  await waitFor(() => expect(JSON.stringify(cart().products[0]?.selections)).toMatch(/"Large"/));

  // a line that is gone, as after a group order, has nothing to lose
  const [changed] = cart().products;
  if (!changed) throw new Error('A line is needed');
  await act(() =>
    navigation.navigate('QELProductDetails', { productId: 'pro-101', editProduct: true, product: changed }),
  );
  await waitFor(() => expect(button(/^update cart/i)).toBeEnabled());
  await choose(/^Small/);
  // The small size is not saved at this point. With the line deleted there is nothing to save it
  // to, so going back must not ask.
  await act(() => store.dispatch(deleteProductFromCartThunk(changed.id)));
  await press(/^back$/);
  await waitFor(() => expect(screen.getByText('The menu')).toBeTruthy());
});

test('new choices of a line are neither lost nor refused if the cart moves to another restaurant meanwhile', async () => {
  const { store, cart } = await open('pomelin', 'pro-101');
  await press(/^add to cart/i);
  await waitFor(() => expect(cart().products).toHaveLength(1));
  const [product] = cart().products;
  await act(() => navigation.navigate('QELProductDetails', { productId: 'pro-101', editProduct: true, product }));
  await waitFor(() => expect(button(/^update cart/i)).toBeEnabled());
  await choose(/^Large/);
  const [, other] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  if (!other) throw new Error('A second restaurant is needed');
  // The large size is chosen but not saved when the cart moves.
  await act(() => store.dispatch(moveCartToRestaurant(other)));
  await waitFor(() => expect(button(/^update cart/i)).toBeEnabled());
  // The question itself is the proof that the page still regards the size as unsaved. After "No"
  // the update must go through at the new restaurant.
  await press(/^back$/);
  await press(/^No, Cancel/i);
  await press(/^update cart/i);
  await waitFor(() => expect(JSON.stringify(cart().products[0]?.selections)).toMatch(/"Large"/));
});

test.each(['pomelin', 'doviks'] as const)(
  '%s: tacos are made one by one, missing choices are shown at their taco, and another restaurant keeps them',
  async (brand) => {
    // Taken from the doviks menu for both brands, and given to open as an answer, since the other
    // brand does not sell it.
    const trio = dishOf(202);
    const { store, control } = await open(brand, 'pro-202', createProductDetail(trio));
    // Waits, because the page changes to another taco some time after the press.
    const isAt = (taco: number) =>
      waitFor(() => expect(screen.getByRole('tab', { name: `Taco ${taco}` })).toBeSelected());
    await choose(/^Charred steak/);
    await press(/^next taco/i);
    // The second taco copies the steak of the first, while the third is started from scratch.
    await press(/^duplicate taco #1/i);
    await isAt(2);
    await press(/^next taco/i);
    await press(/^build from scratch/i);
    await isAt(3);
    expect(button(/^add to cart, \$13.50/i)).toBeEnabled();

    // the smoothie brand's restaurants have no tacos
    if (brand === 'pomelin') return;

    await fireEvent.press(screen.getByRole('tab', { name: 'Taco 1' }));
    await isAt(1);
    // Adding the second protein opens a required choice in taco 1. The guest then moves on to taco
    // 3, so the missing choice is out of sight when the button is pressed, and the page must lead
    // back to it.
    await press(/^add second protein/i);
    await fireEvent.press(screen.getByRole('tab', { name: 'Taco 3' }));
    await isAt(3);
    await press(/^add to cart/i);
    await isAt(1);
    expect(screen.getByRole('alert')).toHaveTextContent('Please choose an option');
    await press(/^remove second protein/i);

    const [, other] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
    if (!other) throw new Error('A second restaurant is needed');
    // The first load for the new restaurant fails. The choices of all tacos have to outlast both
    // the error page and the second try.
    control.answer({ method: 'GET', path: '/product/', status: 500 });
    await act(() => store.dispatch(moveCartToRestaurant(other)));
    await press(/try again/i);
    await waitFor(() => expect(screen.getByLabelText(/^Charred steak/)).toBeChecked());
    await fireEvent.press(screen.getByRole('tab', { name: 'Taco 3' }));
    expect(button(/^add to cart, \$13.50/i)).toBeEnabled();

    // choices that were sold out meanwhile are loaded again
    const detail = createProductDetail(trio);
    const steak = Object.values(detail.itemModifiers).find(({ name }) => name === 'Charred steak');
    if (!steak) throw new Error('A choice is needed');
    // Changed in a new detail, so the one the page was opened with stays as it was.
    steak.isAvailable = false;
    control.answer({ method: 'GET', path: 'pro-202', body: { code: '200', data: detail } });
    // The service names the choice by id only. The guest must read its name and that of the
    // product.
    const message = `This choice is not available. ItemModifier: ${steak.id}`;
    control.answer({ method: 'POST', path: '/product', body: { code: '400.14', errors: [{ message }] } });
    await press(/^add to cart/i);
    await waitFor(() => expect(screen.getByText('Unable to find Charred steak of Ember Trio')).toBeTruthy());
    // Without the steak the price falls from 13.50 to 9.50. The button is enabled again, but the
    // next press finds the gap and returns to taco 1.
    await waitFor(() => expect(button(/^add to cart, \$9.50/i)).toBeEnabled());
    await press(/^add to cart/i);
    await isAt(1);
    expect(screen.getByText('Please choose an option')).toBeTruthy();
  },
);
