/*
 * Lays out a label beside a switch, with room below for more content. It holds no state: the
 * caller passes the current value and gets the wanted one through onChange.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { QELSwitch } from '@/components/QELSwitch';
import { QELText } from '@/components/QELText';
import { qelincludeincartstyle } from '@/styles/cart';
import { useTheme } from '@/theme/ThemeProvider';

interface Props {
  /**
   * Doubles as the switch's accessibility label, so a screen reader names the switch with the
   * visible words.
   */
  label: string;
  isIncluded: boolean;
  onChange: (isIncluded: boolean) => void;
  /** The switch's test id. */
  testID: string;
  testIDs: { label: string };
  /**
   * Placed under the row in the same container, such as the straws' number and its sheet.
   */
  children?: ReactNode;
}

/** The switch for straws, utensils or the bag. */
export const UtensilRow = ({ label, isIncluded, onChange, testID, testIDs, children }: Props) => {
  const { theme } = useTheme();
  const styles = qelincludeincartstyle(theme);
  return (
    <View style={styles.switchContainerStyle}>
      <View style={styles.row}>
        <QELText style={styles.switchTextStyle} testID={testIDs.label}>
          {label}
        </QELText>
        <QELSwitch state={isIncluded} onSwitchChange={onChange} accessibilityLabel={label} testID={testID} />
      </View>
      {children}
    </View>
  );
};
