/*
 * Checks what a user is told after sending a receipt, by dispatching getReceiptPoints in a test
 * app and passing its outcome through receiptResultOf. The first table covers plain answers by
 * receipt number; the later tests lose, fail or double requests and check that points are neither
 * lost nor credited to the wrong receipt. Each test starts its own app and signs in before it
 * sends.
 */
import { getRewardsDetails } from '@/store/rewards/operations';
import { getReceiptPoints } from '@/store/rewards/receipt';
import { startMemberApp } from '@/testing/startMember';
import { sendTwice } from '@/testing/testApp';
import { receiptResultOf } from './receiptResult';

const ask = 'Please contact us if you have more questions.';

test.each([
  ['1000000001', '25'],
  ['1000000002', `receipt already scanned: ${ask}`],
  [
    '1000000003',
    'your receipt expired: This receipt is more than 7 days old.\nPlease contact us if you have questions.',
  ],
  ['1000000004', ': We are looking for your check. You will be credited soon and notified.'],
  ['1000000005', /^limit: you reached the limit on how many receipts/i],
  ['1000000006', '0'],
  ['12', `invalid receipt: ${ask}`],
])('receipt %s: %s', async (number, message) => {
  // Both brands are tried because receiptResultOf recognises a reason by comparing it with the
  // brand's own texts; a sentence that does not match falls through to the unknown reason.
  for (const brand of ['pomelin', 'doviks'] as const) {
    const { dispatch, signIn } = await startMemberApp({ brand });
    await signIn();
    const result = receiptResultOf(await dispatch(getReceiptPoints(number, true)));
    // The result becomes one string so that a table row can hold it: 25 points give "25", a limit
    // gets the prefix "limit: ", other kinds get their title in lower case. An empty title leaves
    // ": " in front, as in the row for 1000000004.
    const words =
      result.kind === 'points'
        ? String(result.points)
        : `${result.kind === 'limit' ? 'limit' : result.title.toLowerCase()}: ${result.message}`;
    expect(words).toEqual(typeof message === 'string' ? message : expect.stringMatching(message));
  }
});

test.each([
  ['at once', []],
  ['when it is sent again, if the balance did not come either', ['unanswered']],
])('a receipt counts although its answer was lost, which is shown %s', async (_, first) => {
  const { dispatch, control, signIn } = await startMemberApp();
  await signIn();
  const send = async () => receiptResultOf(await dispatch(getReceiptPoints('1000000001', false)));
  control.answer({ method: 'POST', path: 'earn/barcode', drop: true });
  for (const kind of first) {
    // the first request is answered normally
    control.answer({ method: 'GET', path: 'rewards/balance' });
    // With this second balance request failing, the lost answer cannot be made up for, so the
    // first send ends as unanswered and the next one has to bring the 25 points.
    control.answer({ method: 'GET', path: 'rewards/balance', status: 500 });
    expect(await send()).toMatchObject({ kind });
  }
  expect(await send()).toEqual({ kind: 'points', points: 25 });
});

test('a receipt counts although the system sent it twice', async () => {
  const { dispatch, signIn } = await startMemberApp();
  await signIn();
  sendTwice('earn/barcode');
  const send = async () => receiptResultOf(await dispatch(getReceiptPoints('1000000001', false)));
  expect(await send()).toEqual({ kind: 'points', points: 25 });
  // Only the doubling within one send is forgiven; sending the same receipt again afterwards is
  // refused.
  expect(await send()).toMatchObject({ kind: 'failed' });
});

test('without an answer a receipt is neither called invalid nor counted because of the previous one', async () => {
  const { dispatch, control, signIn } = await startMemberApp();
  await signIn();
  await dispatch(getRewardsDetails());
  const send = async (number: string) => receiptResultOf(await dispatch(getReceiptPoints(number, false)));
  expect(await send('1000000001')).toEqual({ kind: 'points', points: 25 });
  const unanswered = { kind: 'unanswered', title: '', message: expect.stringMatching(/something went wrong/i) };
  for (const [method, path] of [
    ['POST', 'earn/barcode'],
    ['GET', 'rewards/balance'],
  ] as const) {
    // One request fails per round, first the sending and then the balance. Neither may report the
    // 25 points of the receipt before.
    control.answer({ method, path, status: 500 });
    expect(await send('1000000002')).toEqual(unanswered);
  }
});
