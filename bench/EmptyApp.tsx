/*
 * Shows one screen with a single text inside the safe area, store and navigation providers.
 * bench/run.ts clicks the element with the test ID `ready` to tell when this app has started.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { configureStore } from '@reduxjs/toolkit';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

const Stack = createNativeStackNavigator();
/**
 * Redux accepts `null` as a state, but throws for a reducer that returns `undefined`.
 */
const store = configureStore({ reducer: { nothing: () => null } });
const Page = () => <Text testID="ready">Nothing</Text>;

/** The smallest app with the same libraries. The real app's start is compared with it. */
export const App = () => (
  <SafeAreaProvider>
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Page" component={Page} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>
  </SafeAreaProvider>
);
