import type { ReactElement } from 'react';
import { analyticsClick } from '@/services/analytics';
import { BottomSheet, type BottomSheetProps } from './BottomSheet';

interface Props extends BottomSheetProps {
  Content: ReactElement;
  /** How the screen behind it is blurred. */
  blurType?: 'dark' | 'light';
  blurAmount?: number;
}

/** The bottom sheet in which a screen asks, warns or lets choose. */
export const QELModal = ({ Content, blurType = 'dark', blurAmount = 3, ...props }: Props) => (
  <BottomSheet
    {...props}
    backdrop={{ kind: blurType, strength: blurAmount }}
    onBackdropPress={() => analyticsClick('close Modal', 'Modal')}
  >
    {Content}
  </BottomSheet>
);
