/*
 * Checks the texts for a line's choices under both brands. The helper `chosen` builds selections
 * from short texts, and `read` sets the brand and flattens the rows into strings to compare. The
 * brand is shared state that outlives `read`, so the direct calls of `extraCosts` and `choiceLine`
 * after it depend on the brand it set last.
 */
import { setBrand } from '@/config/brand';
import type { CartSelection } from '@/types/cart';
import { choiceLine, choiceRows, extraCosts } from './choiceRows';

interface Chosen {
  cost?: string;
  quantity?: number;
  isUnavailable?: boolean;
  isHidden?: boolean;
  isSubstitution?: boolean;
  /** The ids above the choice, and its own. */
  chain?: string;
  path?: string;
}

/** Builds a choice from "Protein = Chicken" and its special values. */
const chosen = (text: string, { cost = '0', quantity = 1, chain, path = '', ...flags }: Chosen = {}): CartSelection => {
  // Splits at " = " with its spaces, so a colon stays in the group's name, as in "Protein: =
  // Beans", and the title has to cope with it.
  const [group = '', name = ''] = text.split(' = ');
  const { isUnavailable, isHidden = false, isSubstitution = false } = flags;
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
      isavailable: isUnavailable ? undefined : true,
      isRemoved: false,
      images: [],
      parentItf: chain,
      pathNode: { path, level: 3 },
    },
  };
};

/** Formats the rows as "Protein: Chicken, -Beans-", with unavailable choices between dashes. */
const read = (brand: string, selections: CartSelection[]) => {
  setBrand(brand);
  const textOf = ({ text, price, isUnavailable }: ReturnType<typeof choiceRows>[number]['choices'][number]) =>
    [isUnavailable ? `-${text}-` : text, price].filter(Boolean).join(' ');
  return choiceRows(selections).map(({ title, choices }) => `${title} ${choices.map(textOf).join(', ')}`);
};

// A single bowl is grouped by the names of its groups, a pack of several tacos by taco.
test('the grill brand lists choices by group, and those of a pack by taco', () => {
  const bowl = [
    chosen('Toppings = Corn'),
    chosen('Protein: = Beans'),
    chosen('Toppings = Lime', { isUnavailable: true }),
  ];
  // Lime joins Corn although Beans stands between them, because a row keeps the place of its first
  // choice. The colon in "Protein:" is not doubled.
  expect(read('doviks', bowl)).toEqual(['Toppings: Corn, -Lime-', 'Protein: Beans']);
  // Cheese costs 75 cents twice, so 150 cents; the choices that cost 0 are left out.
  expect(extraCosts([...bowl, chosen('Toppings = Cheese', { cost: '0.7500', quantity: 2 })])).toBe('Cheese (+$1.50)');

  // A taco's chain is just its own id, which marks it as a taco. The chains of its choices begin
  // with that id, which leads them back to their row.
  const tacos = ['Taco 1', 'Taco 2'].flatMap((taco, index) => [
    chosen(`${taco} = ${taco}`, { chain: `itf-${index}` }),
    chosen('Protein = Pork', { chain: `itf-${index},itf-9`, cost: '0.5000' }),
    chosen('More = Add second protein', { chain: `itf-${index},itf-7` }),
    chosen(`Salsa = ${index ? 'Hot' : 'Mild'}`, { chain: `itf-${index},itf-8` }),
  ]);
  expect(read('doviks', tacos)).toEqual(['Taco 1: Pork, Mild', 'Taco 2: Pork, Hot']);
  // Pork is in both tacos at 50 cents, and the amounts are added up under one name.
  expect(extraCosts(tacos)).toBe('Pork (+$1.00)');
  expect(choiceLine(tacos)).toBe('Taco 1: Pork, Mild, Taco 2: Pork, Hot');
  // The first four selections are one taco with its choices. With a single taco the group names
  // return as titles.
  expect(read('doviks', tacos.slice(0, 4))).toEqual(['Protein: Pork', 'Salsa: Mild']);
});

// Unlike the grill brand's rows, these carry prices, and the swap's two selections become one
// sentence.
test('the smoothie brand lists extra costs and swaps, and leaves out hidden groups', () => {
  const smoothie = [
    chosen('Select Size: = Large', { cost: '1.2000' }),
    chosen('Straw = Straw', { isHidden: true }),
    chosen('Boosts = Whey', { cost: '1.0000', quantity: 2 }),
    chosen('Customize = Select Substitutions', { isHidden: true, isSubstitution: true }),
    chosen('Substitutions = Whole milk', { isSubstitution: true }),
    chosen('Whole milk = Oat milk', { isSubstitution: true, path: 'pro-1,itf-Whole milk,itg-2' }),
  ];
  // The price of Whey is that of one portion, not multiplied by its quantity of 2. The hidden
  // straw gets no row.
  expect(read('pomelin', smoothie)).toEqual([
    'Size: Large (+$1.20)',
    'Boosts: Whey (2) (+$1.00)',
    'Substitutions: Oat milk instead of whole milk',
  ]);
  expect(choiceLine(smoothie)).toBe('Large, Whey (2), Oat milk instead of whole milk');
});
