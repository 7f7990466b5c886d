/*
 * Checks that the question of StillThere holds back while another sheet is open and appears once
 * that sheet is closed. Page puts both side by side, with the other sheet open from the start.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { QELModal } from '@/components/QELModal';
import { featuresConstants } from '@/config/featuresConstants';
import { startTestApp } from '@/testing/testApp';
import { StillThere } from './StillThere';

const Page = () => {
  const [isOpen, setOpen] = useState(true);
  return (
    <>
      <QELModal isVisible={isOpen} onClose={() => setOpen(false)} Content={<Text>Choose a tip</Text>} />
      <StillThere onLeave={() => {}} />
    </>
  );
};

test('"Are you still there?" waits until an open sheet is closed', async () => {
  // At 50 ms the timer runs out well within the 200 ms search below, so the open sheet is what
  // keeps the question away.
  jest.replaceProperty(featuresConstants as { checkOutTimeInterval: number }, 'checkOutTimeInterval', 50);
  await startTestApp().show(<Page />);
  const question = /^are you still there/i;
  await expect(screen.findByText(question, {}, { timeout: 200 })).rejects.toThrow();
  await fireEvent(screen.getByTestId('native-modal'), 'requestClose');
  expect(await screen.findByText(question)).toBeTruthy();
});
