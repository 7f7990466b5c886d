/*
 * Lays out one setting as an optional mark, a title with an optional note, and a switch. The row
 * keeps no state of its own: isOn comes from the parent and a press goes back through onChange, so
 * the parent has to store the change and pass it in again.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { QELSwitch } from '@/components/QELSwitch';
import { QELText } from '@/components/QELText';
import { qelaccountstyles } from '@/styles/accountMenu';
import { useTheme } from '@/theme/ThemeProvider';

interface Props {
  /** Before the texts. */
  mark?: ReactNode;
  /**
   * Also names the switch for screen readers, so it should differ between the rows of a page.
   */
  title: string;
  /** Explains the setting. */
  note?: string;
  isOn: boolean;
  onChange: (isOn: boolean) => void;
  disabled?: boolean;
  /** The switch's test id. */
  testID?: string;
  testIDs?: { title?: string; note?: string };
}

/** A setting with its switch. */
export const SettingRow = ({ mark, title, note, isOn, onChange, disabled, testID, testIDs }: Props) => {
  const { theme } = useTheme();
  const styles = qelaccountstyles(theme);
  // An empty note counts like a missing one: !! turns '' into false, which leaves no bare string
  // to render inside the View.
  return (
    <View style={styles.row}>
      {mark}
      <View style={styles.rowTexts}>
        <QELText style={styles.settingTitle} testID={testIDs?.title}>
          {title}
        </QELText>
        {!!note && (
          <QELText style={styles.note} testID={testIDs?.note}>
            {note}
          </QELText>
        )}
      </View>
      <QELSwitch
        state={isOn}
        onSwitchChange={onChange}
        disabled={disabled}
        accessibilityLabel={title}
        testID={testID}
      />
    </View>
  );
};
