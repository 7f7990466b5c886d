import { useEffect } from 'react';
import { enableHumanCheckFlag, forceupdateFlag, maintenanceModeFlag } from '@/config/flags';
import { sessionValues } from '@/config/sessionValues';
import { settings } from '@/config/settings';
import { navigate } from '@/hooks/rootNavigation';
import { useFlag, useListFlag } from '@/hooks/useFlag';
import { deviceInfo } from '@/platform/device';
import { onConnectionChange } from '@/platform/network';
import { onShake } from '@/platform/shake';
import type { ForceUpdateEntry } from '@/types/flags';
import { mustUpdate } from './forceUpdate';

const isRule = (value: unknown): value is ForceUpdateEntry =>
  typeof value === 'object' && value !== null && 'appVersion' in value && 'updatetype' in value;

/** Leads away from any screen when the app cannot go on: no network, a forced update, maintenance. */
export const useStatusGates = () => {
  const inMaintenance = useFlag(maintenanceModeFlag);
  const humanCheck = useFlag(enableHumanCheckFlag);
  const updateRules = useListFlag(forceupdateFlag, isRule);

  useEffect(() => onConnectionChange((connected) => !connected && navigate('QELNetworkOffline')), []);

  useEffect(() => {
    if (inMaintenance) navigate('QELMaintenance');
  }, [inMaintenance]);

  useEffect(() => {
    sessionValues.enableHumanCheck = humanCheck;
  }, [humanCheck]);

  useEffect(() => {
    if (!updateRules.length) return;
    void deviceInfo().then((device) => mustUpdate(updateRules, device.readableVersion) && navigate('QELUpdateApp'));
  }, [updateRules]);

  useEffect(() => {
    if (settings.NONPROD === 'true' || settings.NETWORKLOG === 'true') return onShake(() => navigate('QELDevMenu'));
  }, []);
};
