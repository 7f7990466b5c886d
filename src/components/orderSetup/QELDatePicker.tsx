/*
 * Asks for a time out of those possible at one restaurant, for an order or for the deadline of a
 * group order. The list of times is computed on each render from the restaurant and the current
 * time, and the guest's pick counts only while it is in that list. What is displayed and confirmed
 * is therefore the checked time, not the raw pick. Days are counted by the restaurant's clock,
 * which also determines what the picker calls today.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useCurrentTime } from '@/hooks/useCurrentTime';
import { useRemoteConfigNumber } from '@/hooks/useRemoteConfigNumber';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { qeldatepickerstyles } from '@/styles/orderSetup';
import { useTheme } from '@/theme/ThemeProvider';
import type { StoreLocation } from '@/types/store';
import { formatSelectedDate } from '@/utils/orderTime';
import { dateOf, type LocalTime, timeAtStore } from '@/utils/storeClock';
import { tID } from '@/utils/testId';
import { deadlineTimes, orderTimes } from '@/utils/timeSlots';
import { QELButton } from '../QELButton';
import { QELText } from '../QELText';
import { QELTopBar } from '../QELTopBar';
import { DayAndTimePicker } from './DayAndTimePicker';

/**
 * Whether groupOrderTime is given at all switches the sheet between its two uses; selectedDate
 * merely sets the initial pick.
 */
interface Props {
  store: StoreLocation;
  /** The previously chosen time. */
  selectedDate?: LocalTime;
  /** Set for the deadline of a group order: the time of that order, empty for "as soon as possible". */
  groupOrderTime?: LocalTime;
  /** Receives the confirmed time. The button shows progress until the promise resolves. */
  timeSelectionHandler: (time: LocalTime) => unknown;
  onCloseDateModal: () => void;
}

/** The content of a sheet that asks for an order's time at one restaurant. */
export const QELDatePicker = ({ store, selectedDate = '', groupOrderTime, ...props }: Props) => {
  const { theme } = useTheme();
  const styles = qeldatepickerstyles(theme);
  const { t } = useTranslation();
  const now = useCurrentTime();
  const leadMinutes = useRemoteConfigNumber('orderAheadTime');
  // Compared with undefined because an empty string is a valid value: a group order for "as soon
  // as possible" has a deadline too. A test for truth would treat it as an ordinary order.
  const isForGroup = groupOrderTime !== undefined;
  const times = isForGroup ? deadlineTimes(store, groupOrderTime, now) : orderTimes(store, leadMinutes, now);
  // Keeps the pick even after it has dropped out of the list. If 12:15 was picked and the list now
  // starts at 12:30, then 12:30 is shown and confirmed. With an empty list the result is an empty
  // string, which disables the button.
  const [pickedTime, setPickedTime] = useState(selectedDate);
  const [isBusy, run] = useBusyButton();
  // if the picked time has passed meanwhile, take the next one
  const chosen = times.includes(pickedTime) ? pickedTime : (times[0] ?? '');

  const { date } = formatSelectedDate(chosen, store, now);
  // An ordinary order shows restaurant and date together. A deadline shows the date alone, and an
  // empty date stays empty instead of leaving a name with a dangling dot.
  const summary = isForGroup || !date ? date : `${store.locationName} · ${date}`;

  const confirm = () => {
    analyticsClick(clickName('datePicker.confirm'), SCREEN);
    // The async wrapper turns a handler without a promise into one, and an exception thrown by it
    // into a rejection, so run gets a promise in each case.
    run(async () => props.timeSelectionHandler(chosen));
  };

  return (
    <View style={styles.content}>
      <QELTopBar
        title={t(isForGroup ? 'orderinfooverlay.ChooseTime' : 'datePicker.selectOrderAheadTime')}
        leftIcon="arrow-left"
        testIDs={{ back: tID('qeldatepicker/showTimePickerCancel'), title: 'date-picker-button' }}
        onIconClick={props.onCloseDateModal}
      />
      <ScrollView bounces={false} contentContainerStyle={styles.pickerBackground}>
        <DayAndTimePicker
          times={times}
          chosen={chosen}
          onChoose={setPickedTime}
          today={dateOf(timeAtStore(store, now))}
        />
      </ScrollView>
      <View style={styles.confirmBtn}>
        <QELText style={styles.selectedDateStyle}>{summary}</QELText>
        <QELButton
          title={t('datePicker.confirm')}
          onPress={confirm}
          disabled={!chosen}
          busy={isBusy}
          testID={tID('qeldatepicker/dateTimePicckerSave')}
        />
      </View>
    </View>
  );
};

const SCREEN = 'Date Picker';
