import type { ReactNode } from 'react';
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import { platformName } from '@/platform/device';
import { pressNeighbour } from '@/platform/radioButtons';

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
export const SelectableControl = ({ role, isOn, onPress, disabled = false, accessibilityLabel, ...props }: Props) => (
  <Pressable
    {...props}
    role={role}
    {...(role === 'tab' ? { 'aria-selected': isOn } : { 'aria-checked': isOn })}
    aria-disabled={disabled}
    aria-label={accessibilityLabel}
    disabled={disabled}
    onPress={onPress}
    onKeyDown={platformName === 'web' && !disabled ? onKey(role, onPress) : undefined}
  />
);

const steps: Partial<Record<string, number>> = { ArrowLeft: -1, ArrowUp: -1, ArrowRight: 1, ArrowDown: 1 };

/**
 * In a browser `Pressable` reacts to the space bar only if it is a button. Controls that can be checked must react too,
 * and the arrow keys move through radio buttons.
 */
const onKey =
  (role: Props['role'], onPress?: () => void): PressableProps['onKeyDown'] =>
  (event) => {
    const { key } = event.nativeEvent;
    const step = role === 'radio' && steps[key];
    if (!step && key !== ' ') return;
    event.preventDefault();
    if (step) pressNeighbour(event.currentTarget, step);
    else onPress?.();
  };
