import type { ReactNode } from 'react';
import { Keyboard, View } from 'react-native';
import { headerStyles } from '@/styles/headers';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { QELText } from './QELText';
import { SelectableControl } from './SelectableControl';

export interface TabEntry {
  TabTitle: string;
  accessibilityLabel?: string;
  /** The number of entries on its page, shown as a badge. */
  count?: number;
  Component: ReactNode;
}

interface Props {
  tabs: readonly TabEntry[];
  chosen: number;
  onChoose: (index: number) => void;
}

/** A strip of tabs above the selected page. Only that page is rendered, and it starts fresh each time. */
export const TabbedView = ({ tabs, chosen, onChoose }: Props) => {
  const { theme } = useTheme();
  const styles = headerStyles(theme);
  const choose = (index: number) => {
    Keyboard.dismiss();
    onChoose(index);
  };
  return (
    <>
      <View role="tablist" style={styles.tabs} testID={tID('qeltoggle')}>
        {tabs.map(({ TabTitle, accessibilityLabel, count }, index) => (
          <SelectableControl
            key={TabTitle}
            role="tab"
            isOn={index === chosen}
            accessibilityLabel={accessibilityLabel || TabTitle}
            onPress={() => choose(index)}
            style={styles.tab}
            testID={tID('qelstoresearchitem/TabTitle')}
          >
            <QELText
              style={[styles.tabTitle, index === chosen && styles.tabTitleChosen]}
              testID={tID(`qelstoresearchitem/${TabTitle}`)}
            >
              {TabTitle}
            </QELText>
            {count !== undefined && (
              <View style={styles.tabCount}>
                <QELText style={styles.tabCountText}>{count}</QELText>
              </View>
            )}
            <View style={[styles.underline, index === chosen && styles.underlineChosen]} />
          </SelectableControl>
        ))}
      </View>
      {tabs[chosen]?.Component}
    </>
  );
};
