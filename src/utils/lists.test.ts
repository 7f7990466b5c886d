import { selectCheckbox } from './lists';

test('a choice that is tapped again goes, however often it is there', () => {
  expect(selectCheckbox('nuts', ['soy'])).toEqual(['soy', 'nuts']);
  expect(selectCheckbox('nuts', ['nuts', 'soy', 'nuts'])).toEqual(['soy']);
});
