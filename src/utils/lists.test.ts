/*
 * Checks that selecting adds a missing value and removes every copy otherwise.
 */
import { selectCheckbox } from './lists';

test('selecting a value again removes it, however often it is in the list', () => {
  expect(selectCheckbox('nuts', ['soy'])).toEqual(['soy', 'nuts']);
  expect(selectCheckbox('nuts', ['nuts', 'soy', 'nuts'])).toEqual(['soy']);
});
