import { createElement, useEffect, useRef, useState } from 'react';
import type { ModalProps } from 'react-native';
import { phone } from './phone';

/** A native sheet as iOS has it: it tells when it is up and when it has gone, but not that it cannot come. */
export const PhoneModal = ({ visible = true, onShow, onDismiss, ...props }: ModalProps) => {
  const [told, setTold] = useState({ visible: false, isUp: false });
  if (told.visible !== visible) setTold({ visible, isUp: visible && !phone.isTurning });
  const { isUp } = told;
  const wasUp = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each coming and going
  useEffect(() => {
    if (isUp) onShow?.({} as Parameters<typeof onShow>[0]);
    else if (wasUp.current) onDismiss?.();
    wasUp.current = isUp;
  }, [isUp]);
  return isUp ? createElement('Modal', props) : null;
};
