/*
 * Renders a radio group with "as soon as possible" and "later", and below it a day and time picker
 * while a time is set. It keeps no state of its own: `time` decides which option is selected, and
 * both options and the picker hand a new value to `onChoose`, so nothing changes until the parent
 * passes a new `time`.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { sheduletimestyles } from '@/styles/orderSetup';
import { useTheme } from '@/theme/ThemeProvider';
import type { StoreLocation } from '@/types/store';
import { dateOf, type LocalTime, timeAtStore } from '@/utils/storeClock';
import { tID } from '@/utils/testId';
import { keepTimesTogether } from '@/utils/text';
import { orderTimes } from '@/utils/timeSlots';
import { QELTabButton } from '../QELTabButton';
import { QELText } from '../QELText';
import { DayAndTimePicker } from './DayAndTimePicker';

interface Props {
  store: StoreLocation | undefined;
  isDelivery: boolean;
  /** Empty for "as soon as possible". */
  time: LocalTime;
  /**
   * Only disables the first option. An empty `time` still shows that option as selected, even if
   * this is false.
   */
  canOrderNow: boolean;
  leadMinutes: number;
  /**
   * Used for both the list of times and the picker's `today`, so the two are worked out from the
   * same moment.
   */
  now: number;
  onChoose: (time: LocalTime) => void;
}

/** Chooses between "as soon as possible" and a scheduled time. */
export const QELScheduleTime = ({ store, isDelivery, time, canOrderNow, leadMinutes, now, onChoose }: Props) => {
  const { theme } = useTheme();
  const styles = sheduletimestyles(theme);
  const { t } = useTranslation();
  // Without a restaurant the list is empty, which disables "later".
  const times = store ? orderTimes(store, leadMinutes, now) : [];
  return (
    <View style={styles.container} testID={tID('qelscheduletime')}>
      <QELText accessibilityRole="header" style={styles.title} testID={tID('qelscheduletime/title')}>
        {t('orderinfooverlay.schedulefor')}
      </QELText>
      <View role="radiogroup" style={styles.options} testID={tID('qelscheduletime/options')}>
        <QELTabButton
          title={keepTimesTogether(t(isDelivery ? 'orderinfooverlay.asapdelivery' : 'orderinfooverlay.asap'))}
          accessibilityLabel={t(isDelivery ? 'orderinfooverlay.asapdelivery' : 'accessiblityLabel.asap')}
          isSelected={!time}
          disabled={!canOrderNow}
          onPress={() => onChoose('')}
          buttonStyle={styles.optionView}
          testID={tID('qelscheduletime/1')}
        />
        <QELTabButton
          title={t('orderinfooverlay.later')}
          isSelected={!!time}
          disabled={times.length === 0}
          onPress={() => {
            // Pressing "later" again keeps the time already chosen; only an empty one is replaced,
            // by the first time on offer.
            onChoose(time || times[0] || '');
            analyticsClick('Select Time', eventsConstants.screenName.datePicker);
          }}
          buttonStyle={styles.optionView}
          testID={tID('qelscheduletime/2')}
        />
      </View>
      {!!time && (
        <DayAndTimePicker
          times={times}
          chosen={time}
          onChoose={onChoose}
          today={dateOf(timeAtStore(store ?? {}, now))}
        />
      )}
    </View>
  );
};
