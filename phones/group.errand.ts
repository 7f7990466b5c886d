/*
 * Plays a group order that changes on a second device while the first one is about to cancel it,
 * once for each entry of `phones`. The phone and the test client share one gateway and sign in to
 * the same account, which is how the client gets hold of the phone's group order.
 */
import { test } from 'node:test';
import { createGateway } from '../gateway/gateway.ts';
import { createTestClient } from '../gateway/testClient.ts';
import { signIn } from './commonSteps.ts';
import { NOON, openPhone, phones } from './phone.ts';

for (const { system, brand } of phones)
  test(`${system} ${brand}: a host invites others, and reads that the group order was paid on their other phone when they cancel it`, async (t) => {
    // Any non-empty `FULL` turns this on, even `FULL=0`.
    const gateway = createGateway({ now: NOON, hasFullAnswers: Boolean(process.env.FULL) });
    const phone = await openPhone(t, { system, brand, gateway });
    const { press, fill, waitForText } = phone;
    await press(/^sign in$/i);
    await signIn(phone, 'member@example.com');
    await press(/^home\b/i);
    await press(/order together/i);
    await press(/^next$/i);
    await fill({ 'Group Name': 'Marketing' });
    await press(/^next$/i);
    await press(/^next$/i);
    await press(/^confirm/i);
    await press(/^(close|back)$/i);
    await waitForText(/welcome to your group order/i);
    // The phone now waits at the question. The order must be paid before the answer below, or the
    // cancellation would not meet a closed group order.
    await press(/^cancel group order/i);

    const otherPhone = createTestClient(gateway, 'device-2', brand);
    await otherPhone.signIn();
    const { cartId, groupOrderId, participants } = (await otherPhone.call('POST', 'cart/getorcreate', {})).data;
    const [locationId, productId] = brand === 'pomelin' ? ['10001', 'pro-121'] : ['20001', 'pro-222'];
    const dishes = { locationId, productId, quantity: 8, itemModifiers: [] };
    await otherPhone.call('POST', `cart/group/${groupOrderId}/product/${participants[0]?.id}`, dishes);
    await otherPhone.pay(cartId);
    await press(/^yes, cancel/i);
    await waitForText(/group order is closed/i);
    await press(/^leave group order/i);
    await waitForText(/order together/i);
  });
