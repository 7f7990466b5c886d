/*
 * Checks what the analytics and attribution functions pass on, by reading the entries that the
 * platform's recorder collects. The attribution test depends on its order: it goes from a missing
 * app id to a declined permission and then to a granted one, and only after that do purchases
 * appear.
 */
import { settings } from '@/config/settings';
import { clearRecordedEntries, recordedEntries } from '@/platform/recorder';
import * as tracking from '@/platform/tracking';
import { analyticsAllergenUser, analyticsLimitandTimeClick, analyticsSignInSuccessFailure } from './analytics';
import { checkoutStartKochavaTrackEvent, purchaseKochavaTrackEvent } from './attribution';
import { KochavaInitialize } from './startAttribution';

// The recorder is shared by the tests, so entries of one would otherwise show up in the next.
beforeEach(clearRecordedEntries);

const sent = () => recordedEntries().map(({ name, data }) => [name, data]);

test('analytics events have the field names that the reports use', () => {
  analyticsSignInSuccessFailure('email', 'failure', 'Sign In');
  // A successful sign-in records a second entry, the user property; a failed one does not. Four
  // calls therefore give five entries.
  analyticsSignInSuccessFailure('apple', 'success', 'Sign In');
  analyticsAllergenUser(['Milk', 'Soy'], []);
  analyticsLimitandTimeClick('set_order_limit', false);
  expect(sent()).toEqual([
    ['login', { login_method: 'email', login_step: 'failure', screen_name: 'Sign In' }],
    ['login', { login_method: 'apple', login_step: 'success', screen_name: 'Sign In' }],
    ['set_user_property', { loyalty_status: 'enabled' }],
    ['allergens_changed', { allergens_enabled: 'Milk,Soy', allergens_disabled: '' }],
    ['set_order_limit', { limit_toggle: 'disabled', screen_name: 'GroupOrderInfo' }],
  ]);
});

const cart: Parameters<typeof purchaseKochavaTrackEvent>[1] = {
  Cart: { deliverymode: 'pickup', discount: '0.00', appliedrewards: [], taxesAndFees: 1.35, tip: 0, deliveryFee: 0 },
  products: [],
  store: {},
  productClickFetchCategoryName: [],
};

test('a user who declines tracking is not tracked, and a purchase event never contains a gift card’s number', async () => {
  // The refusal holds for one call only. The first start returns before asking, so the second
  // start uses it up, and the third gets the real function's answer.
  const ask = jest.spyOn(tracking, 'askTrackingPermission').mockResolvedValueOnce(false);
  // a build without the service does not ask for permission
  await KochavaInitialize();
  expect(ask).not.toHaveBeenCalled();

  // The setting is read at each start, so replacing it here takes effect on the next call.
  jest.replaceProperty(settings, 'KochavaIos', 'app-id');
  await KochavaInitialize();
  checkoutStartKochavaTrackEvent('My Cart', [], 0);
  expect(sent()).toEqual([]);

  await KochavaInitialize();
  const card = {
    billingmethod: 'storedvalue',
    billingfields: [{ name: 'number', value: '6000100010001001' }],
  } as const;
  purchaseKochavaTrackEvent('Checkout', cart, 'order', [{ billingmethod: 'creditcard' }, card]);
  purchaseKochavaTrackEvent('Checkout', cart, 'order', [{ billingmethod: 'creditcard' }]);
  // The skipped entry was recorded by the start, before the two purchases.
  const [, first, second] = sent();
  expect(first).toEqual([
    'Purchase',
    expect.objectContaining({ paymentMethod: 'creditcard,storedvalue', giftCard: 'Yes' }),
  ]);
  // Searching the whole entry for the first digits finds the number in any field, even if it were
  // cut short.
  expect(JSON.stringify(first)).not.toContain('6000');
  // Without a gift card the field is absent, not "No".
  expect(second?.[1]).not.toHaveProperty('giftCard');
});
