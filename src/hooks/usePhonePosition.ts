import { useEffect } from 'react';
import { enableAppLocationPermission, getGeolocation } from '@/store/location/position';
import { useAppDispatch, useAppSelector } from './store';
import { useAppState } from './useAppState';

/**
 * The phone's position, updated when the screen opens and when the app comes to the front, if that is allowed. List
 * rows should read `locationReducer.position` instead.
 */
export const usePhonePosition = () => {
  const dispatch = useAppDispatch();
  const { position, positionProblem } = useAppSelector(({ locationReducer }) => locationReducer);
  const locate = () => void dispatch(getGeolocation());
  useAppState({ onForeground: locate });
  useEffect(() => void dispatch(getGeolocation()), [dispatch]);
  return {
    position,
    /** Why the position is unknown, or empty. */
    positionProblem,
    /** For a "find me" button: asks for permission, or opens the phone's settings. */
    enableAppLocationPermission: () => dispatch(enableAppLocationPermission()),
  };
};
