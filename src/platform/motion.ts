import { AccessibilityInfo } from 'react-native';

let still = false;
const heed = (wish: boolean) => {
  still = wish;
};
void AccessibilityInfo.isReduceMotionEnabled().then(heed);
AccessibilityInfo.addEventListener('reduceMotionChanged', heed);

/** Whether the user has asked the phone for reduced motion. */
export const wantsLessMotion = () => still;
