/*
 * Runs the check for forgotten awaits on a small source text and compares the reported lines.
 */
import { checkFiles } from './checkFiles';

test('finds statements that do not wait for their promise', () => {
  const code = `declare const save: () => Promise<void>, isNew: boolean, press: (handler: () => void) => void;
    declare const dispatch: <Result>(thunk: () => Result) => Result, runs: { save?: typeof save };
    export const start = async () => {
      let saving: Promise<void> | undefined;
      save();
      isNew && save();
      isNew ? save() : press(() => {});
      runs.save?.();
      dispatch(save);
      save().catch(() => {});
      press(() => { save(); });
      await save();
      void save();
      saving = save();
      press(() => save());
      return saving;
    };`;
  const lines = checkFiles('awaits.ts', { 'start.ts': code }).map((message) => /^start\.ts:(\d+): /.exec(message)?.[1]);
  expect(lines).toEqual(['5', '6', '7', '8', '9', '10', '11']);
});
