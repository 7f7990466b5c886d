import { settings } from '@/config/settings';
import { appState, onAppStateChange } from '@/platform/appState';
import { startExperiments } from '@/platform/experiments';
import { onConnectionChange } from '@/platform/network';
import { setBadge } from '@/platform/push';
import { hideSplash } from '@/platform/splash';
import { startBotCheck } from '@/services/botCheck';
import { initializeFeatureConfig } from '@/services/featureConfig';
import { errorHandler, initializeMonitoring } from '@/services/monitoring';
import { pushRegistrationAPI } from '@/services/notification';
import { loadRemoteValues } from '@/services/remoteValues';
import { QuantumInitialize } from '@/services/replay';
import { connectSession } from '@/services/session/session';
import { KochavaInitialize } from '@/services/startAttribution';
import { MedalliaInitialize } from '@/services/surveys';
import { onLoginSessionUpdate } from '@/store/cart/slice';
import { setSplashScreen } from '@/store/homepage/slice';
import type { createPersistor } from '@/store/persistence';
import type { AppStore } from '@/store/store';
import { repeatPushRegistration } from '@/store/user/pushRegistration';
import { operations } from './operations';
import { applyTesterSettings, identifyDevice, loadTextsAndFonts } from './prepare';
import { refreshOrder } from './refreshOrder';

type Persistor = ReturnType<typeof createPersistor>;

/** Runs between launch and first screen. Calls `onReady` when something can be rendered. */
export const startApp = async (store: AppStore, persistor: Persistor, onReady: () => void) => {
  // not in entry.ts, which also runs for push messages: on Android this removes all visible notifications
  void setBadge(0);
  startTelemetry();
  connectSessionToStore(store);
  void startBotCheck();
  const identified = identifyDevice();
  // start loading now what the first page will need
  void initializeFeatureConfig();
  void loadRemoteValues();
  await applyTesterSettings();
  // the app opens even if one of these fails
  for (const result of await Promise.allSettled([loadTextsAndFonts(), persistor.restore()]))
    if (result.status === 'rejected') errorHandler(result.reason, 'start');
  watchAppState(store, persistor);
  // the network may have failed when a member signed in or out
  void store.dispatch(repeatPushRegistration());
  onConnectionChange((isConnected) => isConnected && void pushRegistrationAPI.retryRemovals());
  onReady();
  await identified;
  store.dispatch(setSplashScreen(true));
  await hideSplash();
};

const startTelemetry = () => {
  initializeMonitoring();
  startExperiments({ sdkKey: settings.optimizely_sdkKey });
  QuantumInitialize();
  MedalliaInitialize();
  if (appState() === 'active') void KochavaInitialize();
};

/** Connects the member's session with the state. */
export const connectSessionToStore = ({ dispatch }: AppStore) =>
  connectSession({
    onTokens: (tokens) => dispatch(onLoginSessionUpdate(tokens)),
    endSession: () => void dispatch(operations.endSession()),
    sendProfile: () => void dispatch(operations.pnProfileUpdate()),
  });

const watchAppState = ({ dispatch }: AppStore, persistor: Persistor) => {
  let wasInBackground = false;
  onAppStateChange((state) => {
    if (state !== 'active') {
      // an app in the background can be killed without notice
      void persistor.flush();
      // on iOS every system dialog makes the app "inactive" for a moment
      wasInBackground ||= state === 'background';
      return;
    }
    void KochavaInitialize();
    void pushRegistrationAPI.retryRemovals();
    if (wasInBackground) void dispatch(refreshOrder(operations));
    wasInBackground = false;
  });
};
