/*
 * Checks which screen comes first for combinations of stored state and flags. `cart` fills in an
 * empty user, store and group, so a row names only what matters to it. Rows that meet several
 * conditions fix the priority: unfinished details win over a group, and a needed update wins over
 * maintenance.
 */
import { chooseStartScreen, type StartScreenInput } from './chooseStartScreen';

const chosen = { store: { vxltId: '20001' } };
const member = { token: 'token', userDetails: { user_id: 7 } };
const unfinished = { userDetails: { audience_token: 'details' } };
const group = { groupOrderId: 'group' };

const cart = (state: Partial<StartScreenInput['cart']>): StartScreenInput['cart'] => ({
  user: {},
  store: {},
  groupOrder: {},
  ...state,
});

test.each<[string, string, StartScreenInput]>([
  ['QELWelcome', 'somebody new', { cart: cart({}) }],
  ['QELMenu', 'a guest with a store', { cart: cart({ store: { pickup: chosen } }) }],
  ['QELMenu', 'a member with a delivery store', { cart: cart({ user: member, store: { delivery: chosen } }) }],
  ['QELStoreSearch', 'a member without a store', { cart: cart({ user: member }) }],
  ['QELConfirmPersonal', 'an account without details', { cart: cart({ user: unfinished, groupOrder: group }) }],
  ['QELCart', 'the host of a group', { cart: cart({ groupOrder: { ...group, isHost: true } }) }],
  ['QELMaintenance', 'anybody in maintenance', { cart: cart({ user: member }), inMaintenance: true }],
  ['QELUpdateApp', 'an old version', { cart: cart({}), mustUpdate: true, inMaintenance: true }],
])('%s is the first screen for %s', (route, _, state) => {
  expect(chooseStartScreen(state).route).toBe(route);
});

// Stands outside the table because the table compares only `route`. Without the tab in `params`,
// this case would look the same as a guest with a store.
test('a guest in a group starts on the menu tab', () => {
  expect(chooseStartScreen({ cart: cart({ groupOrder: group }) })).toMatchObject({
    route: 'QELMenu',
    params: { screen: 'menu' },
  });
});
