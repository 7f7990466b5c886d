/*
 * Draws a row of tabs and, below it, the page at index `chosen`. The choice belongs to the parent:
 * a press only reports an index through `onChoose`, and nothing changes until the parent passes a
 * new `chosen`. An index outside `tabs` marks no tab and renders no page.
 */
import type { ReactNode } from 'react';
import { Keyboard, View } from 'react-native';
import { headerStyles } from '@/styles/headers';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { QELText } from './QELText';
import { SelectableControl } from './SelectableControl';

export interface TabEntry {
  /**
   * Doubles as the React key, so titles must differ within one strip.
   */
  TabTitle: string;
  accessibilityLabel?: string;
  /** The number of entries on its page, shown as a badge. */
  count?: number;
  /**
   * React carries state over between elements of the same type and key in this place, so pages
   * built from the same component need different keys to start fresh.
   */
  Component: ReactNode;
  testID?: string;
}

interface Props {
  tabs: readonly TabEntry[];
  chosen: number;
  onChoose: (index: number) => void;
  testID?: string;
  /** The test ids of each tab's texts. */
  testIDs?: { title: string; count: string };
}

/** A strip of tabs above the selected page. Only that page is rendered, and it starts fresh each time. */
export const TabbedView = ({ tabs, chosen, onChoose, testID, testIDs }: Props) => {
  const { theme } = useTheme();
  const styles = headerStyles(theme);
  // Puts the keyboard away first, because the page with the focused field may be gone once the
  // parent reacts. A press on the tab already chosen is reported too.
  const choose = (index: number) => {
    Keyboard.dismiss();
    onChoose(index);
  };
  // A `count` of 0 still gets a badge; only `undefined` hides it. An empty `accessibilityLabel`
  // falls back to the title.
  return (
    <>
      <View role="tablist" style={styles.tabs} testID={testID ?? tID('qeltoggle')}>
        {tabs.map(({ TabTitle, accessibilityLabel, count, ...tab }, index) => (
          <SelectableControl
            key={TabTitle}
            role="tab"
            isOn={index === chosen}
            accessibilityLabel={accessibilityLabel || TabTitle}
            onPress={() => choose(index)}
            style={styles.tab}
            testID={tab.testID ?? tID('qelstoresearchitem/TabTitle')}
          >
            <QELText
              style={[styles.tabTitle, index === chosen && styles.tabTitleChosen]}
              testID={testIDs?.title ?? tID(`qelstoresearchitem/${TabTitle}`)}
            >
              {TabTitle}
            </QELText>
            {count !== undefined && (
              <View style={styles.tabCount}>
                <QELText style={styles.tabCountText} testID={testIDs?.count}>
                  {count}
                </QELText>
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
