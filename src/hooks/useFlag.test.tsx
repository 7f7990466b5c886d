import { screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { startTestApp } from '@/testing/testApp';
import { useFlag, useListFlag } from './useFlag';

const isText = (value: unknown): value is string => typeof value === 'string';
const Flags = () => (
  <Text>
    {String(useFlag('maintenanceMode'))} {useListFlag('forceupdate', isText).join('+')}
  </Text>
);

test('a flag is read when shown and follows its changes; a value of another kind counts as none', async () => {
  const { control, show } = startTestApp();
  control.flags({ maintenanceMode: true, forceupdate: ['1', '2'] });
  await show(<Flags />);
  await waitFor(() => expect(screen.getByText('true 1+2')).toBeTruthy());

  control.flags({ maintenanceMode: false, forceupdate: '' });
  await waitFor(() => expect(screen.getByText('false')).toBeTruthy(), { timeout: 3000 });
});
