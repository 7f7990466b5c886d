import { useEffect } from 'react';
import { enableAppLocationPermission, getGeolocation } from '@/store/location/position';
import { useAppDispatch, useAppSelector } from './store';
import { useAppState } from './useAppState';

/**
 * Where the phone is, for a screen that goes by it: looked up when the screen opens and when the guest comes back to the
 * app, as far as that is allowed. A row of a list reads `locationReducer.position` instead.
 */
export const usePosition = () => {
  const dispatch = useAppDispatch();
  const { position, positionProblem, isLocating } = useAppSelector(({ locationReducer }) => locationReducer);
  const locate = () => void dispatch(getGeolocation());
  useAppState({ onForeground: locate });
  useEffect(() => void dispatch(getGeolocation()), [dispatch]);
  return {
    position,
    /** Empty while nothing is wrong. */
    positionProblem,
    isLocating,
    /** For a "find me" button: asks for leave, or opens the settings. */
    enableAppLocationPermission: () => dispatch(enableAppLocationPermission()),
  };
};
