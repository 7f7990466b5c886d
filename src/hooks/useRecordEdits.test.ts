/*
 * Takes one record through edits, a change from elsewhere and a save that is still running,
 * checking after each stage what the hook shows and what it counts as changed.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { Outcome } from '@/types/outcome';
import { useRecordEdits } from './useRecordEdits';

const savedRecord = { push: false, email: true, name: 'Ada' };

test('saves only the fields edited here and keeps later changes from elsewhere', async () => {
  const { result, rerender } = await renderHook((record: typeof savedRecord) => useRecordEdits(record), {
    initialProps: savedRecord,
  });
  const edit = (changes: Partial<typeof savedRecord>) =>
    act(async () => result.current.setValues((values) => ({ ...values, ...changes })));
  await edit({ push: true });
  await edit({ name: 'Ada ' });
  // `push` has its old value again and the space after the name is ignored, so no change is left.
  await edit({ push: false });
  expect(result.current.isChanged).toBe(false);
  await edit({ push: true });
  await rerender({ ...savedRecord, email: false });
  expect(result.current.values).toEqual({ push: true, email: false, name: 'Ada ' });

  let answer: (outcome: Outcome) => void = () => {};
  const send = jest.fn(() => new Promise<Outcome>((resolve) => (answer = resolve)));
  let saving: Promise<unknown> = Promise.resolve();
  // The save isn't awaited here: it ends only when `answer` is called below.
  await act(async () => {
    saving = result.current.save(send);
  });
  expect(result.current).toMatchObject({ isChanged: true, hasUnsavedChanges: false });
  // the record still has what it had before
  await edit({ push: false });
  // False equals the old record but not the true being sent, so it must be kept.
  expect(result.current.hasUnsavedChanges).toBe(true);
  await act(async () => {
    answer({ ok: true, value: undefined });
    await saving;
  });
  // The trimmed name equals the record's, so it isn't among the changes.
  expect(send).toHaveBeenCalledWith({ push: true }, { push: true, email: false, name: 'Ada' });
  await rerender({ ...savedRecord, push: true });
  expect([result.current.values.push, result.current.isChanged]).toEqual([false, true]);
});
