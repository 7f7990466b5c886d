import { tID } from '@/utils/testId';
import { QELTopNavigation, type TopNavigationProps } from './QELTopNavigation';

/** The header of a sheet. */
export const QELTopBar = (props: TopNavigationProps) => (
  <QELTopNavigation
    leftAccessibilityTestID={tID('qeltopbar/back')}
    rightAccessibilityTestID={tID('qeltopbar/rightIcon')}
    {...props}
    inSheet
  />
);
