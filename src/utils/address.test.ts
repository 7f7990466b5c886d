/*
 * Checks that an address survives the trip from its parts to one line and back, and that such a
 * line plus a building becomes a cart's delivery request. The cases centre on text that could be
 * repeated, cut off or split at the wrong comma.
 */
import {
  addressLine,
  formatDeliveryAddress,
  formatDeliveryAddressAsAddressObj,
  getFormattedStreetAddress,
  parseAddressLine,
} from './address';

const home = { address1: '12 Main Street', city: 'Larkfield', state: 'IN', postalCode: '46001' };

// Parsing works from the end, so "Suite 4" stays with the street: the last part gives state and
// postal code, the one before it the city. In "1 Larkfield Road" the city is still added, because
// only words after the street's first comma count as already present.
test.each([
  ['a street', home, '12 Main Street, Larkfield, IN 46001'],
  ['no state', { ...home, state: '' }, '12 Main Street, Larkfield, 46001'],
  [
    'the city in the name of the street',
    { ...home, address1: '1 Larkfield Road' },
    '1 Larkfield Road, Larkfield, IN 46001',
  ],
  ['a flat', { ...home, address1: '12 Main Street, Suite 4' }, '12 Main Street, Suite 4, Larkfield, IN 46001'],
])('an address line can be parsed again: %s', (_, address, line) => {
  expect(addressLine(address)).toBe(line);
  expect(parseAddressLine(line)).toEqual(address);
});

test('does not repeat what the street already contains', () => {
  const whole = '12 Main Street, Larkfield, IN 46001';
  expect(addressLine({ ...home, address1: whole })).toBe(whole);
  expect(addressLine({ ...home, address1: '12 Main Street, Larkfield' })).toBe(whole);
});

// Only a building with a space in it is cut off. "4" stays although the line ends with " 4".
test.each([
  ['12 Main St, Apt 4', 'Apt 4', '12 Main St'],
  ['12 Alder Street', '1', '12 Alder Street'],
  ['12 Main Street, Suite 4', '4', '12 Main Street, Suite 4'],
])('the street of "%s" without the building "%s"', (street, building, left) => {
  expect(getFormattedStreetAddress(street, building)).toBe(left);
});

test('a line without commas is only a street', () => {
  expect(parseAddressLine('12 Main Street')).toEqual({
    address1: '12 Main Street',
    city: '',
    state: '',
    postalCode: '',
  });
});

test('builds the delivery request from line and building, without empty values', () => {
  const address = formatDeliveryAddressAsAddressObj('12 Main Street, Larkfield, IN 46001', '4B', '');
  // `toEqual` ignores undefined fields but not empty strings, so an empty `specialInstructions` in
  // the request would fail here.
  expect(formatDeliveryAddress(address, '10001')).toEqual({
    building: '4B',
    address1: '12 Main Street',
    city: 'Larkfield',
    postalCode: '46001',
    locationId: '10001',
    isDefault: false,
  });
});
