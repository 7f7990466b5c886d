/*
 * Keeps the phone's reduced-motion setting in a variable for synchronous reads; it is false until
 * the phone answers.
 */
import { AccessibilityInfo } from 'react-native';

let isReduced = false;
const setReduced = (isEnabled: boolean) => {
  isReduced = isEnabled;
};
void AccessibilityInfo.isReduceMotionEnabled().then(setReduced);
AccessibilityInfo.addEventListener('reduceMotionChanged', setReduced);

export const prefersReducedMotion = () => isReduced;
