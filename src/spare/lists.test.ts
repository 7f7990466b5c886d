/*
 * Checks the list helpers with mixed case, a missing list, empty values and a range with no
 * further numbers.
 */
import { checkHasNullOrUndefined, findCommonElements, generateStrWithSeparator } from './lists';

test('finds common elements regardless of case and keeps their order and spelling', () => {
  expect(findCommonElements(['Soy', 'Milk', 'NUTS'], ['nuts', 'soy'])).toEqual(['Soy', 'NUTS']);
  expect(findCommonElements(undefined, ['soy'])).toBeUndefined();
});

test('0 counts as a value, an empty text does not', () => {
  expect([checkHasNullOrUndefined(), checkHasNullOrUndefined('', undefined, null)]).toEqual([true, true]);
  expect(checkHasNullOrUndefined('', 0)).toBe(false);
});

test('writes the numbers after the first up to the last', () => {
  // For 4 and 4 the length is raised from 0 to 1, so the last number is still written.
  expect([generateStrWithSeparator(1, 4, ','), generateStrWithSeparator(4, 4, ',')]).toEqual(['2,3,4', '4']);
});
