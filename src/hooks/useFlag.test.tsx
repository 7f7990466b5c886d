import { screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { startTestApp } from '@/testing/testApp';
import { useFlag } from './useFlag';

const Flag = () => <Text>{String(useFlag('maintenanceMode'))}</Text>;

test('a flag is read when shown and follows its changes', async () => {
  const { control, show } = startTestApp();
  control.flags({ maintenanceMode: true });
  await show(<Flag />);
  await waitFor(() => expect(screen.getByText('true')).toBeTruthy());

  control.flags({ maintenanceMode: false });
  await waitFor(() => expect(screen.getByText('false')).toBeTruthy(), { timeout: 3000 });
});
