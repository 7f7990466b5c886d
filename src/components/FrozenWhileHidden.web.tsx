import { useIsFocused } from '@react-navigation/native';
import { Activity, type PropsWithChildren } from 'react';

/**
 * Keeps a long list unchanged while another screen covers it. A browser gives hidden elements no size, so the list
 * would lose its position and render far too many rows.
 */
export const FrozenWhileHidden = ({ children }: PropsWithChildren) => (
  <Activity mode={useIsFocused() ? 'visible' : 'hidden'}>{children}</Activity>
);
