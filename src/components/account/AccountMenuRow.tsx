/*
 * Lays out one pressable line: an icon, a title with an optional note, and a second icon at the
 * end. `isExternal` changes only what is announced and drawn, namely the link role and the closing
 * icon; opening the page or the other app is entirely up to `onPress`.
 */
import { Pressable, View } from 'react-native';
import { screenNames } from '@/config/appConstants';
import type { IconName } from '@/icons/iconName';
import { qelaccountstyles } from '@/styles/accountMenu';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { Icon } from '../Icon';
import { QELText } from '../QELText';

interface Props {
  icon: IconName;
  title: string;
  /** The current state, such as a number. */
  note?: string;
  /** It opens another app. */
  isExternal?: boolean;
  /**
   * Has to do the opening itself, for external rows too.
   */
  onPress: () => void;
  testID?: string;
}

/** A row of the account menu that opens a page. */
export const AccountMenuRow = ({ icon, title, note, isExternal = false, onPress, testID }: Props) => {
  // An empty note is left out, whereas the text "0" is shown, since any non-empty string counts as
  // a note.
  const { theme } = useTheme();
  const styles = qelaccountstyles(theme);
  const { ink } = look(theme);
  return (
    <Pressable
      role={isExternal ? 'link' : 'button'}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      testID={testID}
    >
      <Icon name={icon} screen={screenNames.account} width={24} height={24} fill={ink} />
      <View style={styles.rowTexts}>
        <QELText style={styles.rowTitle} testID={tID('qelaccount/list-name')}>
          {title}
        </QELText>
        {!!note && <QELText style={styles.note}>{note}</QELText>}
      </View>
      <Icon name={isExternal ? 'openicon' : 'chevron-right'} width={24} height={24} fill={ink} />
    </Pressable>
  );
};
