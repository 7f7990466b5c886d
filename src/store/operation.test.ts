import { done, operation, outcomeOf } from './operation';
import { createStore } from './store';

const ask = operation<string, 'answer' | 'refuse' | 'break'>('test/ask', async (how, { rejectWithValue }) => {
  if (how === 'break') throw new Error('undefined is not a function');
  return how === 'answer' ? 'yes' : rejectWithValue({ code: '400.18', message: 'Not delivered there.' });
});

test('an operation’s end is a value, and what broke it off is not shown to the guest', async () => {
  const { dispatch } = createStore();
  expect(await outcomeOf(dispatch(ask('answer')))).toEqual(done('yes'));
  expect(await outcomeOf(dispatch(ask('refuse')))).toEqual({
    ok: false,
    code: '400.18',
    message: 'Not delivered there.',
  });
  const broken = await outcomeOf(dispatch(ask('break')));
  expect(broken).toEqual({ ok: false, code: '', message: expect.stringContaining('Something went wrong') });
});
