import { AccessibilityInfo } from 'react-native';

let still = false;
const heed = (wish: boolean) => {
  still = wish;
};
void AccessibilityInfo.isReduceMotionEnabled().then(heed);
AccessibilityInfo.addEventListener('reduceMotionChanged', heed);

/** People can ask their phone for less motion. */
export const wantsLessMotion = () => still;
