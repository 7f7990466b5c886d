/*
 * Turns changes of network and flags into navigation and into values for the rest of the app. The
 * subscriptions are made once, and their return values serve as the clean-up of the effects. The
 * remaining flags are read with `useFlag` and copied to `sessionValues`, the loyalty version or
 * the store. The two store flags are also read back, so that a copy that differs is written again.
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
import { navigate } from '@/hooks/rootNavigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useFlag } from '@/hooks/useFlag';
import { boolFlag, onFlagChange } from '@/platform/flags';
import { onConnectionChange } from '@/platform/network';
import { onShake } from '@/platform/shake';
import { mustUpdate } from '@/services/appUpdate';
import { setIsLoyaltyFlag, setIsMaintenanceLoyaltyFlag } from '@/store/maintenance/slice';

/** Calls `react` now and after each change of the flag. */
const followFlag = (key: string, react: () => void) => {
  react();
  // The caller must return this to its effect, or the listener would outlive the component.
  return onFlagChange(key, react);
};

const toMaintenance = async () => {
  if (await boolFlag(maintenanceModeFlag, false)) navigate('QELMaintenance');
};

const toUpdate = async () => {
  if (await mustUpdate()) navigate('QELUpdateApp');
};

/** Opens a status page when the app cannot continue: no network, a required update, maintenance. */
export const useStatusGates = () => {
  useEffect(() => onConnectionChange((connected) => !connected && navigate('QELNetworkOffline')), []);
  useEffect(() => followFlag(maintenanceModeFlag, toMaintenance), []);
  useEffect(() => followFlag(forceupdateFlag, toUpdate), []);
  useEffect(() => {
    // The settings are strings, so only the exact text 'true' counts. With other values the effect
    // subscribes to nothing.
    if (settings.NONPROD === 'true' || settings.NETWORKLOG === 'true') return onShake(() => navigate('QELDevMenu'));
  }, []);

  const humanCheck = useFlag(enableHumanCheckFlag);
  useEffect(() => {
    sessionValues.enableHumanCheck = humanCheck;
  }, [humanCheck]);

  // signing out resets these values in the store
  const dispatch = useAppDispatch();
  const inLoyaltyMaintenance = useFlag(maintenanceLoyalty);
  const known = useAppSelector((state) => state.maintenanceReducer.isMaintenanceLoyaltyFlag);
  // Depends on the stored value as well as the flag. If the flag is true and a sign-out sets the
  // store to false, `known` changes, the effect runs and true is written again. The comparison
  // then ends it.
  useEffect(() => {
    if (known !== inLoyaltyMaintenance) dispatch(setIsMaintenanceLoyaltyFlag(inLoyaltyMaintenance));
  }, [known, inLoyaltyMaintenance, dispatch]);

  const hasNewLoyalty = useFlag(isNewLoyalty);
  const knownLoyalty = useAppSelector((state) => state.maintenanceReducer.isLoyaltyFlag);
  useEffect(() => setLoyaltyVersion(hasNewLoyalty), [hasNewLoyalty]);
  useEffect(() => {
    if (knownLoyalty !== hasNewLoyalty) dispatch(setIsLoyaltyFlag(hasNewLoyalty));
  }, [knownLoyalty, hasNewLoyalty, dispatch]);
};
