/** Pictures of the smoothie brand's dishes. */
import type { Food } from './foods.ts';
import { balls, box, cookie, cracker, cups, loaf, square, twist } from './snacks.ts';
import { put } from './svg.ts';
import { filledBowl, smoothie } from './vessels.ts';

/**
 * The order matters, because the pair is spread into the first two parameters of `smoothie` and
 * read as top and bottom by `cups`.
 */
type Colours = [top: string, bottom: string];

/**
 * Smoothies and packs both take their colours from here, so a change shows in the glass and in the
 * carrier. `satisfies` checks the pairs but keeps the exact keys, which lets the compiler reject
 * an unknown name in `blend` and `carrier`.
 */
const colours = {
  amber: ['#FBBE58', '#F28C28'],
  velvet: ['#E0608F', '#8E3A74'],
  thunder: ['#8A78C4', '#4A3B78'],
  kite: ['#F58A8A', '#E5484D'],
  ferry: ['#FF9AA8', '#EF5F77'],
  sunday: ['#FBD08A', '#F4A261'],
  harbour: ['#FBE08A', '#F5BE3D'],
  parade: ['#B8455A', '#7A2436'],
  bicycle: ['#8C9BE0', '#5566BE'],
  lantern: ['#A9D265', '#5DA35A'],
  gate: ['#8FC98A', '#3F8F5F'],
  moss: ['#CBDD8C', '#7FB069'],
  rain: ['#D3EBA6', '#9CCB6B'],
  grass: ['#BCCF70', '#86A83C'],
  whistle: ['#C3E06A', '#93BF3B'],
  summer: ['#FDCB74', '#F0764B'],
  umbrella: ['#F2667C', '#B3203F'],
  railway: ['#B9DB6C', '#6DAA45'],
  landing: ['#E6E6B0', '#B7C98A'],
} satisfies Record<string, Colours>;

/**
 * Turns a colour name into its pair and passes on the two foods, which may be the same, as in
 * 'slow-sunday'.
 */
const blend = (name: keyof typeof colours, onRim: Food, atFoot: Food) =>
  smoothie(...(colours[name] as Colours), onRim, atFoot);

/**
 * Keys are written the way `dishPicture` writes the part after the kind: "Moss and Mint" becomes
 * 'moss-and-mint'. A key that differs from this would not be found under the dish's name.
 */
export const smoothies = {
  'amber-tide': blend('amber', 'orange', 'mango'),
  'velvet-orchard': blend('velvet', 'cherry', 'plum'),
  'quiet-thunder': blend('thunder', 'blueberry', 'banana'),
  'morning-kite': blend('kite', 'strawberry', 'lime'),
  'pink-ferry': blend('ferry', 'raspberry', 'watermelon'),
  'slow-sunday': blend('sunday', 'peach', 'peach'),
  'harbour-light': blend('harbour', 'pineapple', 'coconut'),
  'cherry-parade': blend('parade', 'cherry', 'almond'),
  'blue-bicycle': blend('bicycle', 'blueberry', 'blueberry'),
  'lantern-green': blend('lantern', 'kiwi', 'mint'),
  'garden-gate': blend('gate', 'cucumber', 'pear'),
  'moss-and-mint': blend('moss', 'mint', 'avocado'),
  'first-rain': blend('rain', 'basil', 'melon'),
  'tall-grass': blend('grass', 'tea', 'banana'),
  'second-summer': blend('summer', 'passionFruit', 'peach'),
  'red-umbrella': blend('umbrella', 'raspberry', 'strawberry'),
  'kiwi-railway': blend('railway', 'kiwi', 'kiwi'),
  'soft-landing': blend('landing', 'pear', 'avocado'),
  'green-whistle': blend('whistle', 'lemon', 'greenApple'),
};

/**
 * Each bowl has two colours and a list of seven toppings. Names may repeat: 'cocoa-hill-bowl' has
 * `bananaSlice` three times.
 */
export const bowls = {
  'copper-field-bowl': filledBowl('#1F6F5C', '#8A3E86', [
    'granola',
    'blueberry',
    'bananaSlice',
    'strawberry',
    'granola',
    'bananaSlice',
    'kiwi',
  ]),
  'sunrise-shelf-bowl': filledBowl('#F5592C', '#F9B84E', [
    'flakes',
    'pineapple',
    'mango',
    'flakes',
    'orange',
    'bananaSlice',
    'granola',
  ]),
  'deep-berry-bowl': filledBowl('#33437E', '#7A3E8F', [
    'blackberry',
    'blueberry',
    'raspberry',
    'blackberry',
    'blueberry',
    'raspberry',
    'granola',
  ]),
  'meadow-oat-bowl': filledBowl('#C9793D', '#F3E0B5', [
    'oats',
    'greenApple',
    'almond',
    'oats',
    'apple',
    'honey',
    'oats',
  ]),
  'cocoa-hill-bowl': filledBowl('#F7B144', '#6B4226', [
    'almond',
    'granola',
    'bananaSlice',
    'peanut',
    'bananaSlice',
    'almond',
    'bananaSlice',
  ]),
  'island-hour-bowl': filledBowl('#20A4C4', '#FBE3B0', [
    'pineapple',
    'flakes',
    'granola',
    'flakes',
    'passionFruit',
    'orange',
    'coconut',
  ]),
  'green-terrace-bowl': filledBowl('#10725B', '#8CC65B', [
    'spinach',
    'granola',
    'kiwi',
    'melon',
    'chia',
    'kiwi',
    'cucumber',
  ]),
};

/**
 * The oat square, the cracker and the date bites appear again in 'snack-box'. The first two are
 * shared constants, but the colours of the bites are written out in both places and have to be
 * changed together.
 */
export const bites = {
  'oat-square': square,
  'seed-cracker': cracker,
  'banana-loaf': loaf,
  'date-bites': balls('#6B4226', '#FFFFFF'),
  'almond-cookie': cookie('#DDA25C', 'almond'),
  'sesame-twist': twist,
};

/**
 * The names run from left to right, and a later cup covers the one before it. `scale` does not
 * follow from their number, so choose it to suit: three cups use 0.68, four use 0.56.
 */
const carrier = (names: (keyof typeof colours)[], scale: number) =>
  cups(
    names.map((name) => colours[name] as Colours),
    scale,
  );

/**
 * Snacks are whole 120 × 120 drawings, so `put` sets their top left corner here. The cracker spans
 * x 6 to 66, the square 34 to 94 and the balls 60 to 117.6; where they overlap, the later one is
 * in front.
 */
export const packs = {
  'trio-pack': carrier(['amber', 'velvet', 'lantern'], 0.68),
  'street-party-pack': carrier(['kite', 'harbour', 'bicycle', 'gate'], 0.56),
  'green-week-pack': carrier(['grass', 'gate', 'rain', 'lantern'], 0.56),
  'snack-box': box(put(cracker, 6, 4, 0.5) + put(square, 34, 8, 0.5) + put(balls('#6B4226', '#FFFFFF'), 60, 6, 0.48)),
};
