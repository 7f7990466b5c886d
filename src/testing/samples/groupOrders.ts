/*
 * Provides a group order in two stages, the second built from the first by spreading it and adding
 * members. The amounts of the first stage fit together: 11.98 for the dish, 0.99 tax and 0.36 fee
 * make 13.33. In the second, the members' 11.98, 23.96 and 0 make its `subTotal` of 35.94.
 */
import type { CartProduct } from '@/types/cart';
import type { GroupCart, GroupOrderParticipant } from '@/types/groupOrder';

/**
 * The same object stands in the order's `products` and in the host's `cartItems`, so a test that
 * changes it in place changes both. Copy it first, as Ben's item does.
 */
export const cartMock: CartProduct = {
  id: 101,
  productId: 'pro-101',
  name: 'Smoke Road Bowl',
  quantity: 1,
  basecost: 10.49,
  cost: '10.4900',
  totalcost: 11.98,
  templateId: '',
  recipient: '',
  specialinstructions: '',
  customdata: '',
  isAvailable: true,
  isRemoved: false,
  isCustomizable: true,
  isComboPack: false,
  images: [],
  selections: [],
  itemModifiers: [],
};

/**
 * `changes` come last and win over the defaults. The id is made from the name, as in `member-Ada`,
 * so two members of one order need different names.
 */
const person = (name: string, changes: Partial<GroupOrderParticipant> = {}): GroupOrderParticipant => ({
  id: `member-${name}`,
  userId: '',
  basketId: 'basket-1',
  deviceId: '',
  type: 'GUEST',
  name,
  memberStatus: 'INPROGRESS',
  subTotal: 0,
  isMine: false,
  cartItems: [],
  ...changes,
});

/** A group order in which only the host has added a dish so far. */
export const getGOCartList: GroupCart = {
  cartId: 'basket-1',
  groupBasketId: 'basket-1',
  groupOrderId: 'group-1',
  locationId: '10001',
  name: 'Lunch',
  orderStatus: 'INPROGRESS',
  timeLimit: '20250108 12:30',
  orderLimit: 12,
  minGroupOrderSubTotal: 25,
  maxGroupOrderSubTotal: 999,
  products: [cartMock],
  subTotal: 11.98,
  total: 13.33,
  tip: 0,
  deliveryFee: 0,
  taxes: [{ label: 'Estimated Tax', tax: 0.99 }],
  fees: [{ amount: 0.36, description: 'Service Fee', note: '' }],
  taxesAndFees: 1.35,
  discount: '0.00',
  discounts: [],
  promotion: [],
  appliedrewards: [],
  allowsTip: true,
  deliverymode: 'pickup',
  timemode: 'asap',
  readyTime: '20250108 12:20',
  customfields: [],
  participants: [person('Ada', { type: 'HOST', isMine: true, subTotal: 11.98, cartItems: [cartMock] })],
};

/** The same group order with two more members, one of whom has finished. */
export const goaddproductmock: GroupCart = {
  ...getGOCartList,
  subTotal: 35.94,
  participants: [
    ...getGOCartList.participants,
    person('Ben', { memberStatus: 'COMPLETED', subTotal: 23.96, cartItems: [{ ...cartMock, id: 102, quantity: 2 }] }),
    person('Cy'),
  ],
};
