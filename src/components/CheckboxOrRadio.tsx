/*
 * Draws a checkbox or radio mark, with optional content beside it, inside one pressable control.
 * It holds no state: `isOn` comes from the caller, and the mark changes only when the caller
 * passes a new value after `onPress`.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { choiceStyles } from '@/styles/kit';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import { Icon } from './Icon';
import { SelectableControl } from './SelectableControl';

export interface CheckboxOrRadioProps {
  onPress: () => void;
  disabled?: boolean;
  accessibilityLabel: string;
  testID?: string;
  testIDs?: { mark?: string };
  style?: StyleProp<ViewStyle>;
  /** Shown beside the mark; pressing it works too. */
  children?: ReactNode;
}

/**
 * The keys are also the permitted values of `role`, so a new entry here permits a new role. `as
 * const` keeps the icon names as literal types.
 */
const marks = {
  checkbox: { on: 'checkbox-selected-icon', off: 'checkbox-empty' },
  radio: { on: 'radio-button-active', off: 'radio-button-Inactive' },
} as const;

/** A choice with a mark that shows whether it is selected. */
export const CheckboxOrRadio = ({
  role,
  isOn,
  style,
  children,
  testIDs,
  ...props
}: CheckboxOrRadioProps & { role: keyof typeof marks; isOn: boolean }) => {
  const { theme } = useTheme();
  const { accent, subtle, inactive } = look(theme);
  const styles = choiceStyles(theme);
  // Applies only while enabled. A disabled choice takes the inactive colour even if selected, and
  // then only the shape of the mark shows its state.
  const color = isOn ? accent : subtle;
  return (
    <SelectableControl {...props} role={role} isOn={isOn} style={[styles.row, !children && styles.alone, style]}>
      <Icon
        name={marks[role][isOn ? 'on' : 'off']}
        width={24}
        height={24}
        fill={props.disabled ? inactive : color}
        testID={testIDs?.mark}
      />
      {children}
    </SelectableControl>
  );
};
