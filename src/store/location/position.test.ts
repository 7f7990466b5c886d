/*
 * Sets what the phone reports about its position and checks the outcome of getGeolocation and what
 * the store keeps of it.
 */
import { setPhoneLocation } from '@/testing/phone';
import { createAppStore } from '../store';
import { enableAppLocationPermission, getGeolocation } from './position';

const HERE = { latitude: 41, longitude: -99 };
const THERE = { latitude: 42, longitude: -98 };

test('reports why the position is unknown, and keeps the last known one', async () => {
  const { dispatch, getState } = createAppStore();
  const part = () => getState().locationReducer;
  setPhoneLocation({ position: HERE });
  expect(await dispatch(getGeolocation())).toEqual({ ok: true, value: HERE });

  // Without `mayAsk` a permission of 'prompt' counts as refused, and the guest is not asked.
  const problems = [
    ['off', undefined],
    ['refused', { permission: 'prompt', position: THERE }],
    ['blocked', { permission: 'denied', position: THERE }],
  ] as const;
  for (const [code, phone] of problems) {
    setPhoneLocation(phone);
    expect(await dispatch(getGeolocation())).toMatchObject({ ok: false, code });
    // The phone is at THERE in two of the cases, but the store must still hold HERE.
    expect(part()).toMatchObject({ position: HERE, positionProblem: code });
  }

  setPhoneLocation({ position: THERE });
  await dispatch(enableAppLocationPermission());
  expect(part()).toMatchObject({ position: THERE, positionProblem: '' });
});

test('gives up when the phone finds no position in time', async () => {
  // The fake clock has to run before the search starts, or its time limit would use real time.
  jest.useFakeTimers();
  const { dispatch } = createAppStore();
  setPhoneLocation({ permission: 'granted' });
  // Not awaited yet, because the promise settles only once the clock has moved on.
  const located = dispatch(getGeolocation());
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await located).toMatchObject({ ok: false, message: 'Could not retrieve device coordinates' });
  jest.useRealTimers();
});
