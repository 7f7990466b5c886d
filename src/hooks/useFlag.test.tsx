/*
 * Checks the flag hooks in a test app whose flags the test sets: the first answer, a later change,
 * and a flag already known when a page opens.
 */
import { renderHook, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { startTestApp } from '@/testing/testApp';
import { useFlag, useFlagText } from './useFlag';

const Flags = () => (
  <Text>
    {String(useFlag('maintenanceMode'))} {useFlagText('loyaltyMaintenanceDate')}
  </Text>
);

test('reads a flag, follows its changes and ignores a value of the wrong type', async () => {
  const { control, show } = startTestApp();
  control.flags({ maintenanceMode: true, loyaltyMaintenanceDate: '03/09/2025' });
  await show(<Flags />);
  await waitFor(() => expect(screen.getByText('true 03/09/2025')).toBeTruthy());

  // `null` is not a string, so the text falls back to empty and only 'false' is left on the
  // screen.
  control.flags({ maintenanceMode: false, loyaltyMaintenanceDate: null });
  await waitFor(() => expect(screen.getByText('false')).toBeTruthy(), { timeout: 3000 });
});

test('a page that opens later is drawn with the known flag at once', async () => {
  const { control, show } = startTestApp();
  control.flags({ maintenanceMode: true });
  await show(<Flags />);
  // The flag must have arrived before the second hook is rendered, or it would not be known yet.
  await waitFor(() => expect(screen.getByText(/^true/)).toBeTruthy());
  const drawn: boolean[] = [];
  // Records the value of every render, since the final value alone would hide a first render with
  // false.
  await renderHook(() => drawn.push(useFlag('maintenanceMode')));
  expect(drawn[0]).toBe(true);
});
