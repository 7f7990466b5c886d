/*
 * Checks that the hook runs one action at a time and accepts presses again once that action has
 * ended.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useBusyButton } from './useBusyButton';

test('two taps before the next render run the action once; after it ends, the next tap counts', async () => {
  const { result } = await renderHook(useBusyButton);
  const [, press] = result.current;
  const end = Promise.withResolvers<void>();
  const work = jest.fn(() => end.promise);
  // Both presses use the function from the first render, so only the ref can stop the second.
  await act(async () => {
    press(work, 'save');
    press(work);
  });
  expect(work).toHaveBeenCalledTimes(1);
  // The ignored press had no name and must not replace 'save'.
  expect(result.current).toMatchObject([true, {}, 'save']);

  await act(async () => end.resolve());
  expect(result.current[0]).toBe(false);
  await act(async () => press(work));
  expect(work).toHaveBeenCalledTimes(2);
});
