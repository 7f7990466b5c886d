/*
 * Draws a choice with a title and an optional icon as a radio button. The caller holds the
 * selection: a press goes straight to its onPress, and the look follows isSelected and disabled.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import type { IconName } from '@/icons/iconName';
import { qeltabbuttonstyles } from '@/styles/kit';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import { Icon } from './Icon';
import { QELText } from './QELText';
import { SelectableControl } from './SelectableControl';

interface Props {
  title: string;
  isSelected: boolean;
  onPress: () => void;
  iconName?: IconName;
  disabled?: boolean;
  /**
   * Comes last in the list of styles, so it overrides the chosen and disabled looks.
   */
  buttonStyle?: StyleProp<ViewStyle>;
  /**
   * Replaces the title for screen readers; if it is left out, the title is read.
   */
  accessibilityLabel?: string;
  testID?: string;
}

/** One of several choices side by side, such as pickup and delivery. Put them into a view with `role="radiogroup"`. */
export const QELTabButton = ({ title, isSelected, iconName, buttonStyle, ...props }: Props) => {
  const { theme } = useTheme();
  const styles = qeltabbuttonstyles(theme);
  const { onInactive, onChosen, ink } = look(theme);
  // Being disabled outranks being selected: a chosen but disabled button gets the onInactive
  // colour, not onChosen. Icon and title share the result.
  const color = props.disabled ? onInactive : isSelected ? onChosen : ink;
  return (
    <SelectableControl
      accessibilityLabel={title}
      {...props}
      role="radio"
      isOn={isSelected}
      style={[styles.buttonStyle, isSelected && styles.chosen, props.disabled && styles.off, buttonStyle]}
    >
      {iconName && <Icon name={iconName} width={18} height={18} fill={color} />}
      <QELText style={[styles.titleStyle, { color }]}>{title}</QELText>
    </SelectableControl>
  );
};
