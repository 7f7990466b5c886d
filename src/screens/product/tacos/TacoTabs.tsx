/*
 * Draws a tab for each taco and derives its look from comparing its index with the progress. It
 * keeps no state of its own: a press hands the index to onPress, and the active tab moves only
 * when the parent passes new progress.
 */
import { View } from 'react-native';
import { Icon } from '@/components/Icon';
import { QELText } from '@/components/QELText';
import { SelectableControl } from '@/components/SelectableControl';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { look } from '@/styles/look';
import { qelHorizontalTabs } from '@/styles/tacos';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import type { PackProgress, Taco } from './pack';

interface Props {
  tacos: readonly Taco[];
  /**
   * Both indexes must already be limited to the pack. With the infinite values of COMPLETE, no
   * index would equal current and no tab would be active.
   */
  progress: PackProgress;
  onPress: (index: number) => void;
}

/** The tabs of a pack's tacos. Tacos that have not been started cannot be opened. */
export const TacoTabs = ({ tacos, progress, onPress }: Props) => {
  const { theme } = useTheme();
  const styles = qelHorizontalTabs(theme);
  const { ink, subtle } = look(theme);
  const press = (index: number, name: string) => {
    onPress(index);
    analyticsClick(name, eventsConstants.screenName.menu);
  };
  return (
    <View role="tablist" style={styles.tabs} testID={tID('qelhorizontaltabs')}>
      {tacos.map(({ key, name }, index) => {
        const isActive = index === progress.current;
        // The active tab is excluded so that it shows the edit icon alone. With current 1 and
        // lastStarted 2 in a pack of four, tabs 0 and 2 get the checkmark, tab 1 is active and tab
        // 3 is disabled.
        const isStarted = index <= progress.lastStarted && !isActive;
        return (
          <SelectableControl
            key={key}
            role="tab"
            isOn={isActive}
            disabled={index > progress.lastStarted}
            accessibilityLabel={name}
            onPress={() => press(index, name)}
            style={[styles.tab, isStarted && styles.made, isActive && styles.active]}
            testID={tID(`qelhorizontaltabs/tab_${index}`)}
          >
            <QELText style={[styles.text, isActive && styles.activeText]}>{name}</QELText>
            {isActive && <Icon name="edit" width={12} height={12} fill={ink} />}
            {isStarted && <Icon name="checkmark-circle-black" width={12} height={12} fill={subtle} />}
          </SelectableControl>
        );
      })}
    </View>
  );
};
