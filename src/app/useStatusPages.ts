/*
 * Covers the current screen with a status page when network, maintenance or a required update
 * demands it, and passes other flags on. The subscriptions live as long as the component that uses
 * the hook. The loyalty programme makes a round trip: the stored value is the fallback for its
 * flag, and the result goes back to the store.
 */
import { useEffect } from 'react';
import { setLoyaltyVersion } from '@/config/environment';
import {
  enableHumanCheckFlag,
  forceupdateFlag,
  isNewLoyalty,
  maintenanceLoyalty,
  maintenanceModeFlag,
} from '@/config/flags';
import { sessionValues } from '@/config/sessionValues';
import { settings } from '@/config/settings';
import { coverWith } from '@/hooks/rootNavigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useFlag } from '@/hooks/useFlag';
import { boolFlag, onFlagChange } from '@/platform/flags';
import { onConnectionChange } from '@/platform/network';
import { onShake } from '@/platform/shake';
import { mustUpdate } from '@/services/appUpdate';
import { setIsLoyaltyFlag, setIsMaintenanceLoyaltyFlag } from '@/store/maintenance/slice';

/** Calls `onChange` now and after each change of the flag. */
const watchFlag = (key: string, onChange: () => void) => {
  // A flag that is already on when the app starts may not change again, so waiting for a change
  // alone would miss it.
  onChange();
  return onFlagChange(key, onChange);
};

const checkMaintenance = async () => {
  if (await boolFlag(maintenanceModeFlag, false)) coverWith('QELMaintenance');
};

const checkUpdate = async () => {
  if (await mustUpdate()) coverWith('QELUpdateApp');
};

/** Opens a status page when the app cannot continue: no network, a required update, maintenance. */
export const useStatusPages = () => {
  // Acts only on a lost connection. When it returns, nothing happens here, and the offline page
  // has to leave by itself.
  useEffect(() => onConnectionChange((connected) => !connected && coverWith('QELNetworkOffline')), []);
  useEffect(() => watchFlag(maintenanceModeFlag, checkMaintenance), []);
  useEffect(() => watchFlag(forceupdateFlag, checkUpdate), []);
  useEffect(() => {
    if (settings.NONPROD === 'true' || settings.NETWORKLOG === 'true') return onShake(() => coverWith('QELDevMenu'));
  }, []);

  const humanCheck = useFlag(enableHumanCheckFlag);
  useEffect(() => {
    sessionValues.enableHumanCheck = humanCheck;
  }, [humanCheck]);

  const dispatch = useAppDispatch();
  const isLoyaltyPaused = useFlag(maintenanceLoyalty);
  // Runs on mount and when the flag changes, not when only the stored value does.
  useEffect(() => {
    dispatch(setIsMaintenanceLoyaltyFlag(isLoyaltyPaused));
  }, [isLoyaltyPaused, dispatch]);

  // the phone keeps the programme, so that it stays the same while the flags cannot be loaded
  const hasNewLoyalty = useFlag(
    isNewLoyalty,
    useAppSelector((state) => state.maintenanceReducer.isLoyaltyFlag),
  );
  // Version and store are set together, so that requests and screens follow the same programme.
  // Writing the store changes the fallback above, but to the value already in use: a stored true
  // without flags gives true, and the effect does not run again.
  useEffect(() => {
    setLoyaltyVersion(hasNewLoyalty);
    dispatch(setIsLoyaltyFlag(hasNewLoyalty));
  }, [hasNewLoyalty, dispatch]);
};
