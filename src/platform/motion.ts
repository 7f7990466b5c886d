import { AccessibilityInfo } from 'react-native';

let isReduced = false;
const setReduced = (isEnabled: boolean) => {
  isReduced = isEnabled;
};
void AccessibilityInfo.isReduceMotionEnabled().then(setReduced);
AccessibilityInfo.addEventListener('reduceMotionChanged', setReduced);

/** Whether the user has asked the phone for reduced motion. */
export const prefersReducedMotion = () => isReduced;
