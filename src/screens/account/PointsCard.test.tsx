/*
 * Signs in two members of the doviks brand and checks which balance the card shows, with the card
 * placed in a real navigator.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { screen } from '@testing-library/react-native';
import { startMemberApp } from '@/testing/startMember';
import { PointsCard } from './PointsCard';

const Stack = createNativeStackNavigator();

// The first member has banked dollars and sees them with a dollar sign; the second has none and
// falls back to points.
test.each([
  ['member@example.com', '$5'],
  ['regular@example.com', '640'],
])('in the old programme %s reads %s: dollars, or points if there are none', async (email, balance) => {
  const { signIn, show } = await startMemberApp({ brand: 'doviks' });
  await signIn(email);
  await show(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="menu" component={PointsCard} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await screen.findByText(balance);
});
