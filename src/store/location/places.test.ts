/*
 * Checks what a search field offers for a text, and how places become positions and positions
 * become addresses. Both tests keep an empty result apart from a failed request, since the guest
 * is told different things.
 */
import { startTestApp } from '@/testing/testApp';
import { findAddressesAt, locatePlace } from './places';
import { findStoreAndPlaceSuggestions } from './suggestions';

const ALDER = '12 Alder Street, Larkfield, NE 68001, USA';

test('a search field offers places, or says that there are none or that the search failed', async () => {
  const { control } = startTestApp();
  // Reduces an answer to one value: 'failed', the message that nothing was found, or the
  // suggestions as id and name. An empty list therefore also means that there was no message.
  const offered = async (...question: Parameters<typeof findStoreAndPlaceSuggestions>) => {
    const { suggestions, notFound, isFailed } = await findStoreAndPlaceSuggestions(...question);
    return isFailed ? 'failed' : notFound || suggestions.map(({ id, name }) => `${id} ${name}`);
  };
  expect(await offered('Port Amsel, ca', 'PickUp')).toEqual(['1 Port Amsel, 5 Harbour Walk, Port Amsel, CA 95001']);
  expect(await offered('12 alder street, larkfield', 'PickUp')).toEqual([`1 ${ALDER}`]);
  expect(await offered('Atlantis', 'PickUp')).toBe('No locations found.');
  control.answer({ method: 'GET', path: '/geo/place/autocomplete', status: 500 });
  expect(await offered('Atlantis', 'PickUp')).toBe('failed');
  // The count is taken before the loop, so the check after it proves that these texts cause no
  // request.
  const requestCount = control.requests().length;
  for (const text of ['ab', 'a,b', '****', '    ']) expect(await offered(text, 'PickUp')).toEqual([]);
  expect(control.requests()).toHaveLength(requestCount);
  // For pickup a failed restaurant search fails the whole answer.
  control.answer({ method: 'GET', path: 'location/search', status: 500 });
  expect(await offered('Larkfield', 'PickUp')).toBe('failed');

  expect(await offered('alder', 'Delivery')).toEqual([`1 ${ALDER}`]);
  expect(await offered('Atlantis', 'Delivery')).toBe('No entries found');
  expect(await offered('error', 'Delivery')).toBe('failed');
  expect(await offered('', 'Delivery')).toEqual([]);
});

test('finds the position of a place, and the addresses at a position', async () => {
  startTestApp();
  const found = await locatePlace({ name: '', placeId: 'place-1' });
  if (!found.ok) throw new Error(found.message);
  // With only a name, the first place found is located by its id, which leads to the same
  // position.
  expect(await locatePlace({ name: 'Alder Street' })).toEqual(found);
  expect(await locatePlace({ name: '', ...found.value })).toEqual(found);
  expect(await locatePlace({ name: 'Atlantis' })).toMatchObject({ ok: false, message: 'No entries found' });
  expect(await locatePlace({ name: '', placeId: 'place-9' })).toMatchObject({ ok: false });

  const { latitude, longitude } = found.value;
  // The id joins both coordinates without a separator: 41 and -99 would give '41-99'. `{}` stands
  // for a second address with any fields.
  expect(await findAddressesAt(found.value)).toMatchObject({
    value: [{ id: `${latitude}${longitude}`, name: ALDER, location: found.value }, {}],
  });
  // No address at a position is a success with an empty list; findFullAddress turns it into a
  // refusal.
  expect(await findAddressesAt({ latitude: 0, longitude: 0 })).toEqual({ ok: true, value: [] });
});
