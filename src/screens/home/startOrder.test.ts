/*
 * Checks the question that comes before an order, with the names used in startOrder: a `choice`
 * that is proposed and `why`. Each case starts its own test app, confirms a restaurant, may then
 * change it behind the cart's back, and compares only the listed properties.
 */
import { locationAllAPI } from '@/services/location';
import { type Choice, confirmSelection } from '@/store/cart/selection';
import { startTestApp } from '@/testing/testApp';
import { findQuestion } from './startOrder';

/**
 * The rows with handoff 2 are deliveries and need this address; the pickup rows leave both out.
 */
const address = { line: '12 Alder Street, Larkfield, NE 68001', building: '', saved: null };

// A row gives the case, the restaurant's name, the guest's choice, the app's clock or the change
// to the restaurant, and the expected question.
test.each<[string, string, Choice, object, object]>([
  ['an open restaurant', 'Larkfield Central', {}, {}, { kind: 'confirm' }],
  [
    'one that opens in 45 minutes',
    'Larkfield North',
    {},
    { now: '2025-01-08T16:15:00Z' },
    {
      choice: { time: '2025-01-08T11:15' },
      why: expect.stringContaining('open in 45 min. Do you want to order pickup'),
    },
  ],
  [
    'an order for a time at which it is open',
    'Larkfield North',
    { time: '2025-01-08T18:00' },
    { now: '2025-01-08T16:15:00Z' },
    { kind: 'confirm' },
  ],
  [
    'one that is closed for a while',
    'Larkfield Central',
    {},
    { set: { temporarilyClosed: true } },
    { kind: 'instead', reason: 'storeClosedForPickup', choice: { store: { locationName: 'Larkfield North' } } },
  ],
  [
    'a delivery, when another restaurant delivers',
    'Larkfield Central',
    { handoff: 2, address },
    { set: { onlineAvailable: false } },
    { kind: 'confirm', choice: { store: { locationName: 'Larkfield Mill' }, handoff: 2 } },
  ],
  [
    'a delivery after the last closing',
    'Larkfield Mill',
    { handoff: 2, address },
    { now: '2025-01-09T05:50:00Z' },
    { kind: 'instead', reason: 'notDelivering', choice: undefined },
  ],
])('before an order, for %s', async (_, name, choice, { now, set }: { now?: string; set?: object }, question) => {
  const { store, control } = startTestApp({ now });
  const chosen = (await locationAllAPI.getAllStoreLocation())?.data?.find(({ locationName }) => locationName === name);
  // A missing restaurant stops the case by name here, not later as a puzzling mismatch.
  if (!chosen) throw new Error(`${name} is needed`);
  store.dispatch(confirmSelection({ ...choice, store: chosen }));
  // The cart already holds the unchanged restaurant, so the closing reaches the question only if
  // the restaurants are renewed first.
  if (set) control.store({ locationId: chosen.vxltId, set });
  expect(await store.dispatch(findQuestion())).toMatchObject(question);
});
