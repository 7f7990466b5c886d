/*
 * Edits handoff, place and time as a draft bound to the current group order, and gives the result
 * to the caller. On each render setupOfDraft lays the draft over the cart selection; the form
 * shows that setup, and setupProblem decides whether it can be confirmed. Edits and a looked-up
 * address pass through change, which stamps the draft and reports to the caller. Both ways out
 * carry the draft: confirming sends it along with the setup, searching sends it alone.
 */
import { type ComponentRef, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { serviceConstants } from '@/config/serviceConstants';
import { useAppSelector } from '@/hooks/store';
import { useCurrentTime } from '@/hooks/useCurrentTime';
import { useRemoteConfigNumber } from '@/hooks/useRemoteConfigNumber';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import type { OrderSetupValues } from '@/store/cart/selection';
import { qelpickuptabstyles } from '@/styles/orderSetup';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { QELButton } from '../QELButton';
import { QELErrorContainer } from '../QELErrorContainer';
import { QELText } from '../QELText';
import { QELTopBar } from '../QELTopBar';
import { QELTabMenu } from '../stores/QELTabMenu';
import { DeliveryAddressCard } from './DeliveryAddressCard';
import { canChooseAsap, type SetupDraft, setupOfDraft, setupProblem, startSetupDraft } from './draft';
import { PickupStores } from './PickupStores';
import { QELScheduleTime } from './QELScheduleTime';
import { changesHandoff, setupNote } from './setupNote';
import { useSavedDeliveryAddress } from './useSavedDeliveryAddress';

/**
 * Confirmation state comes from outside: the caller sets isBusy and refusal, and learns through
 * onChange when a refusal no longer fits the form.
 */
interface Props {
  /** The draft with which the sheet opens. Ignored if another group order has begun since. */
  initialDraft?: SetupDraft;
  /** The guest has pressed a button for changing the time. */
  isTimeChange?: boolean;
  /** A confirmation is running. */
  isBusy: boolean;
  /** Why the last confirmation failed. */
  refusal: string;
  /** The guest has changed something since then. */
  onChange: () => void;
  /**
   * Gets the draft besides the merged setup, so the caller still has the guest's own edits after
   * the press. Not called while setupProblem reports something.
   */
  onConfirm: (setup: OrderSetupValues, draft: SetupDraft) => void;
  /** The guest wants to search for a restaurant or an address. */
  onSearch: (draft: SetupDraft) => void;
  onClose: () => void;
}

/** The form for handoff, place and time. Nothing applies before it is confirmed. */
export const OrderSetupForm = ({
  initialDraft,
  isTimeChange = false,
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
  // The whole cart state is selected because startSetupDraft takes it as its argument. The form
  // therefore renders again on any change in the cart.
  const order = useAppSelector(({ cartReducer }) => cartReducer);
  const { store: selection, Cart: cart } = order;
  const { groupOrderId, groupName } = order.groupOrder;
  const leadMinutes = useRemoteConfigNumber('orderAheadTime');
  // Zero until confirm is pressed for the first time, which leaves the time from the hook in
  // force.
  const [pressedAt, setPressedAt] = useState(0);
  // Never earlier than the last press. With 18:00:00 from the hook and a press at 18:00:25,
  // opening hours are judged at 18:00:25.
  const now = Math.max(useCurrentTime(), pressedAt);

  // A draft is taken over only if its group order is the current one. The second test is needed
  // because without a draft and without a group order both ids can be undefined and thus equal.
  // Evaluated on mount only; a group order that begins later does not reset the draft.
  const [draft, setDraft] = useState(() =>
    initialDraft?.groupOrderId === groupOrderId && initialDraft ? initialDraft : startSetupDraft(order),
  );
  // The draft stays free of values taken from the selection, and the merged setup is computed anew
  // whenever the selection or the lead time changes.
  const setup = setupOfDraft(selection, draft, leadMinutes);
  // Spreads the draft as it was at this render, so changes that belong together need a single
  // call. The restaurant list does this: it sends the displayed handoff along with the picked
  // restaurant, which fixes both in the draft.
  const change = (changes: Partial<SetupDraft>) => {
    setDraft({ ...draft, ...changes, changedAt: Date.now() });
    onChange();
  };

  const confirm = () => {
    analyticsClick(clickName('orderinfooverlay.confirm'), eventsConstants.screenName.orderInfoBanner);
    // the restaurant may have closed since it was shown
    setPressedAt(Date.now());
    // Checked without now, since that constant still holds the time from before the press. A
    // problem found here stops the confirmation, and the render caused by setPressedAt judges the
    // setup by the newer time.
    if (!setupProblem(setup)) onConfirm(setup, draft);
  };
  // Serves the restaurant search as well as the address edit; the draft goes with it so that
  // nothing entered so far is lost.
  const search = () => {
    analyticsClick(clickName('orderinfooverlay.enterAddress'), eventsConstants.screenName.orderOverlay);
    onSearch(draft);
  };

  const isDelivery = setup.handoff === serviceConstants.cart.deliveryMode;
  // Turns the lookup of a saved address on. As soon as the draft or the selection provides an
  // address line, this is false.
  const isAddressMissing = isDelivery && !setup.address.line;
  // The lookup also receives the chosen time. Its result goes through change, so it counts as an
  // edit and is reported by onChange too.
  const { isLoading, failure, retry } = useSavedDeliveryAddress(isAddressMissing, setup.time, (delivery) =>
    change({ delivery }),
  );
  const problem = setupProblem(setup, now);
  // Marks the note below the form when confirming would change the handoff. It names the direction
  // by the handoff in the setup, and it has no effect while an error takes the place of the note.
  const warningTestID = tID(
    isDelivery ? 'qelscheduletimemodal/change-To-DeliveryError' : 'qelscheduletimemodal/change-To-PickupError',
  );
  // Only one message fits, in this order: refusal, failed lookup, problem. While the lookup runs,
  // the last two are held back, so a missing address is not reported too early; the button stays
  // disabled all the same if there is a problem.
  const error = refusal || (isLoading ? '' : failure || problem);

  // scrolls to the times when they open
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  // Set by the layout of the time section. Until then it is 0, which scrollToTimes takes for
  // unknown.
  const timesOffset = useRef(0);
  // True from the start if the guest came to change the time, so the form opens at the times.
  const mustShowTimes = useRef(isTimeChange);
  // Layout and content size report in no fixed order, so both call this and the first call that
  // finds wish and offset does the scrolling. Clearing the flag makes it happen once per wish. The
  // target lies 8 above the section: 300 becomes 292.
  const scrollToTimes = () => {
    if (!mustShowTimes.current || !timesOffset.current) return;
    scroller.current?.scrollTo({ y: timesOffset.current - 8 });
    mustShowTimes.current = false;
  };

  return (
    <View style={styles.container}>
      <QELTopBar
        title={groupName ? t('groupOrder.orderInfoTitle', { title: groupName }) : t('orderinfooverlay.orderinfo')}
        leftIcon="arrow-left"
        testIDs={{ back: tID('qelscheduletimemodal/back'), title: tID('qelscheduletimemodal/order-info') }}
        onIconClick={onClose}
      />
      <ScrollView
        ref={scroller}
        bounces={false}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.viewContainer}
        onContentSizeChange={scrollToTimes}
      >
        <QELTabMenu selected={setup.handoff} clickHandler={(handoff) => change({ handoff })} />
        <View style={styles.addressContainer} testID="restaurant-name">
          <QELText
            accessibilityRole="header"
            style={styles.titleText}
            testID={tID(isDelivery ? 'qelorderoverlay/delivery-address' : 'qelorderoverlay/your-restorent')}
          >
            {t(isDelivery ? 'orderinfooverlay.deliverAddress' : 'orderinfooverlay.yourRestarant')}
          </QELText>
          {isDelivery ? (
            <DeliveryAddressCard
              address={setup.address}
              isLoading={isLoading}
              onEdit={search}
              onRetry={failure ? retry : undefined}
            />
          ) : (
            <PickupStores
              chosen={setup.store}
              onChoose={(pickupStore) => change({ handoff: setup.handoff, pickupStore })}
              onSearch={search}
              now={now}
            />
          )}
        </View>
        <View
          onLayout={({ nativeEvent }) => {
            // Relative to the scrolled content, because the section is its direct child. Another
            // wrapper in between would make the offset wrong.
            timesOffset.current = nativeEvent.layout.y;
            scrollToTimes();
          }}
        >
          <QELScheduleTime
            store={setup.store}
            isDelivery={isDelivery}
            time={setup.time}
            canOrderNow={canChooseAsap(setup.store, !!selection.schedule?.date, now)}
            leadMinutes={leadMinutes}
            now={now}
            onChoose={(time) => {
              // Only the step from "as soon as possible" to a certain time requests the scroll. It
              // must come before the change, whose render triggers the layout that reads it.
              mustShowTimes.current = !!time && !setup.time;
              change({ time });
            }}
          />
        </View>
      </ScrollView>
      <View style={styles.confirmButtonView}>
        {error ? (
          <QELErrorContainer errorText={error} />
        ) : (
          <QELText style={styles.note} testID={changesHandoff(setup, selection) ? warningTestID : undefined}>
            {setupNote(setup, selection, cart.appliedrewards, now)}
          </QELText>
        )}
        <QELButton
          title={t('orderinfooverlay.confirm')}
          onPress={confirm}
          disabled={!!problem}
          busy={isBusy}
          testID={tID('qeloverlay/confirm-address')}
        />
      </View>
    </View>
  );
};
