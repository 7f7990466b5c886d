import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { startTestApp } from '@/testing/testApp';
import { QELToastMessage, type ToastHandle } from './QELToastMessage';

test('a toast has its own time: neither the one before it nor one that was closed takes any of it', async () => {
  const { show } = startTestApp();
  const place = createRef<ToastHandle>();
  await show(<QELToastMessage ref={place} />);
  jest.useFakeTimers();
  const pass = (time: number) => act(() => jest.advanceTimersByTime(time));
  const fire = (message: string) => act(() => place.current?.toast({ message }));

  await fire('Item added!');
  await pass(2500);
  await fire('Something went wrong.');
  await pass(2500);
  expect(screen.queryByText('Item added!')).toBeNull();
  expect(screen.getByText('Something went wrong.')).toBeTruthy();

  await fireEvent.press(screen.getByRole('button', { name: 'close' }));
  expect(screen.queryByRole('alert')).toBeNull();
  await fire('Something went wrong.');
  await pass(2500);
  expect(screen.getByText('Something went wrong.')).toBeTruthy();
  await pass(1500);
  expect(screen.queryByRole('alert')).toBeNull();
});
