import type { ReactElement } from 'react';
import { analyticsClick } from '@/services/analytics';
import { BottomSheet, type BottomSheetProps } from './BottomSheet';

interface Props extends BottomSheetProps {
  Content: ReactElement;
  /** The tint of the blurred background. */
  blurType?: 'dark' | 'light';
  blurAmount?: number;
}

/** The bottom sheet for questions, warnings and choices. */
export const QELModal = ({ Content, blurType = 'dark', blurAmount = 3, ...props }: Props) => (
  <BottomSheet
    {...props}
    backdrop={{ kind: blurType, strength: blurAmount }}
    onBackdropPress={() => analyticsClick('close Modal', 'Modal')}
  >
    {Content}
  </BottomSheet>
);
