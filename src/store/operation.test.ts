/*
 * Checks that an operation's value, refusal or crash comes back as an outcome, and that only a
 * lost answer lets `resolveLostAnswer` look for the change.
 */
import { operation, refusalOf, resolveLostAnswer, success } from './operation';
import { createAppStore } from './store';

const ask = operation<string, 'answer' | 'refuse' | 'break'>('test/ask', (how) => async () => {
  if (how === 'break') throw new Error('undefined is not a function');
  return how === 'answer' ? success('yes') : refusalOf({ code: '400.18', message: 'Not delivered there.' });
});

test('an outcome never throws, and a crash shows only the general message', async () => {
  const { dispatch, subscribe } = createAppStore();
  expect(await dispatch(ask('answer'))).toEqual(success('yes'));
  expect(await dispatch(ask('refuse'))).toEqual({ ok: false, code: '400.18', message: 'Not delivered there.' });
  const general = { ok: false, code: '', message: expect.stringContaining('Something went wrong') };
  expect(await dispatch(ask('break'))).toEqual(general);

  // Redux calls subscribers within `dispatch`, so this error escapes the thunk itself and is
  // caught only by the `catch` in `operation`.
  subscribe(() => {
    throw new Error('What the answer has changed cannot be shown');
  });
  expect(await dispatch(ask('answer'))).toEqual(general);
});

// `400.18` is a definite refusal and keeps its message. `200` here is a success without data:
// `refusalOf` drops its code, and an empty code counts as lost, like `500`.
test.each([
  ['400.18', 'Not delivered there.', false],
  ['500', 'Something went wrong', true],
  ['200', 'Something went wrong', true],
  ['', 'Something went wrong', true],
])('a refusal with code "%s" shows "%s"; reads the data again: %s', async (code, says, isAnswerLost) => {
  const refusal = refusalOf({ code, message: 'Not delivered there.' });
  expect(refusal.message).toContain(says);
  // When nothing is found, the very same refusal comes back.
  expect(await resolveLostAnswer<string>(refusal, async () => undefined)).toBe(refusal);
  expect(await resolveLostAnswer(refusal, async () => success('saved'))).toEqual(
    isAnswerLost ? success('saved') : refusal,
  );
});
