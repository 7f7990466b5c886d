/*
 * Supplies the gallery with pages for the screens around a placed order, from its status to
 * ordering it again. Everything is drawn from constant sample data, and the handlers do nothing.
 * The status page turns order fields into a view through `orderStatusView`, while the card and
 * reorder pages share one sample dish and vary it by spreading. The exported record at the end
 * ties page names to components.
 */
import { View } from 'react-native';
import { QELFoodOrderCard } from '@/components/order/QELFoodOrderCard';
import { orderStatusView } from '@/screens/orders/orderStatusView';
import { QELConfirmationShimmer } from '@/screens/orders/QELConfirmationShimmer';
import { QELConfirmationStatus } from '@/screens/orders/QELConfirmationStatus';
import { QELInterstitialConfirmation } from '@/screens/orders/QELInterstitialConfirmation';
import { DishSelection } from '@/screens/orders/QELReOrderScreen';
import { QELRewardCard } from '@/screens/orders/QELRewardCard';
import type { CartSelection } from '@/types/cart';
import type { OrderDetail, OrderProduct } from '@/types/order';
import { Example } from './Example';

/**
 * Each delivery mode comes with its statuses in the order in which they are drawn: three for
 * pickup and five for dispatch. With the scheduled order placed before them, the page has nine
 * examples. `satisfies` checks the spelling against `OrderDetail` while `as const` keeps the
 * literal types.
 */
const statuses = [
  ['pickup', ['Scheduled', 'In Progress', 'Completed']],
  ['dispatch', ['Scheduled', 'In Progress', 'PickupInProgress', 'DeliveryInProgress', 'Delivered']],
] as const satisfies (readonly [OrderDetail['deliveryMode'], readonly OrderDetail['status'][]])[];

/**
 * Its props are by type the argument of `orderStatusView` and are handed on whole, so a field
 * newly required there must be given here too. Without a view the label stands above an empty box.
 */
const StatusExample = (order: Parameters<typeof orderStatusView>[0]) => {
  const view = orderStatusView(order);
  return (
    <Example name={`${order.deliveryMode} ${order.timeMode}, ${order.status}`}>
      <View style={{ marginHorizontal: -20 }}>{view && <QELConfirmationStatus {...view} />}</View>
    </Example>
  );
};

/** All statuses of orders for pickup and delivery. */
const StatusPage = () => (
  <>
    <StatusExample deliveryMode="pickup" timeMode="schedule" ready="20250109 17:30" status="Scheduled" />
    {statuses.map(([deliveryMode, modeStatuses]) =>
      modeStatuses.map((status) => (
        <StatusExample
          key={status}
          deliveryMode={deliveryMode}
          timeMode="asap"
          ready="20250108 12:45"
          status={status}
        />
      )),
    )}
  </>
);

/**
 * Builds one chosen modifier. The group's name doubles as its id and the choice's name as its
 * `choiceId`, so these tell selections apart, whereas the modifier's `id` is 1 throughout. The
 * cost is text, as in '1.5000', and '0' when left out.
 */
const selection = (group: string, name: string, cost = '0'): CartSelection => ({
  itemModifierGrp: {
    id: group,
    name: group,
    mandatory: false,
    isHidden: false,
    isSubstitution: false,
    isSkipped: false,
    isRemoved: false,
  },
  itemModifier: {
    id: 1,
    choiceId: name,
    name,
    quantity: 1,
    cost,
    calories: '0',
    isavailable: true,
    isRemoved: false,
    images: [],
    pathNode: { path: '', level: 2 },
  },
});

/**
 * The two toppings share a group and the protein stands alone, so the card has to deal with a
 * repeated group as well as a single one.
 */
const dish: OrderProduct = {
  id: 1,
  itemName: 'Smoke Road Bowl',
  chainproductId: 'pro-211',
  vxltId: '20001',
  itemQuantity: 2,
  totalCost: 22.98,
  calories: '720',
  isAvailable: true,
  images: [],
  selections: [
    selection('Protein', 'Smoked chicken', '1.5000'),
    selection('Toppings:', 'Charred corn'),
    selection('Toppings:', 'Pickled onion'),
  ],
};

/**
 * The second food card overrides the dish after spreading it; put before the spread, the overrides
 * would be lost. The reward cards cover a member with points still to go, a member with points
 * available, and a guest.
 */
const CardsPage = () => (
  <>
    <Example name="QELFoodOrderCard">
      <View>
        <QELFoodOrderCard product={dish} hasDivider={false} />
        <QELFoodOrderCard
          product={{ ...dish, selections: [], itemQuantity: 1, totalCost: 0, isAvailable: false }}
          hasDivider
        />
      </View>
    </Example>
    <Example name="QELRewardCard">
      <QELRewardCard isMember earnedpts={110} awayPoints={140} productName="Free drink" onPress={() => {}} />
      <QELRewardCard isMember earnedpts={110} availablePoints={1360} onPress={() => {}} />
      <QELRewardCard isMember={false} earnedpts={110} onPress={() => {}} />
    </Example>
  </>
);

const nothing = async () => {};
/**
 * The margin cancels the scroll view's padding, and the fixed height gives whole screens a
 * definite space inside content that can scroll on without end.
 */
const phone = { height: 865, margin: -20 };

export const confirmationPages = {
  'confirmation-heads': StatusPage,
  'confirmation-cards': CardsPage,
  'confirmation-loading': () => (
    <View style={phone}>
      <QELConfirmationShimmer onLeave={nothing} />
    </View>
  ),
  // The second product gets its own id besides a new name, and being unavailable it shows the
  // other case of the list.
  reorder: () => (
    <View style={phone}>
      <DishSelection products={[dish, { ...dish, id: 2, itemName: 'Garden Row Bowl', isAvailable: false }]} />
    </View>
  ),
  'confirmation-lost': () => (
    <View style={phone}>
      <QELInterstitialConfirmation orderNumber="10024823" onRefresh={nothing} onLeave={nothing} />
    </View>
  ),
};
