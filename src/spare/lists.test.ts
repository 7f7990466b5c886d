import { checkHasNullOrUndefined, findCommonElements } from './lists';

test('finds common elements regardless of case and keeps their order and spelling', () => {
  expect(findCommonElements(['Soy', 'Milk', 'NUTS'], ['nuts', 'soy'])).toEqual(['Soy', 'NUTS']);
  expect(findCommonElements(undefined, ['soy'])).toBeUndefined();
});

test('0 counts as a value, an empty text does not', () => {
  expect([checkHasNullOrUndefined(), checkHasNullOrUndefined('', undefined, null)]).toEqual([true, true]);
  expect(checkHasNullOrUndefined('', 0)).toBe(false);
});
