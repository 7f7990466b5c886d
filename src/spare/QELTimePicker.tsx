/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { DayAndTimePicker } from '@/components/orderSetup/DayAndTimePicker';
import { QELButton } from '@/components/QELButton';
import { QELModal } from '@/components/QELModal';
import { QELTopBar } from '@/components/QELTopBar';
import { analyticsClick } from '@/services/analytics';
import { qeldatepickerstyles } from '@/styles/orderSetup';
import { useTheme } from '@/theme/ThemeProvider';
import { dateOf, type LocalTime, timeAtStore } from '@/utils/storeClock';
import { roundUpToQuarter } from '@/utils/timeSlots';
import { generateTimeSlots } from './timeSlots';
import { useTranslation } from './translate';

/** Asks for a time of day on the phone's clock and shows it. The chosen time goes nowhere else. */
export const QELTimePicker = () => {
  const { theme } = useTheme();
  const styles = qeldatepickerstyles(theme);
  const { t } = useTranslation();
  const [isOpen, setOpen] = useState(false);
  // The function form makes React round the clock only for the first render. Opened at 22:50, the
  // picker starts at 23:00.
  const [time, setTime] = useState(() => roundUpToQuarter(timeAtStore({})));
  // Holds finished text, not a time. Picking slots changes only `time`; the button keeps its old
  // text until `choose` runs.
  const [chosen, setChosen] = useState('Choose Time');

  // Records the press under the given name and flips the sheet, so it serves both opening and
  // closing. The modal's own onClose bypasses it and records no click.
  const toggle = (pressed: string) => {
    analyticsClick(pressed, 'Date Picker');
    setOpen(!isOpen);
  };
  // The day is compared with the clock at the moment of confirming. A time on 8 January confirmed
  // on the 9th gives "8-1-2025 9:15" instead of "Today 9:15".
  const choose = () => {
    setChosen(`${dateOf(time) === today() ? 'Today' : dayText(time)} ${clockText(time)}`);
    toggle('Place Order');
  };

  // The slots are built on the day that is already in `time`, so choosing one changes the hour and
  // minute but not the day, even if midnight passes meanwhile.
  return (
    <>
      <QELButton
        kind="forward"
        title={chosen}
        onPress={() => toggle(chosen)}
        testID={t('accessiblityLabel.showTimeTracker')}
      />
      <QELModal
        isVisible={isOpen}
        onClose={() => setOpen(false)}
        Content={
          <View style={styles.content}>
            <QELTopBar
              title="Select Order Ahead Time"
              leftIcon="arrow-left"
              testIDs={{ title: t('accessiblityLabel.selectOrderHead') }}
              onIconClick={() => toggle('Select Order Ahead Time')}
            />
            <ScrollView bounces={false} contentContainerStyle={styles.pickerBackground}>
              <DayAndTimePicker
                times={generateTimeSlots('00:00', '23:45').map((slot) => `${dateOf(time)}T${slot}`)}
                chosen={time}
                onChoose={setTime}
                today={today()}
              />
            </ScrollView>
            <View style={styles.confirmBtn}>
              <QELButton title="Place Order" onPress={choose} testID="confirm-time" />
            </View>
          </View>
        }
      />
    </>
  );
};

/**
 * A function and not a constant, so each call reads the clock again.
 */
const today = () => dateOf(timeAtStore({}));

/**
 * Splits at each character that is not a digit: "2025-01-08T23:00" becomes [2025, 1, 8, 23, 0].
 * Number drops leading zeros. The helpers below rely on this order, with the date in the first
 * three places and the clock time after them.
 */
const numbersOf = (time: LocalTime) => time.split(/\D/).map(Number);

/** "8-1-2025" */
const dayText = (time: LocalTime) => numbersOf(time).slice(0, 3).reverse().join('-');

/** "9:0" */
const clockText = (time: LocalTime) => numbersOf(time).slice(3).join(':');
