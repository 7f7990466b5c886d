import type { ReactNode } from 'react';
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import { platformName } from '@/platform/device';

interface Props {
  role: 'checkbox' | 'radio' | 'switch' | 'tab';
  isOn: boolean;
  onPress?: () => void;
  disabled?: boolean;
  accessibilityLabel?: string;
  testID?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** What can be on or off. Its screen holds the value; a press only asks for the other. */
export const Choice = ({ role, isOn, onPress, disabled = false, accessibilityLabel, ...props }: Props) => (
  <Pressable
    {...props}
    role={role}
    {...(role === 'tab' ? { 'aria-selected': isOn } : { 'aria-checked': isOn })}
    aria-disabled={disabled}
    aria-label={accessibilityLabel}
    disabled={disabled}
    onPress={onPress}
    onKeyDown={platformName === 'web' && !disabled ? onSpace(onPress) : undefined}
  />
);

/** In the browser a press area answers the space bar only as a button; every control that can be ticked must, too. */
const onSpace =
  (onPress?: () => void): PressableProps['onKeyDown'] =>
  (event) => {
    if (event.nativeEvent.key !== ' ') return;
    event.preventDefault();
    onPress?.();
  };
