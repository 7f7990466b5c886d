import { checkHasNullOrUndefined, findCommonElements, selectCheckbox } from './lists';
import { switchAccessibilityLabel } from './testId';

test('a choice that is tapped again goes, however often it is there', () => {
  expect(selectCheckbox('nuts', ['soy'])).toEqual(['soy', 'nuts']);
  expect(selectCheckbox('nuts', ['nuts', 'soy', 'nuts'])).toEqual(['soy']);
});

test('common elements are found whatever their case, and keep their own order and writing', () => {
  expect(findCommonElements(['Soy', 'Milk', 'NUTS'], ['nuts', 'soy'])).toEqual(['Soy', 'NUTS']);
  expect(findCommonElements(undefined, ['soy'])).toBeUndefined();
});

test('0 is a value, an empty text is none', () => {
  expect([checkHasNullOrUndefined(), checkHasNullOrUndefined('', undefined, null)]).toEqual([true, true]);
  expect(checkHasNullOrUndefined('', 0)).toBe(false);
});

test('each way to pick up has its word for screen readers', () => {
  expect(['inside', 'curbside', 'drive thru', 'delivery'].map(switchAccessibilityLabel)).toEqual([
    'inside',
    'curbside',
    'drivethru',
    '',
  ]);
});
