/** What the ordering platform and the content service send, as far as tests look at its form. */

/** A basket of the ordering platform, in its own words. */
export const cart = [
  {
    id: '0f0f0f0f-1111-4222-8333-444455556666',
    timewanted: '20210115 09:00',
    earliestreadytime: '20210115 08:50',
    subtotal: 18.75,
    total: 21.75,
    coupon: { couponcode: 'SAVE4', description: 'Four dollars less' },
    vendorid: 27_739,
    deliverymode: 'pickup',
    contactnumber: '15550100003',
    appliedrewards: [{ membershipid: 1_234_567_890, reference: 'reward 12', rewardid: 123_456_789, value: 0 }],
  },
];

/** A restaurant's menu: 19 categories, and 80 products in the longest. */
export const menumockdata = {
  categories: Array.from({ length: 19 }, (_, category) => ({
    id: 70_000 + category,
    name: `Category ${category + 1}`,
    products: Array.from({ length: category ? 3 : 80 }, (_, place) => ({ id: 1000 + place, name: `Dish ${place}` })),
  })),
};

const created = '1698930175459';
const homeModule = (ui: string, title: string) => ({ id: ui, created, updated: '1699016575459', ui, title });

/** A home page as it was sent once, with layouts that nobody draws any more. */
export const mockModules = {
  id: '0f0f0f0f-1111-4222-8333-444455557777',
  createdAt: created,
  updatedAt: '1699016575459',
  name: 'homepage',
  slug: ['homepage'],
  modules: [homeModule('deals_module', 'Happy Birthday'), homeModule('promotional', 'NEW SAUCES')],
};
