/*
 * Checks through two real components that text is read aloud when it changes or appears later, and
 * not when the screen is first drawn.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { AccessibilityInfo } from 'react-native';
import { FieldError } from '@/components/FieldError';
import { Stepper } from '@/components/Stepper';
import { startTestApp } from '@/testing/testApp';

const Order = () => {
  const [count, setCount] = useState(1);
  return (
    <>
      <Stepper name="taco" value={count} onChange={(by) => setCount(count + by)} />
      {count > 1 && <FieldError error="too many" />}
    </>
  );
};

test('announces new text on an iPhone, but not the text that was there before', async () => {
  const say = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions').mockReturnValue();
  await startTestApp().show(<Order />);
  expect(say).not.toHaveBeenCalled();
  await fireEvent.press(screen.getByTestId('increase'));
  // One press raises the count from 1 to 2, which changes the stepper's value and also mounts the
  // error.
  expect(say.mock.calls.map(([text]) => text)).toEqual(['2', 'alert, too many']);
});
