/*
 * Renders pickup and delivery as a group of two tabs of which one is selected. It keeps no
 * selection itself: a press passes the tab's id up through `clickHandler`, and the highlight moves
 * only when the parent passes a new `selected`. Each press is also reported to analytics.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { IconName } from '@/icons/iconName';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { qeltabmenustyles } from '@/styles/stores';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { QELTabButton } from '../QELTabButton';

export interface HandoffTabEntry {
  /** 1 for pickup, 2 for delivery. */
  id: 1 | 2;
  title: 'PICKUP' | 'DELIVERY';
  icon: IconName;
  testID: string;
}

/**
 * The order here is the order on the screen. The id doubles as the position read aloud, as in
 * "PICKUP tabs 1 of 2.", so ids have to count up from 1 in step with the entries.
 */
const tabs: readonly HandoffTabEntry[] = [
  { id: 1, title: 'PICKUP', icon: 'delivery', testID: tID('qeltabmenu/pickup-selected') },
  { id: 2, title: 'DELIVERY', icon: 'drive-thru', testID: tID('qeltabmenu/delivery-selected') },
];

interface Props {
  selected: HandoffTabEntry['id'];
  /** Called with each pressed tab, even the selected one. */
  clickHandler: (id: HandoffTabEntry['id']) => void;
  containerStyles?: StyleProp<ViewStyle>;
}

/** The tabs for pickup and delivery. */
export const QELTabMenu = ({ selected, clickHandler, containerStyles }: Props) => {
  const { theme } = useTheme();
  const styles = qeltabmenustyles(theme);
  return (
    <View role="radiogroup" style={[styles.container, containerStyles]}>
      {tabs.map(({ id, title, icon, testID }) => (
        <QELTabButton
          key={id}
          title={title}
          iconName={icon}
          isSelected={id === selected}
          onPress={() => {
            // The parent hears of the press first. If its handler throws, the click is not
            // reported.
            clickHandler(id);
            analyticsClick(title, eventsConstants.screenName.menu);
          }}
          buttonStyle={[styles.buttonStyle, id !== selected && styles.notSelected]}
          accessibilityLabel={`${title} tabs ${id} of ${tabs.length}.`}
          testID={testID}
        />
      ))}
    </View>
  );
};
