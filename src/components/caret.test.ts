/*
 * Runs a mask and then `findCaret` on typed text; a `|` marks the cursor in the input and in the
 * expected result.
 */
import { maskName, maskPhone } from '@/utils/masks';
import { findCaret } from './caret';

test.each([
  ['typed at the end', maskPhone, '(555', '(5550|', '(555) 0|'],
  ['typed into a full number', maskPhone, '(555) 010-0001', '(59|55) 010-0001', '(59|5) 501-0000'],
  ['a bracket deleted', maskPhone, '(555) 010-0001', '(555| 010-0001', '(55|0) 100-001'],
  ['a refused sign', maskName, 'Maria', 'Mar7|ia', 'Mar|ia'],
  ['emptied', maskPhone, '(5', '|', '|'],
])('the cursor stays where the user types: %s', (_, mask, previous, typed, expected) => {
  // Without the bar, its old index is the cursor position: `(5550|` gives the text `(5550` and
  // position 5.
  const text = typed.replace('|', '');
  const masked = mask(text, previous);
  const caret = findCaret(text, typed.indexOf('|'), masked);
  expect(`${masked.slice(0, caret)}|${masked.slice(caret)}`).toBe(expected);
});
