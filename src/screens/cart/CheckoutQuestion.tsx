/*
 * Shows a checkout question in a modal whose buttons lead to the ways out that the question lists.
 * A press passes through two stages: take remembers the way and asks the parent to close, and go
 * carries it out once the modal reports that it is hidden. Ways that change the order dispatch the
 * new choice to the store before they call changeSetup.
 */
import { useRef } from 'react';
import { openStoreSearch } from '@/components/orderSetup/ways';
import { titled } from '@/components/Prompt';
import { QELCartErrorModal } from '@/components/QELCartErrorModal';
import { serviceConstants } from '@/config/serviceConstants';
import { navigateToTab } from '@/hooks/rootNavigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useRemoteConfigNumber } from '@/hooks/useRemoteConfigNumber';
import { type Choice, choose, onlyConfirmed, setupOf } from '@/store/cart/selection';
import { tID } from '@/utils/testId';
import { orderTimes } from '@/utils/timeSlots';
import type { Way } from './reactions';
import type { Question } from './useCheckout';

interface Props {
  /**
   * Its presence is what makes the modal visible; the parent must clear it in onClose, or the
   * modal never hides and the chosen way never runs.
   */
  question?: Question;
  onClose: () => void;
  /** Opens the order sheet. */
  changeSetup: (isForTime: boolean) => void;
}

/** Says why the order cannot go on as it is, with buttons for the alternatives. */
export const CheckoutQuestion = ({ question, onClose, changeSetup }: Props) => {
  const dispatch = useAppDispatch();
  const selection = useAppSelector(({ cartReducer }) => cartReducer.store);
  const leadMinutes = useRemoteConfigNumber('orderAheadTime');
  /** The order sheet starts with this choice. */
  const changeTo = (choice: Choice) => {
    dispatch(choose(choice));
    // Tests for the key and not its value: { time: undefined } gives true, { handoff: … } gives
    // false. The time view therefore opens even if no time could be proposed.
    changeSetup('time' in choice);
  };
  const ways: Record<Way, () => void> = {
    orderAhead: () => {
      const { store } = setupOf(onlyConfirmed(selection));
      // The first entry of orderTimes is proposed; without a store, or with no entries, it is
      // undefined.
      changeTo({ time: store && orderTimes(store, leadMinutes)[0] });
    },
    changeToPickup: () => changeTo({ handoff: serviceConstants.cart.picupMode }),
    findNewLocation: openStoreSearch,
    addItem: () => navigateToTab('menu'),
  };
  // A ref keeps the pressed way across the renders that close the modal, without causing a render
  // itself.
  const chosen = useRef<Way>(undefined);
  const take = (way: Way) => {
    chosen.current = way;
    onClose();
  };
  // the next sheet must wait until this one is gone
  const go = () => {
    const way = chosen.current;
    // Cleared before the way runs, so that a later closing with the cross does not repeat it. If
    // the modal is closed without a press, way is undefined and nothing follows.
    chosen.current = undefined;
    if (way) ways[way]();
  };
  return (
    <QELCartErrorModal
      isVisible={!!question}
      onClose={onClose}
      onModalHide={go}
      iconName="warning"
      title={question?.title ?? ''}
      subtitle={question?.message ?? ''}
      buttons={(question?.ways ?? []).map((way) => ({
        ...titled(`modal.${way}`),
        onPress: () => take(way),
        testID: testIds[way],
      }))}
      isCrossButton
    />
  );
};

const testIds: Record<Way, string> = {
  orderAhead: 'order_For_Later',
  findNewLocation: 'find_New_Location',
  addItem: tID('qellastpickup/add_item'),
  changeToPickup: tID('qellastpickup/change_to_pickup'),
};
