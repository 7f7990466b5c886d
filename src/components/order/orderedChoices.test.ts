/*
 * Checks how the selections of a dish become labelled rows under two brands. The helper chosen
 * builds a selection from a short text, and read flattens each resulting row to one string. As
 * orderedChoices takes no brand, read has to set it before the call.
 */
import { setBrand } from '@/config/brand';
import type { CartSelection } from '@/types/cart';
import { orderedChoices } from './orderedChoices';

interface Chosen {
  cost?: string;
  quantity?: number;
  isHidden?: boolean;
  isSubstitution?: boolean;
  /** The choices above it, and itself. */
  chain?: string;
}

/** "Protein = Chicken", with what is special about it. */
const chosen = (text: string, { cost = '0', quantity = 1, chain, ...flags }: Chosen = {}): CartSelection => {
  // Only " = " separates the two, so a colon stays in the group name: "Protein: = Chicken" gives
  // the group "Protein:".
  const [group = '', name = ''] = text.split(' = ');
  const { isHidden = false, isSubstitution = false } = flags;
  return {
    itemModifierGrp: {
      id: 'itg-1',
      name: group,
      mandatory: false,
      isHidden,
      isSubstitution,
      isSkipped: false,
      isRemoved: false,
    },
    itemModifier: {
      id: 1,
      choiceId: chain?.split(',').at(-1) ?? `itf-${name}`,
      name,
      quantity,
      cost,
      calories: '0',
      isRemoved: false,
      images: [],
      parentItf: chain,
      pathNode: { path: '', level: 3 },
    },
  };
};

const read = (brand: string, ...selections: CartSelection[]) => {
  setBrand(brand);
  return orderedChoices(selections).map(({ label, value }) => `${label} ${value}`);
};

test('the grill brand tells the choices by group or by taco, and what cost extra', () => {
  // The cost is for one unit, so 0.7500 twice makes the $1.50 below.
  const chicken = chosen('Protein: = Chicken', { cost: '0.7500', quantity: 2 });
  expect(read('doviks', chosen('Toppings = Corn'), chicken, chosen('Toppings = Lime'))).toEqual([
    'Toppings: Corn, Lime',
    'Protein: Chicken',
    'Extra: Chicken (+$1.50)',
  ]);
  // Group and name are alike in the first selection of each list, which marks it as a taco. The
  // chains of the others begin with its choice ID, itf-0 or itf-1.
  const tacos = ['Taco 1', 'Taco 2'].map((taco, place) => [
    chosen(`${taco} = ${taco}`, { chain: `itf-${place}` }),
    chosen('Protein = Pork', { chain: `itf-${place},itf-9` }),
    chosen(`Salsa = ${place ? 'Hot' : 'Mild'}`, { chain: `itf-${place},itf-8` }),
  ]);
  expect(read('doviks', ...tacos.flat())).toEqual(['Taco 1: Pork, Mild', 'Taco 2: Pork, Hot']);
  // A single taco gets no row of its own, and its ingredients keep their group names.
  expect(read('doviks', ...(tacos[0] ?? []))).toEqual(['Protein: Pork', 'Salsa: Mild']);
});

test('the smoothie brand keeps its hidden groups to itself, but for the size', () => {
  const smoothie = [
    chosen('Select Size: = Large', { isHidden: true }),
    chosen('Bag = Paper', { isHidden: true }),
    chosen('Straw = Straw'),
    chosen('Boosts = Whey', { quantity: 2 }),
    chosen('Substitutions = Whole milk', { isSubstitution: true }),
  ];
  // Bag is left out as hidden, while the size is told although it is hidden too. The straw goes by
  // its group name.
  expect(read('pomelin', ...smoothie)).toEqual(['Size: Large', 'Boosts: Whey (2)']);
});
