/*
 * Runs findQuestion against a test app whose clock, restaurants and service answers each case
 * controls. A case selects a restaurant, may then alter it on the service side, and compares the
 * question with a partial object. The table covers the ways to a confirmation, another time or
 * another restaurant; the separate test covers a search that fails.
 */
import { locationAllAPI } from '@/services/location';
import { type OrderSetupChange, setConfirmedSetup } from '@/store/cart/selection';
import { startTestApp } from '@/testing/testApp';
import { findQuestion } from './orderQuestion';

/** Ten minutes to midnight. */
const NIGHT = '2025-01-09T05:50:00Z';
/**
 * With `saved` null, findAlternative passes only the line of text to the delivery search.
 */
const address = { line: '12 Alder Street, Larkfield, NE 68001', building: '', saved: null };

// The columns are the case, the restaurant's name, the changes to the order setup, the options of
// the test app and the expected part of the question. Since toMatchObject ignores extra
// properties, a row with only `kind: 'confirm'` does not prove that no change is proposed.
test.each<[string, string, OrderSetupChange, object, object]>([
  ['an open restaurant', 'Larkfield Central', {}, {}, { kind: 'confirm' }],
  [
    'one that opens in 45 minutes',
    'Larkfield North',
    {},
    { now: '2025-01-08T16:15:00Z' },
    {
      change: { time: '2025-01-08T11:15' },
      explanation: expect.stringContaining('open in 45 min. Do you want to order pickup'),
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
    { kind: 'instead', reason: 'storeClosedForPickup', change: { store: { locationName: 'Larkfield North' } } },
  ],
  [
    'a delivery, when another restaurant delivers',
    'Larkfield Central',
    { handoff: 2, address },
    { set: { onlineAvailable: false } },
    { kind: 'confirm', change: { store: { locationName: 'Larkfield Mill' }, handoff: 2 } },
  ],
  [
    'a delivery for later: the wanted time goes along',
    'Larkfield Central',
    { handoff: 2, address, time: '2025-01-08T18:00' },
    { set: { temporarilyClosed: true } },
    { change: { store: { locationName: 'Larkfield Mill' }, time: '2025-01-08T18:00' }, explanation: '' },
  ],
  [
    'a delivery for a time that nobody can keep: the nearest',
    'Larkfield Central',
    { handoff: 2, address, time: '2025-01-08T23:00' },
    { set: { temporarilyClosed: true } },
    {
      change: { store: { locationName: 'Larkfield Mill' }, time: '2025-01-08T21:45' },
      explanation: expect.any(String),
    },
  ],
  [
    'a delivery at midnight: the next there is',
    'Larkfield Mill',
    { handoff: 2, address },
    { now: NIGHT },
    {
      change: { store: { locationName: 'Larkfield Central' }, handoff: 2, time: '2025-01-09T00:15' },
      explanation: expect.stringContaining('delivery at the next available time'),
    },
  ],
  [
    'a pickup at midnight, where the restaurant is closed for a while: the next to open',
    'Larkfield Mill',
    {},
    { now: NIGHT, set: { temporarilyClosed: true } },
    { kind: 'instead', change: { store: { locationName: 'Larkfield Central' }, time: '2025-01-09T00:15' } },
  ],
  [
    'a pickup after the closing',
    'Larkfield North',
    {},
    { now: NIGHT },
    {
      change: { time: '2025-01-09T11:15' },
      explanation: expect.stringContaining('pick up at the next available time'),
    },
  ],
  [
    'a time that has passed',
    'Larkfield Central',
    { time: '2025-01-08T11:00' },
    {},
    { change: { time: '' }, explanation: '' },
  ],
])(
  'the question before an order, for %s',
  async (_, name, change, { now, set }: { now?: string; set?: object }, question) => {
    const { store, control } = startTestApp({ now });
    const chosen = (await locationAllAPI.getAllStoreLocation())?.data?.find(
      ({ locationName }) => locationName === name,
    );
    if (!chosen) throw new Error(`${name} is needed`);
    // The restaurant comes last in the object, so a row cannot replace it through its own changes.
    store.dispatch(setConfirmedSetup({ ...change, store: chosen }));
    // This must follow the selection: the cart then still holds the restaurant as it was before,
    // and findQuestion can learn of the closing only by its own refresh.
    if (set) control.store({ locationId: chosen.vxltId, set });
    // The 15 is the lead in minutes after an opening. At 16:15 UTC it is 10:15 at the restaurant;
    // it opens at 11:00, 45 minutes later, so the proposed time is 11:15.
    expect(await store.dispatch(findQuestion(15))).toMatchObject(question);
  },
);

test('a failed search is not reported as "no restaurants"', async () => {
  const { store, control } = startTestApp();
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  store.dispatch(setConfirmedSetup({ store: central }));
  // The closing is what makes findQuestion search at all. An open restaurant would give a plain
  // confirmation, and the failing answer below would go unnoticed.
  control.store({ locationId: central?.vxltId ?? '', set: { temporarilyClosed: true } });
  control.answer({ method: 'GET', path: 'location/nearby', status: 500 });
  expect(await store.dispatch(findQuestion(15))).toMatchObject({ kind: 'failed', message: expect.any(String) });
});
