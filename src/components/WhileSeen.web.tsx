import { useIsFocused } from '@react-navigation/native';
import { Activity, type PropsWithChildren } from 'react';

/**
 * Leaves a long list as it is while another screen lies over it. The browser gives what it hides no size, so that the
 * list would lose its place and draw far too many rows.
 */
export const WhileSeen = ({ children }: PropsWithChildren) => (
  <Activity mode={useIsFocused() ? 'visible' : 'hidden'}>{children}</Activity>
);
