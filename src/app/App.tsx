import { useEffect, useState } from 'react';
import { KeyboardAvoidingView, StatusBar } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { hideSplash } from '@/platform/splash';
import { initializeFeatureConfig } from '@/services/featureConfig';
import { setSplashScreen } from '@/store/homepage/slice';
import { createStore } from '@/store/store';
import { ThemeProvider } from '@/theme/ThemeProvider';
import { theme } from '@/theme/theme';
import { identifyDevice, prepareFirstScreen } from './prepare';
import { RootRoute } from './RootRoute';

const store = createStore();

const start = async (onReady: () => void) => {
  const identified = identifyDevice();
  void initializeFeatureConfig();
  await prepareFirstScreen();
  onReady();
  await identified;
  store.dispatch(setSplashScreen(true));
  await hideSplash();
};

export const App = () => {
  const [ready, setReady] = useState(false);
  useEffect(() => {
    void start(() => setReady(true));
  }, []);

  return (
    <ThemeProvider brandTheme={theme}>
      <SafeAreaProvider>
        <KeyboardAvoidingView style={{ flex: 1 }}>
          <StatusBar barStyle="dark-content" />
          <Provider store={store}>{ready && <RootRoute />}</Provider>
        </KeyboardAvoidingView>
      </SafeAreaProvider>
    </ThemeProvider>
  );
};
