/*
 * Runs the sheet's work with a promise that the test settles by hand, so the sheet can be closed
 * while the work is still pending. The three cases cover a success with the sheet open, a success
 * after closing it and a failure after closing it.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useRef } from 'react';
import { Text } from 'react-native';
import { success } from '@/store/operation';
import { startTestApp } from '@/testing/testApp';
import type { Outcome } from '@/types/outcome';
import { QELToastMessage, type ToastHandle } from './QELToastMessage';
import { QELToastModal } from './QELToastModal';
import { useBusySheet } from './useBusySheet';

const next = jest.fn();
/**
 * Does nothing until `send` runs and puts the resolver of its promise here.
 */
let end = (_: Outcome) => {};

const Page = () => {
  const { isVisible, toast, open, close, work } = useBusySheet();
  const send = () =>
    new Promise<Outcome>((resolve) => {
      end = resolve;
    });
  const leave = () => work('leave', send, { next, message: 'You left.' });
  return (
    <>
      <Text onPress={open}>Ask</Text>
      <QELToastMessage ref={useRef<ToastHandle>(null)} />
      <QELToastModal isVisible={isVisible} onClose={close} toast={toast} Content={<Text onPress={leave}>Leave</Text>} />
    </>
  );
};

test.each([
  { sheetState: 'open', outcome: success(undefined), message: '' },
  { sheetState: 'closed', outcome: success(undefined), message: 'You left.' },
  { sheetState: 'closed', outcome: { ok: false, code: '500', message: 'No.' }, message: 'No.' },
] as const)('a sheet that is $sheetState when its work ends: "$message"', async ({ sheetState, outcome, message }) => {
  // The mock is shared by all three cases, so calls from an earlier one would spoil the count.
  next.mockClear();
  await startTestApp().show(<Page />);
  await fireEvent.press(screen.getByText('Ask'));
  await fireEvent.press(screen.getByText('Leave'));
  // Comes after the press on Leave, because the work must already be running when the sheet
  // closes.
  if (sheetState === 'closed') await fireEvent(screen.getByTestId('native-modal'), 'requestClose');
  await act(async () => end(outcome));
  expect(screen.queryByText('Leave')).toBeNull();
  // `next` runs only after a success with the sheet open: a failure returns earlier, and a closed
  // sheet gets the message instead.
  expect(next).toHaveBeenCalledTimes(sheetState === 'open' ? 1 : 0);
  if (message) screen.getByText(message);
});
