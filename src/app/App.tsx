/*
 * Builds the frame around the app's routes and holds these back until `startApp` calls back. The
 * store and its persistor are made once, when the module loads, so a remounted `App` gets the same
 * ones.
 */
import { useEffect, useState } from 'react';
import { StatusBar } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { isSecondTap } from '@/hooks/secondTap';
import { TapFilter } from '@/platform/TapFilter';
import { watchForUpdates } from '@/platform/updates';
import { createPersistor } from '@/store/persistence';
import { createAppStore } from '@/store/store';
import { ThemeProvider } from '@/theme/ThemeProvider';
import { theme } from '@/theme/theme';
import { AboveKeyboard } from './AboveKeyboard';
import { RootRoute } from './RootRoute';
import { startApp } from './start';

const store = createAppStore();
const persistor = createPersistor(store);

export const App = () => {
  const [ready, setReady] = useState(false);
  useEffect(() => {
    void startApp(store, persistor, () => setReady(true));
    // Handed to React as the effect's cleanup, which runs when `App` unmounts.
    return watchForUpdates();
  }, []);

  // `AboveKeyboard` must stay inside `SafeAreaProvider`, whose insets it reads and passes on
  // changed.
  return (
    <ThemeProvider brandTheme={theme}>
      <SafeAreaProvider>
        <AboveKeyboard>
          <StatusBar barStyle="dark-content" />
          <TapFilter isIgnored={isSecondTap}>
            <Provider store={store}>{ready && <RootRoute />}</Provider>
          </TapFilter>
        </AboveKeyboard>
      </SafeAreaProvider>
    </ThemeProvider>
  );
};
