/*
 * Lets the host set or change a deadline and a spending limit, each in a row with its own button.
 * Both editors share one sheet, whose state says which of them to draw. The limits themselves
 * belong to the parent: they come in as props and each change goes back through one callback. A
 * choice is first handed to the parent, then reported to analytics, and then the sheet closes.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useAppSelector } from '@/hooks/store';
import { useSheet } from '@/hooks/useSheet';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick, analyticsLimitandTimeClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { groupStyles } from '@/styles/group';
import { useTheme } from '@/theme/ThemeProvider';
import type { StoreLocation } from '@/types/store';
import { formatSelectedDate } from '@/utils/orderTime';
import type { LocalTime } from '@/utils/storeClock';
import { tID } from '@/utils/testId';
import { QELDatePicker } from '../orderSetup/QELDatePicker';
import { QELButton } from '../QELButton';
import { QELErrorContainer } from '../QELErrorContainer';
import { QELModal } from '../QELModal';
import { QELText } from '../QELText';
import { QELCustomValueSetModal } from './QELCustomValueSetModal';

/** The host's deadline and spending limit. They are requests and prevent no order. */
export interface GroupOrderLimits {
  /** The deadline; empty for none. */
  orderBy: LocalTime;
  /** In dollars for each person; 0 for no limit. */
  limit: number;
}

interface Props {
  store: StoreLocation;
  /** The deadline is after the time of the order. */
  isDeadlineTooLate: boolean;
  limits: GroupOrderLimits;
  /**
   * Gets only the field that changed, so the parent has to merge it with the other one.
   */
  onChange: (limits: Partial<GroupOrderLimits>) => void;
}

export const GroupLimitFields = ({ store, isDeadlineTooLate, limits: { orderBy, limit }, onChange }: Props) => {
  const { t } = useTranslation();
  // Empty as long as the order has no scheduled date. The date picker receives it as the time of
  // the group order.
  const orderTime = useAppSelector(({ cartReducer }) => cartReducer.store.schedule?.date ?? '');
  // One sheet at a time, named by the row that opened it.
  const { shown, show, close, modal } = useSheet<'time' | 'limit'>();
  // The two rows treat "none" differently. Without a deadline the value is empty, so its row shows
  // neither a value nor a link to remove it. Without a limit the row shows a text for that, and a
  // limit of 25 shows as "$25".
  return (
    <>
      <Row
        title={t('orderinfooverlay.setOrderByTime')}
        value={orderBy && formatSelectedDate(orderBy, store).date}
        problem={
          isDeadlineTooLate && (
            <QELErrorContainer
              errorText={t('orderinfooverlay.setOrderByTimeError')}
              testIDs={{ message: tID('qelscheduletime/time-not-available') }}
            />
          )
        }
        note={t('orderinfooverlay.groupMemberText')}
        button={t('orderinfooverlay.ChooseTime')}
        testIDs={{
          title: tID('qelgrouptime/orderTime'),
          value: tID('qelscheduletime/time'),
          button: tID('qelscheduletime/Select-time'),
        }}
        onPress={() => {
          void show('time');
          analyticsClick('Select Time', eventsConstants.screenName.datePicker);
        }}
        onRemove={() => {
          // The empty string means no deadline. The row then loses its value and its remove link
          // once the parent passes the change back.
          onChange({ orderBy: '' });
          analyticsLimitandTimeClick('set_order_by_time', false);
        }}
      />
      <Row
        title={t('orderinfooverlay.setOrderLimit')}
        value={limit ? `$${limit}` : t('orderinfooverlay.noLimit')}
        note={t('orderinfooverlay.groupMemeberLimit')}
        button={t('groupOrder.change')}
        testIDs={{
          title: tID('qelscheduletimemodal/set-order-limit'),
          value: tID('qelscheduletimemodal/ASAP-Time'),
          button: tID('qelscheduletime/order-limit'),
        }}
        onPress={() => void show('limit')}
      />
      <QELModal
        {...modal}
        Content={
          shown === 'limit' ? (
            <QELCustomValueSetModal
              value={limit}
              passToParent={(amount) => {
                // An amount of 0 is passed on like any other and takes the limit away, which is
                // why this row needs no remove link. Analytics then gets false instead of true.
                onChange({ limit: amount });
                analyticsLimitandTimeClick('set_order_limit', amount > 0);
                void close();
              }}
              crossIconClick={() => void close()}
            />
          ) : (
            <QELDatePicker
              store={store}
              selectedDate={orderBy}
              groupOrderTime={orderTime}
              timeSelectionHandler={(time) => {
                // The time goes to the parent unchanged; only analytics needs it as a yes or no,
                // with false for an empty one.
                onChange({ orderBy: time });
                analyticsLimitandTimeClick('set_order_by_time', !!time);
                void close();
              }}
              onCloseDateModal={() => void close()}
            />
          )
        }
      />
    </>
  );
};

/**
 * What differs between the two rows. The handlers come from the parent component, so a row knows
 * nothing of the sheet.
 */
interface RowProps {
  title: string;
  /**
   * If empty, the value is left out, and so is the remove link.
   */
  value: string;
  /** Right below the value, where small phones show it too. */
  problem?: ReactNode;
  note: string;
  button: string;
  onPress: () => void;
  /**
   * Without it the row has no remove link, even when there is a value.
   */
  onRemove?: () => void;
  testIDs: { title: string; value: string; button: string };
}

/**
 * Texts on one side and links on the other. The problem is rendered where it is given, and a false
 * one draws nothing.
 */
const Row = (props: RowProps) => {
  const { theme } = useTheme();
  const styles = groupStyles(theme);
  const { t } = useTranslation();
  // The spoken label adds the title of the row, because a link such as "change" alone would not
  // say what it changes.
  const link = (title: string, onPress: () => void, testID?: string) => (
    <QELButton
      kind="link"
      title={title}
      accessibilityLabel={`${title}: ${props.title}`}
      onPress={onPress}
      containerStyle={styles.limitLink}
      testID={testID}
    />
  );
  // The double negation turns an empty value into false. A bare empty string would otherwise be
  // left as a child of a View, where React Native expects text to be inside a text component.
  return (
    <View style={styles.limit}>
      <View style={styles.limitTexts}>
        <QELText style={styles.strong} testID={props.testIDs.title}>
          {props.title}
        </QELText>
        {!!props.value && (
          <QELText style={styles.value} testID={props.testIDs.value}>
            {props.value}
          </QELText>
        )}
        {props.problem}
        <QELText style={styles.small}>{props.note}</QELText>
      </View>
      <View>
        {link(props.button, props.onPress, props.testIDs.button)}
        {!!props.value && props.onRemove && link(t('cart.remove'), props.onRemove)}
      </View>
    </View>
  );
};
