/*
 * Renders the pause notice for a guest inside a real navigator and checks its two sources: the
 * date from a flag and the picture from the home page template stored on the device.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { screen, waitFor } from '@testing-library/react-native';
import { keys } from '@/config/appConstants';
import { setItem } from '@/platform/keyValueStore';
import { qelHomePageAPI } from '@/services/content';
import { startTestApp } from '@/testing/testApp';
import { QELLoyaltyMaintenance } from './QELLoyaltyMaintenance';

const Stack = createNativeStackNavigator();

test('shows guests the date above the picture on their home page', async () => {
  const { control, show } = startTestApp();
  // The flag's 03/09/2025 has to appear in the text as 3/9/25.
  control.flags({ loyaltyMaintenanceDate: '03/09/2025' });
  const template = await qelHomePageAPI.getHomePageTemplate('20001');
  // Stored before rendering, because the page reads the template when it mounts and does not watch
  // the storage afterwards.
  await setItem(keys.guestModulManifest, JSON.stringify(template?.data));
  await show(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="notice" component={QELLoyaltyMaintenance} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  expect(await screen.findByText(/scan in the app on 3\/9\/25/)).toBeTruthy();
  // The picture comes from an asynchronous read, so it can be missing from the first render.
  await waitFor(() => expect(JSON.stringify(screen.toJSON())).toContain('home-doviks-takeover'));
});
