/** Keeps the process from all other work, as a busy machine does. */
const stall = (milliseconds: number) => {
  const end = process.hrtime.bigint() + BigInt(milliseconds * 1e6);
  while (process.hrtime.bigint() < end);
};

test('a time limit does not end while the machine is busy', async () => {
  const ended: string[] = [];
  setTimeout(() => ended.push('limit'), 100);
  const signal = AbortSignal.timeout(100);
  stall(200);
  await new Promise((done) => setTimeout(done, 50));
  expect([ended, signal.aborted]).toEqual([[], false]);
  await new Promise((done) => setTimeout(done, 60));
  expect([ended, signal.aborted]).toEqual([['limit'], true]);
});
