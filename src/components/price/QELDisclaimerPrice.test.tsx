/*
 * Renders the fee note against a real store, with generated restaurants, for combinations of brand
 * and handoff. Pickup always gets a restaurant in the region and delivery one outside it, so the
 * handoff alone decides which of them counts. Each case then renders again with an explicit
 * restaurant, which must win over the selection.
 */
import { screen } from '@testing-library/react-native';
import { onStoreChange } from '@/store/cart/slice';
import { startTestApp } from '@/testing/testApp';
import { Clock } from '../../../gateway/clock.ts';
import { createStores } from '../../../gateway/stores/stores.ts';
import { QELDisclaimerPrice } from './QELDisclaimerPrice';

const PICKUP = 1;
const DELIVERY = 2;

test.each([
  ['pickup in the region', 'pomelin', PICKUP, true],
  ['delivery from elsewhere', 'pomelin', DELIVERY, false],
  ['the other brand', 'doviks', PICKUP, false],
] as const)('shows the service fee where there is one: %s', async (_, brand, handoff, isShown) => {
  const stores = createStores(brand, new Clock(), { timeZone: 'America/Chicago' });
  const chosen = (inRegion: boolean) => {
    // Comparing the two booleans lets one search serve both ways: `true` finds the first
    // restaurant in the state, `false` the first one outside it.
    const store = stores.find(({ state }) => (state === 'CA') === inRegion) ?? null;
    return { store, newlySelectedStore: store };
  };
  const { store, show } = startTestApp({ brand });
  const address = { deliveryAddress: '', newDeliveryAddress: '', additionalAddress: '', newAdditionalAddress: '' };
  store.dispatch(
    onStoreChange({
      handoff: { handoff, modifiedHandoff: handoff },
      pickup: chosen(true),
      delivery: { ...chosen(false), ...address, savedAddress: null, savedAddressNew: null },
    }),
  );
  const { rerender } = await show(<QELDisclaimerPrice />);
  expect(screen.queryByText(/service fee/) !== null).toBe(isShown);
  // a placed order uses its own restaurant, not the selected one
  const elsewhere = chosen(false).store ?? undefined;
  // This matters most in the first case, where the note was visible and has to disappear although
  // the selection is still the same.
  await rerender(<QELDisclaimerPrice store={elsewhere} />);
  expect(screen.queryByText(/service fee/)).toBeNull();
});
