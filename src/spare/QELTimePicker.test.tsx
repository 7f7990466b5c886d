/*
 * Walks the picker through two choices under a controlled clock, the second confirmed after
 * midnight.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { startTestApp } from '@/testing/testApp';
import { timeAtStore } from '@/utils/storeClock';
import { QELTimePicker } from './QELTimePicker';

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test('shows the chosen time, and also its day if that has passed', async () => {
  // Months count from 0, so this is 8 January. 22:50 rounds up to 23:00, which the button shows as
  // "23:0".
  const evening = new Date(2025, 0, 8, 22, 50);
  const { show, setClock } = startTestApp({ now: evening.toISOString() });
  await show(<QELTimePicker />);
  await press('Choose Time');
  await press('Place Order');
  expect(timeAtStore({})).toBe('2025-01-08T22:50');
  expect(screen.getByRole('button', { name: 'Today 23:0' })).toBeTruthy();

  await press('Today 23:0');
  await fireEvent.press(screen.getByRole('radio', { name: '09:15 AM' }));
  // The slot was picked on the 8th, but the clock now says the 9th, so the label must name the
  // day.
  setClock(new Date(2025, 0, 9, 0, 1).toISOString());
  await press('Place Order');
  expect(screen.getByRole('button', { name: '8-1-2025 9:15' })).toBeTruthy();
});
