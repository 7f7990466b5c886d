/*
 * Runs payments through a whole gateway with a test client: rejected ones, the signature check of
 * a balance request, and a split payment that succeeds. Each test starts its own gateway at a
 * fixed time, so carts, balances and saved cards do not leak between tests. Within a test the
 * steps build on each other, since they share one cart and one clock.
 */
import { createHash, createHmac } from 'node:crypto';
import { createGateway } from '../gateway';
import { createTestClient, testCard } from '../testClient';

const atNoon = () => createGateway({ now: '2025-01-08T18:00:00.000Z' });

/**
 * The gateway finds the fields by `name`. `saveonfile` has an effect only for a signed-in member.
 */
const giftCard = (number: string, pin = '') => ({
  billingmethod: 'storedvalue',
  billingschemeid: '2',
  billingfields: [
    { name: 'number', value: number },
    { name: 'pin', value: pin },
  ],
  saveonfile: true,
});

/**
 * Amounts are in dollars and must together cover the cart's total.
 */
const split = (...accounts: [account: object, amount: number][]) => ({
  billingaccounts: accounts.map(([account, amount]) => ({ ...account, amount, tipportion: 0 })),
});

// The last column is the expected error number. For the total of 2.79, 1 + 1.78 is one cent short,
// while 3.79 - 1 matches exactly, so that case fails only if negative amounts are refused
// themselves.
test.each([
  ['a declined card', { ...testCard, cardnumber: '4000000000000002' }, 107],
  ['no way to pay', {}, 107],
  ['a gift card with too little', giftCard('6000100010001004'), 108],
  ['a gift card with a wrong PIN', giftCard('6000100010001001', '9999'), 107],
  ['amounts below the total', split([testCard, 1], [testCard, 1.78]), 106],
  ['a negative amount', split([testCard, 3.79], [testCard, -1]), 106],
  ['a member without a token', { ...testCard, usertype: 'user' }, 104],
])('rejects %s, and keeps the cart', async (_case, payment, num) => {
  const guest = createTestClient(atNoon());
  const { cartId, total } = await guest.fill('pro-121');
  expect(total).toBe(2.79);
  expect(await guest.pay(cartId, payment)).toMatchObject({ num });
  // `fill` without products reads the cart again; its line must have survived the rejection.
  expect((await guest.fill()).products).toHaveLength(1);
});

test('rejects payments of other guests, after the wanted time, and with a wrong signature', async () => {
  const gateway = atNoon();
  const guest = createTestClient(gateway);
  const { cartId } = await guest.fill('pro-121');
  // The second client uses another device, so the cart counts as not found for it.
  expect(await createTestClient(gateway, 'another').pay(cartId)).toMatchObject({ num: 102 });
  const wanted = { year: '2025', month: '01', day: '08', hour: '13', minute: '00', locationId: '10001' };
  await guest.call('PUT', `order/${cartId}/timewanted/schedule`, wanted);
  // The gateway starts an hour before the wanted 13:00, so this moves the clock just past it.
  gateway.control.clock({ advance: 61 });
  expect(await guest.pay(cartId)).toMatchObject({ num: 105 });

  await guest.call('PUT', `order/${cartId}/timewanted/asap`, { locationId: '10001' });
  const body = JSON.stringify({ cardnumber: '6000100010001001', pin: '0123' });
  const path = `/olo/v1.1/baskets/${cartId}/billingschemes/2/retrievebalance`;
  const date = 'Wed, 08 Jan 2025 18:00:00 GMT';
  const hash = createHash('sha256').update(body).digest('base64');
  // The order of these parts is fixed, and hash, path and date must equal those of the request
  // sent below.
  const signed = ['dev-client', 'POST', 'application/json', hash, path, date].join('\n');
  const signature = createHmac('sha256', 'dev-secret').update(signed).digest('base64');
  const fetchBalance = async (Authorization: string) => {
    const headers = { Date: date, Authorization, 'Content-Type': 'application/json' };
    return (await gateway.fetch(new Request(`http://gateway.test${path}`, { method: 'POST', headers, body }))).json();
  };
  expect(await fetchBalance(`OloSignature dev-client:${signature}`)).toMatchObject({ success: true, balance: 25 });
  // Body and date are unchanged, so only the signature can cause error 101.
  expect(await fetchBalance('OloSignature dev-client:wrong')).toMatchObject({ num: 101 });
});

test('takes a payment with a gift card and a credit card, and saves both for the member', async () => {
  const member = createTestClient(atNoon());
  await member.signIn('new@example.com');
  const { cartId, total } = await member.fill('pro-101', 'pro-101');
  expect(total).toBe(13.33);
  // 9.50 + 3.83 = 13.33, the exact total.
  const { id } = await member.pay(
    cartId,
    split([giftCard('6000100010001002'), 9.5], [{ ...testCard, saveonfile: true }, 3.83]),
  );
  expect((await member.call('GET', `order/${id}`)).data).toMatchObject({
    payments: [
      { description: 'Gift Card ending in 1002', amount: 9.5 },
      { description: 'Visa ending in 1111', amount: 3.83 },
    ],
  });
  // The 0.50 left shows that the 9.50 was really taken from the saved card.
  expect((await member.call('GET', 'user/wallet/giftcard')).data).toMatchObject([{ lastFour: '1002', balance: 0.5 }]);
  expect((await member.call('GET', 'user/wallet?paymentMethod=ext1')).data).toMatchObject([
    { last4: '1111', year: 2030 },
  ]);
});
