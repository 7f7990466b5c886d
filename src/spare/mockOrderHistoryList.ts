/** Not used yet. Not part of the app's bundle. */

import { sumPrices } from '@/utils/money';

/**
 * Spread into each order that `pickup` builds, so they share one restaurant.
 */
const store = { locationId: '900100', locationName: 'Larkfield Test Kitchen', vendorextref: 'TEST-100' };

/**
 * Null in each order. `pickup` spreads these after its own fields, but no name occurs in both, so
 * nothing is overwritten.
 */
const emptyFields = {
  arrivalstatus: null,
  authtoken: null,
  billingaccountid: null,
  billingaccountids: null,
  contextualpricing: null,
  deliveryaddress: null,
  onpremisedetails: null,
  trackingeventsubscriptionid: null,
};

const carField = (id: number, label: string, value: string) => ({
  id,
  label,
  value,
  isrequired: false,
  scope: 'curbsidepickupordersonly',
  validationregex: '',
});

/**
 * `totalcost` is the price of the whole line, since `pickup` adds it up without multiplying by
 * `quantity`: two Corn Chips carry 5, one carries 2.5.
 */
const dish = (name: string, quantity: number, totalcost: number, ...choices: string[]) => ({
  name,
  quantity,
  totalcost,
  specialinstructions: '',
  custompassthroughdata: '',
  choices: choices.map((choice) => ({ name: choice, quantity: 1 })),
});

interface Order {
  day: string;
  products: ReturnType<typeof dish>[];
  salestax: number;
  tip?: number;
}

/**
 * Runs as the callback of `map`, so `index` is the order's place in the list and the ids count
 * from 1. One digit completes the last group of `id` to twelve characters; a tenth order would
 * make it thirteen.
 */
const pickup = ({ day, products, salestax, tip = 0 }: Order, index: number) => {
  // For the second order 5 + 5.5 gives 10.5; with tax 0.87, tip 2 and the fee 0.36 the total is
  // 13.73.
  const subtotal = sumPrices(products.map(({ totalcost }) => totalcost));
  // Feeds `fees`, `totalfees` and `total`, so a change here keeps the three in step.
  const fee = { amount: 0.36, description: 'Service Fee' };
  return {
    id: `00000000-0000-4000-8000-00000000000${index + 1}`,
    orderref: `test-order-${index + 1}`,
    externalId: `test-${index + 1}`,
    status: 'Completed',
    deliveryMode: 'pickup',
    mode: 'orderahead',
    timemode: 'asap',
    created: `${day} 12:05`,
    ready: `${day} 12:20`,
    subtotal,
    salestax,
    tip,
    discount: 0,
    total: sumPrices([subtotal, salestax, tip, fee.amount]),
    totalfees: fee.amount,
    totaldonations: 0,
    customerhandoffcharge: 0,
    fees: [fee],
    taxes: [{ label: 'Estimated Tax', tax: salestax }],
    discounts: [],
    donations: [],
    customfields: [carField(1, 'Make', 'Aldern'), carField(2, 'Model', 'Finch'), carField(3, 'Color', 'Blue')],
    products,
    ...store,
    unavailableproducts: [],
    ...emptyFields,
    hasolopass: false,
    iseditable: false,
    posreferenceresponse: '',
  };
};

/** Five past orders of the grill brand, as the ordering platform writes them. The newest one comes first. */
export const mockOrderHistoryList = [
  { day: '20241218', products: [dish('Ember Bowl', 1, 11.5, 'Brown Rice', 'Black Beans')], salestax: 0.95 },
  {
    day: '20241204',
    products: [dish('Corn Chips', 2, 5), dish('Lime Soda', 2, 5.5, 'No Ice')],
    salestax: 0.87,
    tip: 2,
  },
  { day: '20241120', products: [dish('Smoke Burrito', 1, 10.25, 'Hot Salsa')], salestax: 0.85 },
  { day: '20241106', products: [dish('Ember Bowl', 2, 23, 'Brown Rice'), dish('Corn Chips', 1, 2.5)], salestax: 2.1 },
  { day: '20241023', products: [dish('Garden Salad', 1, 9.75)], salestax: 0.8, tip: 1.5 },
].map(pickup);
