import { View } from 'react-native';
import { QELConfirmationStatus } from '@/components/order/QELConfirmationStatus';
import { QELFoodOrderCard } from '@/components/order/QELFoodOrderCard';
import { QELRewardCard } from '@/components/order/QELRewardCard';
import { statusView } from '@/components/order/statusView';
import { QELConfirmationShimmer } from '@/screens/orders/QELConfirmationShimmer';
import { QELInterstitialConfirmation } from '@/screens/orders/QELInterstitialConfirmation';
import { DishesToTick } from '@/screens/orders/QELReOrderScreen';
import type { CartSelection } from '@/types/cart';
import type { OrderDetail, OrderProduct } from '@/types/order';
import { Piece } from './Piece';

const heads = [
  ['pickup', ['Scheduled', 'In Progress', 'Completed']],
  ['dispatch', ['Scheduled', 'In Progress', 'PickupInProgress', 'DeliveryInProgress', 'Delivered']],
] as const satisfies (readonly [OrderDetail['deliveryMode'], readonly OrderDetail['status'][]])[];

const Head = (order: Parameters<typeof statusView>[0]) => {
  const view = statusView(order);
  return (
    <Piece name={`${order.deliveryMode} ${order.timeMode}, ${order.status}`}>
      <View style={{ marginHorizontal: -20 }}>{view && <QELConfirmationStatus {...view} />}</View>
    </Piece>
  );
};

/** How far an order can be, for each way of handing it over. */
const HeadsPage = () => (
  <>
    <Head deliveryMode="pickup" timeMode="schedule" ready="20250109 17:30" status="Scheduled" />
    {heads.map(([deliveryMode, statuses]) =>
      statuses.map((status) => (
        <Head key={status} deliveryMode={deliveryMode} timeMode="asap" ready="20250108 12:45" status={status} />
      )),
    )}
  </>
);

const chosen = (group: string, name: string, cost = '0'): CartSelection => ({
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
    chosen('Protein', 'Smoked chicken', '1.5000'),
    chosen('Toppings:', 'Charred corn'),
    chosen('Toppings:', 'Pickled onion'),
  ],
};

const CardsPage = () => (
  <>
    <Piece name="QELFoodOrderCard">
      <View>
        <QELFoodOrderCard product={dish} isBelow={false} />
        <QELFoodOrderCard
          product={{ ...dish, selections: [], itemQuantity: 1, totalCost: 0, isAvailable: false }}
          isBelow
        />
      </View>
    </Piece>
    <Piece name="QELRewardCard">
      <QELRewardCard isMember earnedpts={110} awayPoints={140} productName="Free drink" onPress={() => {}} />
      <QELRewardCard isMember earnedpts={110} availablePoints={1360} onPress={() => {}} />
      <QELRewardCard isMember={false} earnedpts={110} onPress={() => {}} />
    </Piece>
  </>
);

const nothing = async () => {};
const phone = { height: 865, margin: -20 };

export const confirmationPages = {
  'confirmation-heads': HeadsPage,
  'confirmation-cards': CardsPage,
  'confirmation-loading': () => (
    <View style={phone}>
      <QELConfirmationShimmer leave={nothing} />
    </View>
  ),
  reorder: () => (
    <View style={phone}>
      <DishesToTick products={[dish, { ...dish, id: 2, itemName: 'Garden Row Bowl', isAvailable: false }]} />
    </View>
  ),
  'confirmation-lost': () => (
    <View style={phone}>
      <QELInterstitialConfirmation number="10024823" refresh={nothing} leave={nothing} />
    </View>
  ),
};
