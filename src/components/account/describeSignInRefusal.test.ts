/*
 * Checks which text a failure code leads to, and whether the same credentials would fail again.
 * Each text key goes through `t`, so the patterns are compared with the words that are displayed.
 */
import { t } from '@/i18n/translate';
import { describeSignInRefusal } from './describeSignInRefusal';

test.each([
  ['400', true, /is incorrect/, true],
  ['401.1', true, /temporarily locked/, true],
  ['401.1', false, /temporarily locked/, false],
  ['409', true, /failure/i, false],
  ['unproven', true, /could not be completed/, false],
  ['400', false, /went wrong/, false],
  ['500', true, /went wrong/, false],
  ['', true, /went wrong/, false],
])('code "%s" (with a password: %s) shows %s', (code, hasPassword, text, isFinal) => {
  const refusal = describeSignInRefusal(code, hasPassword);
  expect(t(refusal.text)).toMatch(text);
  expect(refusal.isFinal).toBe(isFinal);
});
