import type { TextInputInstance } from 'react-native';

/**
 * In the browser the caret jumps to the end when a mask gives another text than the typed one; this puts it back where
 * the person was typing. Phones keep it themselves.
 */
export const keepCaret = (input: TextInputInstance | null, typed: string, text: string) => {
  if (typeof HTMLInputElement === 'undefined' || !(input instanceof HTMLInputElement)) return;
  if (input.selectionStart === null) return;
  const caret = caretAfter(typed, input.selectionStart, text);
  // the new text is in place once the event is over
  queueMicrotask(() => input.setSelectionRange(caret, caret));
};

/** Where the caret belongs in `text` when it stood at `caret` in the typed one: behind the same letter or digit. */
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
