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

/** A checkbox, radio button or switch. The screen holds the value; a press only reports that it should change. */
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

/**
 * In a browser `Pressable` reacts to the space bar only if it is a button. Controls that can be checked must react too.
 */
const onSpace =
  (onPress?: () => void): PressableProps['onKeyDown'] =>
  (event) => {
    if (event.nativeEvent.key !== ' ') return;
    event.preventDefault();
    onPress?.();
  };
