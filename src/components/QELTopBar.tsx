import { tID } from '@/utils/testId';
import { QELTopNavigation, type TopNavigationProps } from './QELTopNavigation';

/** The header of a sheet. */
export const QELTopBar = ({ testIDs, ...props }: TopNavigationProps) => (
  <QELTopNavigation
    {...props}
    testIDs={{ back: tID('qeltopbar/back'), right: tID('qeltopbar/rightIcon'), ...testIDs }}
    inSheet
  />
);
