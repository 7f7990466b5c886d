/*
 * Tests that the reported name of a press depends on the brand and not on the displayed text.
 */
import { setBrand } from '@/config/brand';
import { pomelin } from '@/i18n/pomelin';
import { clickName } from './clickNames';

test('each brand reports a press by a fixed name, even if the text changes', () => {
  const { checkout } = pomelin.cart;
  pomelin.cart.checkout = 'pay now';
  const sent = (['pomelin', 'doviks'] as const).map((brand) => {
    setBrand(brand);
    return [clickName('cart.checkout'), clickName('signUp.signUpTitle'), clickName('savedAddressPage.edit')];
  });
  // The texts are a shared object, so the original goes back before the check, which may throw.
  pomelin.cart.checkout = checkout;
  expect(sent).toEqual([
    ['checkout', 'create an account', 'Edit'],
    ['CHECKOUT', 'CREATE AN ACCOUNT', 'Edit'],
  ]);
});
