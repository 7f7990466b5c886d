/*
 * Presses a switch whose value is held by a small parent, and checks the outcome by role and
 * checked state.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { QELSwitch } from './QELSwitch';

const Utensils = ({ disabled }: { disabled?: boolean }) => {
  const [state, setState] = useState(false);
  return <QELSwitch accessibilityLabel="Utensils" state={state} onSwitchChange={setState} disabled={disabled} />;
};

/**
 * Gives null when no switch has this checked state, so the expectation fails instead of the query
 * throwing.
 */
const find = (checked: boolean) => screen.queryByRole('switch', { name: 'Utensils', checked });

test('a press changes a switch', async () => {
  await render(<Utensils />);
  await fireEvent.press(screen.getByRole('switch'));
  expect(find(true)).toBeTruthy();
});

test('a disabled switch does not change', async () => {
  await render(<Utensils disabled />);
  await fireEvent.press(screen.getByRole('switch'));
  expect(find(false)).toBeTruthy();
});
