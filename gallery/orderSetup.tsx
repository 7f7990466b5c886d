/*
 * Shows the order bar and the sheets for setting up an order, each in a Redux store of its own.
 * The page first loads the restaurants, then derives variants of them: a closed one, one with a
 * long name, a time tomorrow. `OrderExample` turns such a variant into store state before its
 * children render, so the components read their restaurant, time or placed order from there.
 * Because no two examples share a store, a change in one leaves the others as they are.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';
import { Provider } from 'react-redux';
import { CartValidationModal } from '@/components/orderSetup/CartValidationModal';
import { OrderSetupForm } from '@/components/orderSetup/OrderSetupForm';
import { QELDatePicker } from '@/components/orderSetup/QELDatePicker';
import { QELDealNoLongerApplicableModal } from '@/components/orderSetup/QELDealNoLongerApplicableModal';
import { QELLastPickup } from '@/components/orderSetup/QELLastPickup';
import { type OrderSetupChange, setConfirmedSetup } from '@/store/cart/selection';
import { searchStores } from '@/store/location/searchStores';
import { setPosition } from '@/store/location/slice';
import { setRecentlyPlacedOrder } from '@/store/order/slice';
import { createAppStore } from '@/store/store';
import type { OrderDetail } from '@/types/order';
import type { StoreLocation } from '@/types/store';
import { addMinutes, timeAtStore, toServiceTime } from '@/utils/storeClock';
import { Example } from './Example';
import { withHours } from './stores';

/**
 * Starts as an empty list and is filled once the search succeeds. After a failed search it stays
 * empty, so callers must cope with missing restaurants.
 */
const useStores = () => {
  const [stores, setStores] = useState<StoreLocation[]>([]);
  useEffect(() => {
    void searchStores('all').then((outcome) => outcome.ok && setStores(outcome.value));
  }, []);
  return stores;
};

/**
 * `choice` is the confirmed setup and `placed` a recently placed order. Without either, the
 * example keeps the initial state of a new store, as in "no restaurant".
 */
interface OrderProps {
  name: string;
  choice?: OrderSetupChange;
  placed?: OrderDetail;
  children: ReactNode;
}

/** Shows a component with its own store, in which an order is set up or placed. */
const OrderExample = ({ name, choice, placed, children }: OrderProps) => {
  // The initializer runs when the example mounts, so later renders keep the same store and
  // whatever was changed in it. It also means that a later change of `choice` or `placed` has no
  // effect; the page therefore renders no example until its restaurants are loaded.
  const [store] = useState(() => {
    const own = createAppStore();
    // Puts the user exactly at the chosen restaurant. The "far away" example gets its warning from
    // `errorProp`, not from this position.
    if (choice?.store) own.dispatch(setPosition({ ok: true, value: choice.store.geoCoordinates }));
    if (choice) own.dispatch(setConfirmedSetup(choice));
    // The confirmation ids are the same '1' that `placedOrder` uses as `orderId` and `externalId`.
    if (placed)
      own.dispatch(setRecentlyPlacedOrder({ ...placed, confirmationOrderId: '1', confirmationLocationId: '1' }));
    return own;
  });
  return (
    <Provider store={store}>
      <Example name={name}>
        <View style={{ marginHorizontal: -20 }}>{children}</View>
      </Example>
    </Provider>
  );
};

const Sheet = ({ children }: { children: ReactNode }) => <View style={{ backgroundColor: 'white' }}>{children}</View>;

/**
 * Builds a complete order with zero sums, ready 12 minutes from now by the restaurant's own clock:
 * at 12:00 there, it is ready at 12:12. `changes` is spread last, so it wins over every default,
 * as with `deliveryMode: 'dispatch'`.
 */
const placedOrder = (store: StoreLocation, changes: Partial<OrderDetail>): OrderDetail => ({
  orderId: '1',
  externalId: '1',
  status: 'In Progress',
  deliveryMode: 'pickup',
  timeMode: 'asap',
  created: '',
  timePlaced: '',
  ready: toServiceTime(addMinutes(timeAtStore(store), 12)),
  locationId: store.vxltId,
  locationName: store.locationName,
  receivingUser: { firstName: '', lastName: '', emailAddress: '', contactNumber: '' },
  products: [],
  participants: [],
  subTotal: 0,
  salesTax: 0,
  fees: [],
  taxesAndFees: 0,
  deliveryFees: 0,
  tip: 0,
  total: 0,
  discount: 0,
  discounts: [],
  pointsSpent: 0,
  redeemedPoints: 0,
  earnedPoints: 0,
  payments: [],
  ...changes,
});

/** The order bar in all its states, then the content of its sheet. */
export const OrderSetupPage = () => {
  // Takes the first and third restaurants of the search result and skips the second.
  const [central, , mill] = useStores();
  // Covers the time before the search ends, a failed search and a result with fewer than three
  // restaurants. The page stays blank in these cases.
  if (!central || !mill) return null;
  // 1440 minutes are one day, and the first 11 characters are the date with its "T". At
  // 2025-01-08T09:30 this gives 2025-01-09T09:30, then "2025-01-09T", then 2025-01-09T18:00. The
  // date follows the first restaurant's clock, also where the time is used with the third.
  const tomorrow = `${addMinutes(timeAtStore(central), 1440).slice(0, 11)}18:00`;
  const address = { line: '12 Alder Street, Larkfield, NE 68001', building: 'Apt 4', saved: null };
  // with an unknown id, the app cannot replace these hours by the gateway's
  const closed = { ...withHours(mill, 90, 300), vxltId: 'closed' };
  // A copy of the first restaurant in which just the name differs, to show how the bar deals with
  // a long one.
  const longName = { ...central, locationName: 'Stonebrook Hill at the Old Observatory Gardens' };
  const nothing = () => {};
  // The form gets no restaurant, time or address as props. What distinguishes the examples is the
  // store that `OrderExample` puts around them, and the refusal text. The handlers do nothing, so
  // confirming or closing leaves the form on the page.
  const sheet = (refusal = '') => (
    <Sheet>
      <OrderSetupForm
        isBusy={false}
        refusal={refusal}
        onChange={nothing}
        onConfirm={nothing}
        onClose={() => Promise.resolve()}
        onSearch={nothing}
      />
    </Sheet>
  );
  return (
    <>
      <OrderExample name="QELLastPickup" choice={{ store: central }}>
        <QELLastPickup />
      </OrderExample>
      <OrderExample name="scheduled, far away" choice={{ store: longName, time: tomorrow }}>
        <QELLastPickup errorProp="You seem far away from this restaurant. Do you want to change your location?" />
      </OrderExample>
      <OrderExample name="the time has passed" choice={{ store: central, time: '2025-01-08T12:00' }}>
        <QELLastPickup />
      </OrderExample>
      <OrderExample name="delivery" choice={{ handoff: 2, store: central, address }}>
        <QELLastPickup />
      </OrderExample>
      <OrderExample name="no restaurant">
        <QELLastPickup />
      </OrderExample>
      <OrderExample name="waiting for an order" choice={{ store: central }} placed={placedOrder(central, {})}>
        <QELLastPickup />
      </OrderExample>
      <OrderExample
        name="waiting for a delivery"
        choice={{ store: central }}
        placed={placedOrder(central, { deliveryMode: 'dispatch' })}
      >
        <QELLastPickup />
      </OrderExample>
      <OrderExample name="OrderSetupForm" choice={{ store: central }}>
        {sheet()}
      </OrderExample>
      <OrderExample name="ahead" choice={{ store: mill, time: tomorrow }}>
        {sheet()}
      </OrderExample>
      <OrderExample name="at a closed restaurant" choice={{ store: closed }}>
        {sheet()}
      </OrderExample>
      <OrderExample name="delivery, refused" choice={{ handoff: 2, store: central, address }}>
        {sheet('This address is outside the delivery area.')}
      </OrderExample>
      <OrderExample name="QELDatePicker">
        <Sheet>
          <QELDatePicker store={mill} timeSelectionHandler={nothing} onCloseDateModal={nothing} />
        </Sheet>
      </OrderExample>
      <OrderExample name="CartValidationModal" choice={{ store: central }}>
        <Sheet>
          <CartValidationModal unavilableItem={['Red Pot Dip', 'Smoke Road Bowl']} onCloseModal={nothing} />
        </Sheet>
      </OrderExample>
      <OrderExample name="QELDealNoLongerApplicableModal">
        <Sheet>
          <QELDealNoLongerApplicableModal onCloseModal={nothing} />
        </Sheet>
      </OrderExample>
    </>
  );
};
