import { checkHasNullOrUndefined, findCommonElements } from './lists';

test('common elements are found whatever their case, and keep their own order and writing', () => {
  expect(findCommonElements(['Soy', 'Milk', 'NUTS'], ['nuts', 'soy'])).toEqual(['Soy', 'NUTS']);
  expect(findCommonElements(undefined, ['soy'])).toBeUndefined();
});

test('0 is a value, an empty text is none', () => {
  expect([checkHasNullOrUndefined(), checkHasNullOrUndefined('', undefined, null)]).toEqual([true, true]);
  expect(checkHasNullOrUndefined('', 0)).toBe(false);
});
