import * as Network from 'expo-network';
import type { Unsubscribe } from '@/types/device';

/** The module's own `isConnected` is false for unknown networks too. */
const connected = ({ type }: Network.NetworkState) => type !== Network.NetworkStateType.NONE;

/** A phone that does not know counts as connected. */
export const isConnected = (): Promise<boolean> => Network.getNetworkStateAsync().then(connected, () => true);

export const onConnectionChange = (listener: (connected: boolean) => void): Unsubscribe => {
  let last: boolean | undefined;
  const subscription = Network.addNetworkStateListener((state) => {
    const now = connected(state);
    if (now !== last) listener(now);
    last = now;
  });
  return () => subscription.remove();
};
