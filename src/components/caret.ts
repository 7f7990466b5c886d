import type { TextInputInstance } from 'react-native';

/**
 * In a browser the cursor jumps to the end when a mask changes the typed text. This puts it back. Phones do that
 * themselves.
 */
export const restoreCaret = (input: TextInputInstance | null, typed: string, text: string) => {
  if (typeof HTMLInputElement === 'undefined' || !(input instanceof HTMLInputElement)) return;
  if (input.selectionStart === null) return;
  const caret = findCaret(typed, input.selectionStart, text);
  // the new text is there after the event
  queueMicrotask(() => input.setSelectionRange(caret, caret));
};

/** The position in `text` after the same letter or digit as in the typed text. */
export const findCaret = (typed: string, caret: number, text: string) => {
  const before = lettersAndDigits(typed.slice(0, caret));
  const all = lettersAndDigits(text);
  let remaining = all.startsWith(before) ? before.length : all.length - lettersAndDigits(typed.slice(caret)).length;
  if (remaining >= all.length) return text.length;
  let index = 0;
  while (remaining > 0) if (lettersAndDigits(text.charAt(index++))) remaining--;
  return index;
};

const lettersAndDigits = (text: string) => text.replace(/[^\p{L}\p{M}\p{N}]/gu, '');
