/*
 * Checks that leaving and returning in one go still calls `onForeground` once, by feeding events
 * straight to the listener the hook registered.
 */
import { act, renderHook } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { useAppState } from './useAppState';

test('notices a return to the app even if nothing was rendered in between', async () => {
  jest.replaceProperty(AppState, 'currentState', 'active');
  const listen = jest.spyOn(AppState, 'addEventListener');
  const onForeground = jest.fn();
  await renderHook(() => useAppState({ onForeground }));
  const [, listener] = listen.mock.lastCall ?? [];
  // No render comes between the two events, so a comparison with rendered state would miss the
  // return.
  await act(async () => {
    listener?.('background');
    listener?.('active');
  });
  expect(onForeground).toHaveBeenCalledTimes(1);
});
