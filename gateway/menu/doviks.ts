/** The menu of the grill brand. */
import type { Badge } from '../../src/types/menu.ts';
import {
  glassBottle,
  protein,
  secondProtein,
  sweetness,
  tacoGroups,
  tacoPackGroups,
  toppings,
} from './doviksChoices.ts';
import { type Dish, fanFave, type MenuSeed, newBadge } from './seed.ts';

const dovikMonday: Badge = { code: 'DM', text: 'Dovik Monday', colorHex: '#522142', priority: 1 };

type DishRow = [number: number, name: string, price: number, calories: number, text: string, more?: Partial<Dish>];

const dishes = (common: Pick<Dish, 'kind'> & Partial<Dish>, rows: DishRow[]): Dish[] =>
  rows.map(([number, name, price, calories, text, more]) => ({
    ...common,
    number,
    name,
    price,
    calories,
    maxCalories: calories + (common.maxCalories ?? 0),
    text,
    ...more,
  }));

const singleTaco = (usual: string): Partial<Dish> => ({
  groups: tacoGroups(usual),
  set: { templateId: 'SINGLE_ITEM' },
});

const tacoPack = (usual: string): Partial<Dish> => ({
  groups: tacoPackGroups(usual),
  set: { templateId: 'MULTIPLE_ITEMS' },
});

const tacos = dishes({ kind: 'taco', maxCalories: 420, allergens: ['wheat'] }, [
  [
    201,
    'Ember Taco',
    3.5,
    210,
    'Slow pork from the coals, pickled onion and a spoon of salsa.',
    { ...singleTaco('Ember pork'), badges: [fanFave] },
  ],
  [
    202,
    'Ember Trio',
    9.5,
    630,
    'Three tacos, built one by one. Make them twins or make them strangers.',
    { ...tacoPack('Ember pork'), maxCalories: 1890 },
  ],
  [203, 'Harbor Taco', 4.25, 180, 'Grilled fish, crisp cabbage, a lot of lime.', singleTaco('Grilled fish')],
  [
    204,
    'Night Market Taco',
    4.25,
    220,
    'Charred steak and green chiles. Best eaten standing up.',
    { ...singleTaco('Charred steak'), badges: [newBadge], isNew: true },
  ],
  [
    205,
    'Back Porch Taco',
    3.75,
    190,
    'Smoked chicken with charred corn and soft cheese.',
    { ...singleTaco('Smoked chicken'), allergens: ['wheat', 'milk'] },
  ],
  [206, 'Bean Field Taco', 3.25, 170, 'Black beans, avocado, no regrets.', singleTaco('Black beans')],
  [
    208,
    'Hot Coal Taco',
    3.95,
    210,
    'Pork, red chiles and a glass of water. Bring your own water.',
    singleTaco('Ember pork'),
  ],
  [209, 'Corn Row Taco', 3.5, 170, 'Charred corn, beans and lime, all in a row.', singleTaco('Black beans')],
  [
    207,
    'Harbor Trio',
    11.5,
    540,
    'Three fish tacos, as salty as a sailor.',
    { ...tacoPack('Grilled fish'), maxCalories: 1800 },
  ],
]);

const bowls = dishes(
  {
    kind: 'plate',
    maxCalories: 560,
    dietary: ['gluten free'],
    groups: [protein(), secondProtein, toppings],
  },
  [
    [211, 'Smoke Road Bowl', 9.99, 520, 'Rice, beans and whatever you like best off the grill.', { badges: [fanFave] }],
    [
      212,
      'Garden Row Bowl',
      9.49,
      430,
      'Everything green we could find, over warm rice.',
      { dietary: ['vegan', 'gluten free'], set: { isAvailable: false } },
    ],
    [
      213,
      'Red Canyon Bowl',
      10.49,
      540,
      'Roasted peppers, hot salsa and a cool spoon of cream.',
      { allergens: ['milk'] },
    ],
    [
      214,
      'Coal and Corn Bowl',
      9.99,
      500,
      'Sweet corn with black edges, beans and soft cheese.',
      { allergens: ['milk'] },
    ],
    [217, 'Green Chile Bowl', 9.99, 490, 'Green chiles over green rice. It is a theme.'],
    [218, 'Midday Bowl', 8.99, 410, 'The small one, for people with meetings.'],
    [215, 'Lime Shore Bowl', 11.49, 420, 'Green rice, cabbage and avocado. Goes well with fish.'],
    [
      216,
      'Big Pit Bowl',
      12.99,
      720,
      'Twice the rice, twice the beans. Bring a friend or a nap.',
      { badges: [newBadge], isNew: true },
    ],
  ],
);

const dips = dishes({ kind: 'dip', dietary: ['vegetarian', 'gluten free'] }, [
  [
    222,
    'Red Pot Dip',
    3.99,
    310,
    'Melted cheese, roasted peppers and a little smoke.',
    { allergens: ['milk'], badges: [fanFave, dovikMonday] },
  ],
  [223, 'Smashed Avocado', 4.49, 240, 'Avocado, lime and salt. We stop there.', { badges: [fanFave] }],
  [224, 'Coal Salsa', 2.25, 40, 'Tomatoes from the hot side of the grill.'],
  [230, 'Green Salsa', 2.25, 35, 'Green tomatoes, green chiles, green light.'],
  [225, 'Smoky Bean Dip', 2.95, 190, 'Black beans, cumin and patience.'],
]);

const sides = dishes({ kind: 'side', dietary: ['vegan', 'gluten free'] }, [
  [221, 'Corn Chips', 2.5, 290, 'Fried this morning, salted a minute ago.'],
  [
    226,
    'Street Corn Cup',
    3.75,
    260,
    'Charred corn, soft cheese, chile and lime.',
    { allergens: ['milk'], dietary: [] },
  ],
  [241, 'Grilled Corn', 2.95, 160, 'A whole cob with black edges.'],
  [227, 'Lime Rice', 2.5, 230, 'Warm rice with lime and green herbs.'],
  [228, 'Pot Beans', 2.5, 180, 'Black beans that took their time.'],
  [229, 'Plantain Coins', 3.5, 270, 'Sweet, sticky and gone too soon.'],
]);

const drinks = dishes({ kind: 'drink', dietary: ['vegan', 'gluten free'] }, [
  [231, 'Lime Water', 2, 60, 'Lime, water, ice.'],
  [232, 'House Tea', 2.25, 5, 'Black tea, brewed here every morning.', { maxCalories: 95, groups: [sweetness] }],
  [210, 'Hibiscus Cooler', 2.75, 80, 'Red, tart and very cold.', { badges: [fanFave] }],
  [234, 'Orange Fizz', 2.75, 110, 'Fresh orange with bubbles.'],
  [235, 'Cinnamon Rice Milk', 3.25, 190, 'Sweet rice, cinnamon, a long night in the fridge.'],
  [236, 'Peach Iced Tea', 2.75, 70, 'House tea on holiday.', { groups: [sweetness], maxCalories: 160 }],
  [238, 'Grapefruit Soda', 2.75, 90, 'Pink, bitter, bubbly.', { groups: [glassBottle] }],
  [237, 'Spring Water', 1.75, 0, 'For the hot salsa.'],
]);

export const doviksMenu: MenuSeed = {
  categories: [
    { name: 'Tacos', dishes: tacos },
    { name: 'Bowls', picture: 'Grill Bowls', dishes: bowls },
    { name: 'Dips & Sides', dishes: [...sides.slice(0, 1), ...dips, ...sides.slice(1)] },
    { name: 'Drinks', dishes: drinks },
  ],
  favourites: { name: 'Zidozava Rivo', numbers: [202, 211] },
  suggested: [221, 232, 202, 211, 201],
};
