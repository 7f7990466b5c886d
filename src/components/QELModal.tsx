import type { ReactElement } from 'react';
import { analyticsClick } from '@/services/analytics';
import { BottomSheet, type BottomSheetProps } from './BottomSheet';

interface Props extends BottomSheetProps {
  Content: ReactElement;
  /** The tint of the blurred background. */
  blurType?: 'dark' | 'light';
}

/** The bottom sheet for questions, warnings and choices. */
export const QELModal = ({ Content, blurType = 'dark', ...props }: Props) => (
  <BottomSheet {...props} backdrop={blurType} onBackdropPress={() => analyticsClick('close Modal', 'Modal')}>
    {Content}
  </BottomSheet>
);
