/*
 * Shows a restaurant's status for today in a row that can be pressed, and the hours of the week
 * below it. The caller works out the status; here it selects the label, the colour and the text of
 * the top row. The weekly rows come from the store's own hours, and the one for today is
 * emphasised. Whether the week is visible is local state that starts as open.
 */
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { Icon } from '@/components/Icon';
import { QELText } from '@/components/QELText';
import { StoreStatusDot } from '@/components/stores/QELStoreStatus';
import { serviceConstants } from '@/config/serviceConstants';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { look } from '@/styles/look';
import { qelworkinghourstyles } from '@/styles/stores';
import { colorConstants } from '@/theme/palettes';
import { useTheme } from '@/theme/ThemeProvider';
import { type DayStatus, getWorkingHours, type StoreHours, timeConvert } from '@/utils/hours';
import { timeAtStore, weekdayOf } from '@/utils/storeClock';
import { tID } from '@/utils/testId';
import { capitalizeFirstLetter } from '@/utils/text';

/** Today's hours, and the week's hours in a part that can be closed. */
export const QELWorkingHours = ({ store, status, now }: { store: StoreHours; status: DayStatus; now?: number }) => {
  const { theme } = useTheme();
  const styles = qelworkinghourstyles(theme);
  const [isExpanded, setExpanded] = useState(true);
  const { label, color } = titles[status.storeStatus];
  // The weekday is taken from the time at the restaurant, which can be on another date than the
  // phone. It has to be spelled as in the weekly rows, or no row is emphasised.
  const today = weekdayOf(timeAtStore(store, now));
  // Hours appear for the open status alone. For closing and closed the status brings its own
  // message, and when that is empty the line is left out.
  const line = status.storeStatus === open ? hoursLine(status.startTime, status.endTime) : status.message;
  return (
    <View>
      <Pressable
        role="button"
        aria-expanded={isExpanded}
        onPress={() => {
          // The event is sent for opening and for closing the week alike, and names the status
          // label, not the new state.
          setExpanded(!isExpanded);
          analyticsClick(label, eventsConstants.screenName.datePicker);
        }}
        style={({ pressed }) => [styles.workingOpen, pressed && styles.pressed]}
        testID={tID('qelworkinghours/button')}
      >
        <StoreStatusDot color={color} />
        <View style={styles.statusRow}>
          <QELText style={styles.todayTitle} testID={tID('qelworkinghours/titleText')}>
            {label}
          </QELText>
          {!!line && (
            <QELText style={styles.hoursTitle} testID={tID('qelworkinghours/statusMessage')}>
              {line}
            </QELText>
          )}
        </View>
        <Icon
          name={isExpanded ? 'dropup-icon' : 'dropdown-icon'}
          width={22}
          height={22}
          fill={look(theme).ink}
          testID={tID(`qelworkinghours/${label} ${isExpanded ? 'expanded' : 'collapse'}`)}
        />
      </Pressable>
      {isExpanded &&
        getWorkingHours(store.workingHours).map(({ day: weekday, from, to }) => {
          // This is false on other days, which React Native ignores in a list of styles.
          const emphasis = weekday === today && styles.today;
          return (
            <View key={weekday} style={styles.dayRow}>
              <QELText style={[styles.weekdayTitle, emphasis]} testID={tID('qelworkinghours/dayname')}>
                {capitalizeFirstLetter(weekday)}
              </QELText>
              <QELText style={[styles.hours, emphasis]} testID={tID('qelworkinghours/start-endtime')}>
                {hoursLine(from, to)}
              </QELText>
            </View>
          );
        })}
    </View>
  );
};

/**
 * These values are the keys of the table below, so they must be declared before it.
 */
const { open, closing, closed } = serviceConstants.listItem;

/**
 * The type asks for an entry per status, so a new status needs a label and a colour here. The
 * label is also part of the analytics event and of the icon's test ID, so rewording it changes
 * those too.
 */
const titles: Record<DayStatus['storeStatus'], { label: string; color: string }> = {
  [open]: { label: 'Open Today', color: colorConstants.formfieldopen },
  [closing]: { label: 'Closing Today', color: colorConstants.warning },
  [closed]: { label: 'Closed Today', color: colorConstants.formfieldserror },
};

/** "7:00 am - 9:00 pm" */
const hoursLine = (from: string, to: string) => `${timeConvert(from)} - ${timeConvert(to)}`;
