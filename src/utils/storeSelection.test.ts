/*
 * Turns cart data into a selection, then reads the restaurant id and time zone back from that same
 * object, so the conversion and its readers are checked against each other.
 */
import { storeData } from '@/testing/samples/stores';
import { fetchTimeZone, formattedStoreValue, vxltId } from './storeSelection';

const store = { ...storeData, vxltId: 'lab-1' };

test('restores a scheduled delivery with its address and time', () => {
  const deliveryAddress = { address: '12 Main Street', city: 'Larkfield', postalCode: '68001', building: '4B' };
  const selection = formattedStoreValue(
    { deliverymode: 'dispatch', deliveryAddress, timemode: 'schedule', desiredTime: '20250108 12:15' },
    store,
  );
  expect(selection).toMatchObject({
    handoff: { handoff: 2, modifiedHandoff: 2 },
    pickup: null,
    delivery: { store, deliveryAddress: '12 Main Street, Larkfield, 68001', additionalAddress: '4B' },
    schedule: { date: '2025-01-08T12:15', orderType: 2 },
  });
  expect(vxltId({ store: selection })).toBe('lab-1');
  // The group order's id wins even though the selected restaurant has one.
  expect(vxltId({ store: selection, groupOrder: { locationId: 'lab-2' } })).toBe('lab-2');
  expect(fetchTimeZone(selection)).toMatchObject({ timeZone: 'America/New_York' });
});

test('a pickup for now has neither; without a restaurant there is no id', () => {
  // Without an address or `desiredTime`: `asap` gives an empty date before any time is parsed.
  const selection = formattedStoreValue({ deliverymode: 'curbside', timemode: 'asap' }, store);
  expect(selection).toMatchObject({
    handoff: { handoff: 1 },
    pickup: { store },
    delivery: null,
    schedule: { date: '' },
  });
  // An empty selection counts as pickup without a restaurant, hence the empty results.
  expect([vxltId({ store: {} }), fetchTimeZone({})]).toEqual(['', {}]);
});
