import { useEffect, useState } from 'react';
import { KeyboardAvoidingView, StatusBar } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { settings } from '@/config/settings';
import { onAppState } from '@/platform/appState';
import { platformName } from '@/platform/device';
import { startExperiments } from '@/platform/experiments';
import { hideSplash } from '@/platform/splash';
import { followUpdates } from '@/platform/updates';
import { initializeFeatureConfig } from '@/services/featureConfig';
import { initializeMonitoring } from '@/services/monitoring';
import { setSplashScreen } from '@/store/homepage/slice';
import { createPersistor } from '@/store/persistence';
import { createStore } from '@/store/store';
import { ThemeProvider } from '@/theme/ThemeProvider';
import { theme } from '@/theme/theme';
import type { UpdatePolicy } from '@/types/device';
import { identifyDevice, prepareFirstScreen } from './prepare';
import { RootRoute } from './RootRoute';

const store = createStore();
const persistor = createPersistor(store);

/** How the app follows new versions of its own code. */
const updatePolicy: UpdatePolicy = {
  checkOn: 'resume',
  installOrdinary: 'restart',
  installMandatory: 'resume',
  retryAfterHours: 24,
  retryAttempts: 2,
};

const start = async (onReady: () => void) => {
  initializeMonitoring();
  startExperiments({ sdkKey: settings.optimizely_sdkKey });
  const identified = identifyDevice();
  void initializeFeatureConfig();
  await Promise.all([prepareFirstScreen(), persistor.restore()]);
  // in the background an app can end without notice
  onAppState((state) => state !== 'active' && persistor.flush());
  onReady();
  await identified;
  store.dispatch(setSplashScreen(true));
  await hideSplash();
};

export const App = () => {
  const [ready, setReady] = useState(false);
  useEffect(() => {
    void start(() => setReady(true));
    return followUpdates(updatePolicy);
  }, []);

  return (
    <ThemeProvider brandTheme={theme}>
      <SafeAreaProvider>
        <KeyboardAvoidingView style={{ flex: 1 }} behavior={platformName === 'ios' ? 'padding' : undefined}>
          <StatusBar barStyle="dark-content" />
          <Provider store={store}>{ready && <RootRoute />}</Provider>
        </KeyboardAvoidingView>
      </SafeAreaProvider>
    </ThemeProvider>
  );
};
