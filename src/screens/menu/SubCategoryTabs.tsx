/*
 * Draws a horizontally scrolling strip of tabs and reports presses. Which tab is on is decided by
 * the caller: a press only calls onTabChange, and the mark moves once a new chosen tab is passed
 * in.
 */
import { ScrollView, View } from 'react-native';
import { QELText } from '@/components/QELText';
import { SelectableControl } from '@/components/SelectableControl';
import { qelmenusubcategorystyle } from '@/styles/menu';
import { useTheme } from '@/theme/ThemeProvider';
import type { MenuSubCategory } from '@/types/menu';
import { tID } from '@/utils/testId';

interface Props {
  tabs: readonly MenuSubCategory[];
  /**
   * If this is undefined or not among the tabs, no tab is marked.
   */
  chosen?: MenuSubCategory;
  onTabChange: (tab: MenuSubCategory) => void;
}

/** The tabs of a category. */
export const SubCategoryTabs = ({ tabs, chosen, onTabChange }: Props) => {
  const { theme } = useTheme();
  const styles = qelmenusubcategorystyle(theme);
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      horizontal
      showsHorizontalScrollIndicator={false}
      role="tablist"
      style={styles.strip}
      contentContainerStyle={styles.tabs}
      testID={tID('qeltoggle')}
    >
      {tabs.map((tab, index) => {
        // Compares ids and not objects, so the mark survives a reload that creates new objects for
        // the same tabs. The spoken number starts at one: the tab at index 0 is read as "Tab 1".
        const isOn = tab.id === chosen?.id;
        return (
          <SelectableControl
            key={tab.id}
            role="tab"
            isOn={isOn}
            accessibilityLabel={`Tab ${index + 1}: ${tab.name}`}
            onPress={() => onTabChange(tab)}
            style={styles.tab}
            testID={tID(`qelstoresearchitem/${tab.name.toLowerCase()}`)}
          >
            <QELText style={[styles.tabTitle, isOn && styles.tabTitleChosen]}>{tab.name}</QELText>
            <View style={[styles.underline, isOn && styles.underlineChosen]} />
          </SelectableControl>
        );
      })}
    </ScrollView>
  );
};
