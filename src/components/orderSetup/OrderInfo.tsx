/*
 * Lets the guest edit a draft of handoff, place and time, and hands the finished setup to the
 * caller. The draft holds the edits; on each render draftedSetup merges it with the cart selection
 * into the setup that the form displays, checks and confirms. Tabs, restaurant list, time picker
 * and the address lookup all write through one change function, which also tells the caller that a
 * former refusal is outdated. Searching leaves the form with the raw draft, so that the caller can
 * bring it back as the starting point.
 */
import { type ComponentRef, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { serviceConstants } from '@/config/serviceConstants';
import { useAppSelector } from '@/hooks/store';
import { useMinute } from '@/hooks/useMinute';
import { useRemoteConfigNumber } from '@/hooks/useRemoteConfigNumber';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import type { Setup } from '@/store/cart/selection';
import { qelpickuptabstyles } from '@/styles/orderSetup';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { QELButton } from '../QELButton';
import { QELErrorContainer } from '../QELErrorContainer';
import { QELText } from '../QELText';
import { QELTopBar } from '../QELTopBar';
import { QELTabMenu } from '../stores/QELTabMenu';
import { DeliveryAddress } from './DeliveryAddress';
import { canOrderNow, type Draft, draftedSetup, obstacleTo, startDraft } from './draft';
import { noteFor } from './noteFor';
import { QELScheduleTime } from './QELScheduleTime';
import { StorePicks } from './StorePicks';
import { useOwnAddress } from './useOwnAddress';

/**
 * The caller owns the running confirmation and its refusal; the form keeps just the draft and the
 * moment of the last press.
 */
interface Props {
  /** What the guest had changed before they searched for a restaurant or an address. */
  begun?: Draft;
  /** The guest has pressed a button for changing the time. */
  isForTime?: boolean;
  /** A confirmation is running. */
  isBusy: boolean;
  /** Why the last confirmation failed. */
  refusal: string;
  /** The guest has changed something since then. */
  onChange: () => void;
  /**
   * Receives the merged setup, not the draft, and is called only if obstacleTo finds nothing at
   * the moment of the press.
   */
  onConfirm: (setup: Setup) => void;
  /** The guest wants to search for a restaurant or an address. */
  onSearch: (draft: Draft) => void;
  onClose: () => void;
}

/** The form for handoff, place and time. Nothing applies before it is confirmed. */
export const OrderInfo = ({
  begun,
  isForTime = false,
  isBusy,
  refusal,
  onChange,
  onConfirm,
  onSearch,
  onClose,
}: Props) => {
  const { theme } = useTheme();
  const styles = qelpickuptabstyles(theme);
  const { t } = useTranslation();
  const selection = useAppSelector(({ cartReducer }) => cartReducer.store);
  const rewards = useAppSelector(({ cartReducer }) => cartReducer.Cart.appliedrewards);
  const group = useAppSelector(({ cartReducer }) => cartReducer.groupOrder.groupName);
  // Goes both into the merged setup and to the time picker, so that the two work with the same
  // lead time.
  const leadMinutes = useRemoteConfigNumber('orderAheadTime');
  // The moment of the last press on confirm, 0 before the first one, so that the maximum below is
  // then simply the minute from the hook.
  const [pressed, setPressed] = useState(0);
  // The later of the two counts. If the hook still says 12:00:00 and the guest presses at
  // 12:00:40, the form is checked against 12:00:40 until the hook returns a later time.
  const now = Math.max(useMinute(), pressed);

  // The initializer runs on mount only. A later change of begun or of the selection does not
  // replace what the guest has edited.
  const [draft, setDraft] = useState(() => begun ?? startDraft(selection));
  // Derived on each render instead of kept in state, so that a new selection or lead time takes
  // effect without touching the draft.
  const setup = draftedSetup(selection, draft, leadMinutes);
  // Merges into the draft of the current render, so two calls from the same render would lose the
  // changes of the first. Fields that belong together must go into one call. The time of the edit
  // is recorded in since.
  const change = (changes: Partial<Draft>) => {
    setDraft({ ...draft, ...changes, since: Date.now() });
    onChange();
  };

  const confirm = () => {
    analyticsClick(clickName('orderinfooverlay.confirm'), eventsConstants.screenName.orderInfoBanner);
    // the restaurant may have closed since it was shown
    setPressed(Date.now());
    // The new press time reaches now only with the next render, so this check leaves now out
    // instead of passing the value from before the press. If it finds an obstacle, nothing is
    // sent, and the next render checks again with the later time.
    if (!obstacleTo(setup)) onConfirm(setup);
  };
  const leave = () => {
    analyticsClick(clickName('orderinfooverlay.enterAddress'), eventsConstants.screenName.orderOverlay);
    onSearch(draft);
  };

  const isDelivery = setup.handoff === serviceConstants.cart.deliveryMode;
  // Delivery is chosen but no address line is known, neither from the draft nor from the
  // selection. This is the case for which the guest's own address is looked up.
  const isWithout = isDelivery && !setup.address.line;
  // An address that is found enters the draft like an edit by the guest, including the call of
  // onChange.
  const { isLooking, failure, lookAgain } = useOwnAddress(isWithout, setup.time, (brought) => change({ brought }));
  const obstacle = obstacleTo(setup, now);
  // A refusal comes first, then silence while the address is looked up, then the failed lookup,
  // then the obstacle. The button depends on the obstacle alone: after a refusal without an
  // obstacle the message shows, and the guest can still press again.
  const error = refusal || (isLooking ? '' : failure || obstacle);

  // scrolls to the times when they open
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  // Distance of the time section from the top of the scrolled content; 0 means that it has not
  // been laid out yet.
  const timesAt = useRef(0);
  // A pending wish to scroll. It is a ref because setting it needs no render.
  const isTimeAsked = useRef(isForTime);
  // Called both when the content changes its size and when the time section is laid out, since
  // either can come first. It scrolls once the wish and the offset are both there, then clears the
  // wish so that later layouts don't move the page under the guest's finger. An offset of 420
  // scrolls to 412, which leaves a small gap above.
  const showTimes = () => {
    if (!isTimeAsked.current || !timesAt.current) return;
    scroller.current?.scrollTo({ y: timesAt.current - 8 });
    isTimeAsked.current = false;
  };

  return (
    <View style={styles.container}>
      <QELTopBar
        title={group ? t('groupOrder.orderInfoTitle', { title: group }) : t('orderinfooverlay.orderinfo')}
        titleAccessibilityTestID={tID('qelscheduletimemodal/order-info')}
        leftIcon="arrow-left"
        leftAccessibilityTestID={tID('qelscheduletimemodal/back')}
        onIconClick={onClose}
      />
      <ScrollView
        ref={scroller}
        bounces={false}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.viewContainer}
        onContentSizeChange={showTimes}
      >
        <QELTabMenu selected={setup.handoff} clickHandler={(handoff) => change({ handoff })} />
        <View style={styles.addressContainer}>
          <QELText accessibilityRole="header" style={styles.titleText} testID="restaurant-name">
            {t(isDelivery ? 'orderinfooverlay.deliverAddress' : 'orderinfooverlay.yourRestarant')}
          </QELText>
          {isDelivery ? (
            <DeliveryAddress
              address={setup.address}
              isLooking={isLooking}
              onEdit={leave}
              onLookAgain={failure ? lookAgain : undefined}
            />
          ) : (
            <StorePicks chosen={setup.store} onChoose={(picked) => change({ picked })} onSearch={leave} now={now} />
          )}
        </View>
        <View
          onLayout={({ nativeEvent }) => {
            // The section is a direct child of the scrolled content, so its y can serve as a
            // scroll position as it is.
            timesAt.current = nativeEvent.layout.y;
            showTimes();
          }}
        >
          <QELScheduleTime
            store={setup.store}
            isDelivery={isDelivery}
            time={setup.time}
            canOrderNow={canOrderNow(setup.store, !!selection.schedule?.date, now)}
            leadMinutes={leadMinutes}
            now={now}
            onChoose={(time) => {
              // Going from no time to a time asks for a scroll; switching between two times or
              // back to none does not. Set before the change, so that the layout following the
              // render finds it.
              isTimeAsked.current = !!time && !setup.time;
              change({ time });
            }}
          />
        </View>
      </ScrollView>
      <View style={styles.confirmButtonView}>
        {error ? (
          <QELErrorContainer errorText={error} />
        ) : (
          <QELText style={styles.note}>{noteFor(setup, selection, rewards, now)}</QELText>
        )}
        <QELButton
          title={t('orderinfooverlay.confirm')}
          onPress={confirm}
          disabled={!!obstacle}
          busy={isBusy}
          testID={tID('qeloverlay/confirm-address')}
        />
      </View>
    </View>
  );
};
