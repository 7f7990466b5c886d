/*
 * Lets the guest pick a time from two radio groups, a row of days and a grid of the times of one
 * day. The choice is not stored here: both groups are derived from times and chosen, and a press
 * reports a full date and time through onChoose, after which the parent has to pass the new
 * chosen. In a wide window each line holds one hour, with blanks for slots that are not available;
 * in a narrow one the times follow each other, three to a line.
 */
import { Pressable, ScrollView, useWindowDimensions, View } from 'react-native';
import { useArrowKeys } from '@/hooks/useArrowKeys';
import { useTranslation } from '@/i18n/translate';
import { qeldatepickerstyles } from '@/styles/orderSetup';
import { useTheme } from '@/theme/ThemeProvider';
import { dateToAMPMTime, formatTime } from '@/utils/dates';
import { addMinutes, dateOf, type LocalTime, timeOf } from '@/utils/storeClock';
import { tID } from '@/utils/testId';
import { nearestTime, SLOT_MINUTES } from '@/utils/timeSlots';
import { QELText } from '../QELText';

interface Props {
  /** The available times in order. */
  times: readonly LocalTime[];
  /**
   * Need not be among the times; then no time is marked, but a day is still shown.
   */
  chosen: LocalTime;
  onChoose: (time: LocalTime) => void;
  /** Today's date at the restaurant. */
  today: string;
}

/** A row of days and the times of the selected day, one hour per line if there is room. */
export const DayAndTimePicker = ({ times, chosen, onChoose, today }: Props) => {
  const { theme } = useTheme();
  const styles = qeldatepickerstyles(theme);
  const { t } = useTranslation();
  // The times are in order and a Set keeps that order, so the days are too.
  const days = [...new Set(times.map(dateOf))];
  // Falls back to the first available day. Without any times it is empty, and so are both groups.
  const day = days.includes(dateOf(chosen)) ? dateOf(chosen) : (days[0] ?? '');
  const dayTimes = times.filter((time) => dateOf(time) === day);
  // Keeps the time of day as far as possible: with 18:30 chosen, another day is searched for the
  // time nearest to 18:30. If there is none, the old choice is reported again.
  const chooseDay = (date: string) => onChoose(nearestTime(times, `${date}T${timeOf(chosen)}`) ?? chosen);
  const { width: windowWidth, fontScale } = useWindowDimensions();
  // Large fonts count like a small window: a width of 390 at a font scale of 1.3 leaves 300, which
  // is narrow.
  const isNarrow = windowWidth / fontScale < 350;
  const dayKeys = useArrowKeys(days, day, chooseDay);
  // The last argument has to match the number of columns drawn below.
  const timeKeys = useArrowKeys(dayTimes, chosen, onChoose, isNarrow ? 3 : COLUMNS);
  const widthStyle = isNarrow && styles.oneOfThree;

  return (
    <>
      <ScrollView
        horizontal
        role="radiogroup"
        showsHorizontalScrollIndicator={false}
        style={styles.days}
        contentContainerStyle={styles.dayRow}
        testID={tID('qeldatepicker/days')}
      >
        {days.map((date) => {
          const text = date === day ? [styles.text, styles.textChosen] : styles.text;
          // Only the date is printed from this; the hour merely completes the value for
          // formatTime.
          const noon = `${date}T12:00`;
          return (
            <Pressable
              key={date}
              role="radio"
              aria-checked={date === day}
              aria-label={formatTime(noon, 'dddd, MMMM D')}
              onPress={() => chooseDay(date)}
              style={({ pressed }) => [styles.day, date === day && styles.chosen, pressed && styles.pressed]}
              {...dayKeys(date)}
            >
              <QELText style={text}>{date === today ? t('orderinfooverlay.today') : formatTime(noon, 'ddd')}</QELText>
              <QELText style={[text, styles.date]}>{formatTime(noon, 'MMM D')}</QELText>
            </Pressable>
          );
        })}
      </ScrollView>
      <View role="radiogroup" style={styles.times} testID={tID('qeldatepicker/datePicker')}>
        {(isNarrow ? [...dayTimes, ...FILLERS] : quartersOf(dayTimes)).map((time) =>
          dayTimes.includes(time) ? (
            <Pressable
              key={time}
              role="radio"
              aria-checked={time === chosen}
              onPress={() => onChoose(time)}
              style={({ pressed }) => [
                styles.time,
                widthStyle,
                time === chosen && styles.chosen,
                pressed && styles.pressed,
              ]}
              {...timeKeys(time)}
            >
              <QELText style={[styles.text, time === chosen && styles.textChosen]}>{dateToAMPMTime(time)}</QELText>
            </Pressable>
          ) : (
            <View key={time} style={[styles.noTime, widthStyle]} />
          ),
        )}
      </View>
    </>
  );
};

/**
 * Slots of a quarter hour make 4 columns. The blanks come from quartersOf, which completes each
 * hour that has a time: if 11:30 is the first, 11:00 and 11:15 are blank. An hour without any time
 * gets no line.
 */
const COLUMNS = 60 / SLOT_MINUTES;
/** Keep the times in the last line as wide as the others. */
const FILLERS = ['one', 'two'];

/** All quarter hours within the range of these times. */
const quartersOf = (times: readonly LocalTime[]) =>
  [...new Set(times.map((time) => `${time.slice(0, -2)}00`))].flatMap((hour) =>
    Array.from({ length: COLUMNS }, (_, index) => addMinutes(hour, index * SLOT_MINUTES)),
  );
