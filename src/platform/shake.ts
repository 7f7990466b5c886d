import { Accelerometer } from 'expo-sensors';
import type { Unsubscribe } from '@/types/device';
import { shakeDetector } from './shakeDetector';

export const onShake = (listener: () => void): Unsubscribe => {
  // Each subscription has its own detector, because a detector remembers earlier jerks. Readings
  // are requested every 100 ms, so three jerks fit well within its second.
  const isShake = shakeDetector();
  Accelerometer.setUpdateInterval(100);
  const subscription = Accelerometer.addListener((reading) => {
    if (isShake(reading, Date.now())) listener();
  });
  return () => subscription.remove();
};
