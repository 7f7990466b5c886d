import { settings } from '@/config/settings';
import { platformName } from '@/platform/device';
import { startReplay } from '@/platform/replay';

/** Starts session replay, in test mode outside production. */
export const QuantumInitialize = () =>
  startReplay({
    subscription: settings.QuantumSubscription,
    uid: platformName === 'ios' ? settings.QuantumIosUid : settings.QuantumAndroidUid,
    ...(settings.NONPROD === 'true' && { testMode: true, sslPinning: false, crashReporting: false }),
  });
