/*
 * Runs the gallery in a browser: the providers for theme, safe area and store surround a navigator
 * with one screen. Startup applies the tester settings, then loads texts and fonts, and mounts the
 * navigator last. The screen reads the query string while rendering and looks its content up in
 * `pages`. Moving to another page is a plain link, so the document loads anew and startup runs
 * again.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { applyTesterSettings, loadTextsAndFonts } from '@/app/prepare';
import { createAppStore } from '@/store/store';
import { look } from '@/styles/look';
import { ThemeProvider, useTheme } from '@/theme/ThemeProvider';
import { theme } from '@/theme/theme';
import { pages } from './pages';

const Stack = createNativeStackNavigator();
/**
 * Created once for the module, so a new render of `App` keeps the same store and its contents.
 */
const store = createAppStore();

const Page = () => {
  const { theme } = useTheme();
  const name = new URLSearchParams(window.location.search).get('page') ?? '';
  // Undefined when the address names no entry, and then the links are drawn instead.
  const Content = pages[name];
  return (
    <ScrollView style={{ backgroundColor: look(theme).page }} contentContainerStyle={{ padding: 20, gap: 24 }}>
      {Content ? (
        <Content />
      ) : (
        Object.keys(pages).map((name) => (
          <a key={name} href={`?page=${name}`}>
            {name}
          </a>
        ))
      )}
    </ScrollView>
  );
};

/** Shows the page of the gallery that the address names (`?page=kit`), or a list of all pages. */
export const App = () => {
  const [ready, setReady] = useState(false);
  // The empty list runs this once after mounting. `void` discards the promise, since React takes
  // what an effect returns for its cleanup function.
  useEffect(
    () =>
      void applyTesterSettings()
        .then(loadTextsAndFonts)
        .then(() => setReady(true)),
    [],
  );
  return (
    <ThemeProvider brandTheme={theme}>
      <SafeAreaProvider>
        <Provider store={store}>
          {ready && (
            <NavigationContainer>
              <Stack.Navigator screenOptions={{ headerShown: false }}>
                <Stack.Screen name="Gallery" component={Page} />
              </Stack.Navigator>
            </NavigationContainer>
          )}
        </Provider>
      </SafeAreaProvider>
    </ThemeProvider>
  );
};
