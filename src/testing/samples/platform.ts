/** Answers of the ordering platform and the content service, in their original format. */

const UUID = '0f0f0f0f-1111-4222-8333-444455556666';

/**
 * A list with a single cart, whose times are texts and whose amounts are numbers. The amounts are
 * not sums of one another: `fees` lists 0.75 but `totalfees` is 3.25, and `taxes` lists 1.25 but
 * `salestax` is 2. Expect the value of the field itself, not a calculated one. `products` is empty
 * although `subtotal` is 18.75. The cart's id and `tableposref` are the same text, so a test
 * cannot tell by the value which of them was read.
 */
export const cart = [
  {
    id: UUID,
    timewanted: '20210115 09:00',
    earliestreadytime: '20210115 08:50',
    subtotal: 18.75,
    salestax: 2,
    taxes: [{ label: 'State tax', tax: 1.25 }],
    suggestedtipamount: 1.8,
    suggestedtippercentage: 10,
    discount: 4,
    total: 21.75,
    tip: 2,
    coupon: { couponcode: 'SAVE4', description: 'Four dollars less' },
    coupondiscount: 1.5,
    vendorid: 27_739,
    vendoronline: true,
    deliverymode: 'pickup',
    isupsellenabled: true,
    wasupsold: true,
    customerhandoffcharge: 1.95,
    leadtimeestimateminutes: 12,
    timemode: 'asap',
    mode: 'orderahead',
    deliveryaddress: {
      id: 3,
      building: 'Mill House',
      streetaddress: '7 Quarry Road',
      city: 'Stonebrook',
      zipcode: '06802',
      phonenumber: 'string',
      specialinstructions: 'Ring twice.',
      isdefault: true,
    },
    appliedrewards: [
      {
        membershipid: 1_234_567_890,
        reference: 'reward 12',
        label: 'Free side',
        type: 'freeitem',
        value: 0,
        rewardid: 123_456_789,
        applied: true,
        quantityavailable: 1,
        quantityapplied: 0,
        description: 'A side of your choice.',
        fineprint: 'One for each order.',
        imageurl: 'https://pictures.example/side.png',
      },
    ],
    fees: [{ amount: 0.75, description: 'Bag', note: 'Asked by the town' }],
    totalfees: 3.25,
    donations: [{ id: 3891, amount: 5.75, description: 'School meals', note: 'Thank you' }],
    contactnumber: '15550100003',
    contextualpricing: { isposvalidated: true, issyndicated: true },
    customfields: [
      {
        id: 123_456_789,
        label: 'Colour of your car',
        value: 'red',
        isrequired: true,
        validationregex: '[a-z]+',
        scope: 'AllOrders',
      },
    ],
    validationmessages: [{ key: 'HANDOFF_MODE_WARNING', message: 'Nobody delivers now.', category: 'Error' }],
    allowstip: true,
    discounts: [{ description: 'Lunch', amount: 2.25 }],
    products: [],
    onpremisedetails: { tableposref: UUID },
  },
];

/** The metadata of the category or dish at `index`: each entry belongs to the first `count` of them. */
const metadataOf = (index: number, entries: readonly (readonly [key: string, count: number, value: string])[]) =>
  entries.filter(([, count]) => index < count).map(([key, , value]) => ({ key, value }));

/**
 * `index` counts through the whole menu, from 0 to 79, and its ranges decide which variant a dish
 * shows. Dishes 0 to 35 cost 0, then dish 37 costs 18.5. Calories are null up to 71, then texts:
 * "50" for 72, "750" for 79. Descriptions are empty up to 10, have two lines from 11 to 18 and one
 * line after that. `isCustomizable` is true up to 6, false from 7 to 9 and missing from 10 on,
 * since spreading false adds nothing. Dish 79 has null instead of a metadata list.
 */
const dish = (index: number) => ({
  alcoholstatus: 'None',
  availability: { always: true, description: null, enddate: null, isdisabled: false, now: true, startdate: null },
  basecalories: index < 72 ? null : String(50 + 100 * (index - 72)),
  caloriesseparator: null,
  chainproductid: 504_857 + index,
  cost: index < 36 ? 0 : index / 2,
  costoverridelabel: null,
  description: index < 11 ? '' : index < 19 ? 'Over the fire.\r\nWith lime.' : 'Over the fire.',
  displayid: null,
  endhour: 24,
  id: 16_779_639 + index,
  imagefilename: null,
  images: null,
  maxcalories: null,
  maximumbasketquantity: index === 1 ? '1' : '',
  maximumquantity: null,
  menuitemlabels: [],
  metadata:
    index === 79
      ? null
      : metadataOf(index, [
          ['IMAGEID', 31, `imageid-products-dish-${index}`],
          ['INGREDIENTS', 20, 'beans, rice, lime'],
          ['ISCOREMENU', 31, 'TRUE'],
          ['MASTERID', 79, `PROD_DISH-${index}`],
        ]),
  minimumbasketquantity: index === 1 ? '1' : '',
  minimumquantity: '1',
  name: `Dish ${index}`,
  ...(index < 10 && { isCustomizable: index < 7 }),
  quantityincrement: '1',
  shortdescription: '',
  starthour: 0,
  unavailablehandoffmodes: index === 2 ? [] : ['dinein'],
});

/** How many products each category has. */
const sizes = [7, 6, 7, 5, 4, 3, 6, 3, 2, 2, 2, 6, 11, 3, 6, 3, 1, 1, 2];

/**
 * The 19 sizes add up to 80 dishes. Changing one of them moves the later dishes to other places
 * and can add or remove the last ones, such as dish 79 with its null metadata.
 */
export const menumockdata = {
  categories: sizes.map((size, category) => {
    // The number of dishes in the categories before this one. Category 2 starts at 7 + 6 = 13 and
    // holds dishes 13 to 19. The initial 0 is needed for the first category, where `reduce` would
    // throw on an empty list.
    const first = sizes.slice(0, category).reduce((sum, before) => sum + before, 0);
    // The counts in `metadata` make the categories differ: 0 has all five entries, 16 and 17 have
    // no picture, and 18 has just its `MASTERID`. `ISCOREMENU` is therefore "TRUE" up to 12,
    // "FALSE" from 13 to 17 and missing for 18. Names count from 1, but ids and metadata from 0:
    // "Category 1" has `CAT_0`.
    return {
      containsalcohol: false,
      description: category ? null : 'Today only.\r\n\r\nWith lime.',
      id: 63_394 + category,
      images: null,
      metadata: metadataOf(category, [
        ['IMAGEID', 16, `imageid-category-${category}`],
        ['ISCOREMENU', 18, category < 13 ? 'TRUE' : 'FALSE'],
        ['MASTERID', 19, `CAT_${category}`],
        ['SHAREDOPTIONSPATH', 1, 'Kids'],
        ['SITECOREIGNORE', 3, 'true'],
      ]),
      name: `Category ${category + 1}`,
      products: Array.from({ length: size }, (_, index) => dish(first + index)),
    };
  }),
};

/**
 * The query follows the file's extension, so code that looks for `.jpg` at the end of the address
 * does not find it.
 */
export const mockImage = 'https://pictures.example/sauces-1372x912.jpg?v=1&d=20231215T131436Z';

/** An old format: the times are numbers, and `ctas` is a single link instead of a list. */
export const mockMenuPromotion = {
  ref: '5kZ0a1b2c3d4e5f6g7h8i9',
  createdAt: 1_702_646_056_607,
  updatedAt: 1_702_646_907_660,
  id: '657c5128a1b2c3d4e5f60718',
  name: 'active-campaign-promotion-small',
  templateType: 'single_card_module',
  image: { sys: { type: 'Link', linkType: 'Asset', id: '1aB2cD3eF4gH5iJ6kL7mN8', url: mockImage } },
  title: 'DOVIK’S TURNS UP THE HEAT',
  ctas: { url: '/details', type: 'button-bg', title: 'MORE DETAILS' },
  tac: 'Terms and conditions apply.',
  style: 'active-campaign-promotion-small-style',
};

/**
 * Milliseconds as text, unlike the numbers in `mockMenuPromotion`; code that calculates with them
 * must convert them first. `updated` is 86,400,000 later, which is one day.
 */
const created = '1698930175459';
const updated = '1699016575459';
/**
 * Placeholders such as `{{$Deals.Count}}` are passed on as plain text in titles and links, and
 * stay unfilled in the sample.
 */
const cta = (title: string, deeplink: string, type = 'inline') => ({ title, type, deeplink });
const icon = (index: number) => `https://placeholder.example/${index}`;
/**
 * Two modules hold this very list, and a third spreads its entry into a longer one. A test that
 * changes it in place changes all three.
 */
const EXPLORE = [cta('EXPLORE MENU', '/menu')];
const sauces = { title: 'THREE NEW SAUCES', body: 'Ember, Lime and Smoke are here.', rules: ['today-is-not-tuesday'] };

/**
 * `rest` comes last, so a module's own `body` or `expiration` replaces the null, and modules
 * without them keep it. `Math.min` gives the modules at index 7 and 8 the same id, ending in 0007.
 * Lists that use the id as a key have to cope with that pair.
 */
const homeModule = (index: number, rest: object) => ({
  id: `0f0f0f0f-1111-4222-8333-44445555000${Math.min(index, 7)}`,
  created,
  updated,
  body: null,
  expiration: null,
  tac: 'Terms and conditions apply.',
  ...rest,
});

/** A home page in an old format: the modules lack some of today's fields, and two have the same id. */
export const mockModules = {
  id: UUID,
  createdAt: created,
  updatedAt: updated,
  name: 'homepage',
  slug: ['homepage'],
  modules: [
    {
      ui: 'deals_module',
      icon: icon(1),
      title: '{{$Deal.Name}}',
      expiration: '2023-12-30',
      ctas: [cta('Use Deal', '/usedeal?punchhId={$punchhID}'), cta('View All Deals >', '/viewDeals')],
      rules: ['today-is-monday'],
    },
    {
      ui: 'deals_module',
      icon: icon(2),
      title: 'Happy Birthday',
      ctas: [cta('Use Deal', '/usedeal?{{$birthdayDeal}}')],
      rules: ['today-is-birthday'],
    },
    {
      ui: '1_wide_carousel',
      icon: null,
      title: 'RECENTS',
      ctas: [cta('View All >', '/recents')],
      rules: ['order-greater-than-zero'],
    },
    {
      ui: 'deals_module',
      icon: null,
      title: 'FIRE POINTS',
      body: 'You have {$Rewards.Points} available points.',
      ctas: [...EXPLORE, cta('View All >', '/deals')],
      rules: ['deals-greater-than-zero'],
    },
    {
      ui: 'deals_module',
      icon: icon(3),
      title: '{{$Deal.Name}}',
      ctas: [cta('USE DEAL', '/usedeal?punchhId={$punchhID}'), cta('View All {{$Deals.Count}} Deals >', '/viewdeals')],
      rules: ['deals-greater-than-zero'],
    },
    {
      ui: '2_up_carousel',
      icon: null,
      title: 'OFTEN CHOSEN',
      ctas: [cta('View Menu >', '/menu')],
      rules: ['sgsl-greater-than-zero'],
    },
    {
      ui: 'deals_module',
      image: 'https://placeholder.example',
      title: 'MEAL KITS ON TUESDAYS',
      body: 'Dinner for four.',
      ctas: EXPLORE,
      rules: ['today-is-tuesday'],
    },
    { ui: 'hero_shotGlasses', image: 'https://placeholder.example', ...sauces, ctas: EXPLORE },
    { ui: 'promotional', image: mockImage, ...sauces, ctas: [cta('Use Deal', '/menu', 'button')] },
  ].map((rest, index) => homeModule(index, rest)),
};
