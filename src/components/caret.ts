import type { TextInputInstance } from 'react-native';

/**
 * In a browser the cursor jumps to the end when a mask changes the typed text. This puts it back. Phones do that
 * themselves.
 */
export const keepCaret = (input: TextInputInstance | null, typed: string, text: string) => {
  if (typeof HTMLInputElement === 'undefined' || !(input instanceof HTMLInputElement)) return;
  if (input.selectionStart === null) return;
  const caret = caretAfter(typed, input.selectionStart, text);
  // the new text is there after the event
  queueMicrotask(() => input.setSelectionRange(caret, caret));
};

/** The position in `text` after the same letter or digit as in the typed text. */
export const caretAfter = (typed: string, caret: number, text: string) => {
  const before = signs(typed.slice(0, caret));
  const all = signs(text);
  let left = all.startsWith(before) ? before.length : all.length - signs(typed.slice(caret)).length;
  if (left >= all.length) return text.length;
  let place = 0;
  while (left > 0) if (signs(text.charAt(place++))) left--;
  return place;
};

const signs = (text: string) => text.replace(/[^\p{L}\p{M}\p{N}]/gu, '');
