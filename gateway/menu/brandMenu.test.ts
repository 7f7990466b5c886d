/*
 * Checks the generated menus of both brands, one of them also with many invented products. The
 * tests follow the references between products, groups and choices, compare the stored path of
 * each choice with the paths found by walking the tree, and look for faults in the drawings.
 * `choicePaths` and `svgErrorIn` do this work without the code that builds the menus. The last
 * test fixes single values for known products.
 */
import type { ProductDetail } from '../../src/types/product';
import { Clock } from '../clock';
import { findExactPicture } from '../pictures/pictures';
import { type BrandMenu, createMenu, suggestedProducts } from './brandMenu';

const menus: [string, BrandMenu][] = [
  ['pomelin', createMenu('pomelin', new Clock())],
  ['doviks', createMenu('doviks', new Clock())],
  ['pomelin with invented products', createMenu('pomelin', new Clock(), { size: 200 })],
];

const idsOf = (list: { id: string }[]) => list.map(({ id }) => id);

/** All paths from the product to each of its choices. */
const choicePaths = ({ product, itemModifierGroups, itemModifiers }: ProductDetail) => {
  // A path lists the ids above a choice, not the choice itself: "product,group" at the top and
  // "product,group,choice,group" one step deeper. A choice keeps a list because a group shared by
  // several parents is reached more than once. The walk goes depth first, which decides which path
  // comes first.
  const paths = new Map<string, string[]>();
  const walk = (groups: string[], parents: string[]) => {
    for (const group of groups) {
      for (const choice of idsOf(itemModifierGroups[group]?.itmMod ?? [])) {
        const path = [...parents, group];
        paths.set(choice, [...(paths.get(choice) ?? []), path.join(',')]);
        walk(idsOf(itemModifiers[choice]?.itemModifierGroups ?? []), [...path, choice]);
      }
    }
  };
  walk(idsOf(product.itmModGrps), [product.id]);
  return paths;
};

/** Finds a mistake in an SVG, such as an open tag, an attribute without a value, or NaN. */
const svgErrorIn = (xml: string) => {
  // Holds the names of the tags still open, the innermost last.
  const open: string[] = [];
  for (const [tag, closing, name = '', , selfClosing] of xml.matchAll(
    /<(\/?)([a-z]+)((?: [a-zA-Z-]+="[^"<]*")*)(\/?)>/g,
  )) {
    // For "<g></svg>" the stack gives "g", so "</svg>" is reported. A closing tag with nothing
    // open is reported too.
    if (closing && open.pop() !== name) return `unexpected ${tag}`;
    if (!closing && !selfClosing) open.push(name);
  }
  // Whatever is left after removing well-formed tags counts as a fault, including text, spaces
  // between tags, and tag names with capitals or digits.
  const rest = xml.replace(/<\/?[a-z]+(?: [a-zA-Z-]+="[^"<]*")*\/?>/g, '');
  // Unclosed tags are named first, then leftovers, then values that went wrong inside an
  // attribute. A sound drawing gives undefined.
  return open.join() || rest || xml.match(/NaN|undefined|null|\[object/)?.[0];
};

describe.each(menus)('the menu of %s', (_name, brandMenu) => {
  const { menu, details, suggested } = brandMenu;

  test('refers only to existing products, groups and choices', () => {
    const listed = [...menu.categories, ...menu.subCategories, ...menu.utensils].flatMap(({ products }) => products);
    // Each id needs both an entry in the list of products and its details.
    const unknown = [...idsOf(listed), ...suggested].filter((id) => !menu.products[id] || !details[id]);
    expect(unknown).toEqual([]);
    expect(idsOf(menu.categories.flatMap(({ subCategory }) => subCategory))).toEqual(idsOf(menu.subCategories));

    for (const detail of Object.values(details)) {
      const { itemModifierGroups: groups, itemModifiers: choices } = detail;
      // Gathers the groups from every place that refers to one: the special lists, the product
      // itself, and the choices that open further groups.
      const groupIds = [
        ...idsOf([detail.sizes, detail.straws, detail.substitutions, detail.customize].flat()),
        ...idsOf(detail.product.itmModGrps),
        ...Object.values(choices).flatMap((choice) => idsOf(choice.itemModifierGroups)),
      ];
      const choiceIds = Object.values(groups).flatMap(({ itmMod }) => idsOf(itmMod));
      expect([...groupIds.filter((id) => !groups[id]), ...choiceIds.filter((id) => !choices[id])]).toEqual([]);
      // each choice belongs to one group and can be reached from the product
      expect(choiceIds.length).toBe(new Set(choiceIds).size);
      // Compared in both directions: no choice is out of reach, and no path leads to a choice that
      // doesn't exist.
      expect([...choicePaths(detail).keys()].sort()).toEqual(Object.keys(choices).sort());
    }
  });

  test('gives every choice its path, or the first one if several tacos share it', () => {
    for (const detail of Object.values(details)) {
      const paths = choicePaths(detail);
      for (const { id, pathNode } of Object.values(detail.itemModifiers)) {
        expect(pathNode.path).toBe(paths.get(id)?.[0]);
        // The level counts the ids in the path, so a choice directly under a product's group has
        // level 2 and one a step deeper has level 4.
        expect(pathNode.level).toBe(pathNode.path.split(',').length);
      }
    }
  });
});

test('has a valid drawing for every picture of the menus', () => {
  // Reads the pictures out of the menu as text, so a picture in any field is found without naming
  // the field.
  const pictures = menus.flatMap(([, brandMenu]) => JSON.stringify(brandMenu).match(/\/img\/[^"]+/g) ?? []);
  const faults = [...new Set(pictures)].flatMap((path) => {
    const picture = findExactPicture(path.replace(/^\/img\/|\.svg$/g, ''));
    const fault = picture ? svgErrorIn(picture) : 'not drawn';
    return fault ? [`${path}: ${fault}`] : [];
  });
  // Guards the next check, which would also pass if the pattern found no pictures at all.
  expect(pictures.length).toBeGreaterThan(100);
  expect(faults).toEqual([]);
});

test('dates new products by the gateway’s clock, and protects the shared records from changes', () => {
  const menu = createMenu('pomelin', new Clock('2030-05-01T12:00:00.000Z'));
  // Three days before the clock's time, so the product stays new whatever the date of the test
  // run.
  expect(menu.menu.products['pro-102']?.product.createdDate).toBe('2030-04-28T12:00:00.000Z');
  expect(menu.details['pro-102']?.product).toBe(menu.menu.products['pro-102']?.product);
  // `Object.assign` throws on a frozen record. If the product were missing, the fallback object
  // would accept the change and the test would fail.
  expect(() => Object.assign(menu.details['pro-101']?.product ?? {}, { name: 'Changed' })).toThrow(TypeError);
  expect(suggestedProducts(menu).map(({ id, itmModGrps }) => [id, itmModGrps.length])).toEqual([
    ['pro-122', 0],
    ['pro-111', 2],
    ['pro-102', 4],
    ['pro-131', 2],
  ]);
  // smoothies come with a straw, also in a pack; little bites do not
  expect(['pro-101', 'pro-131', 'pro-134'].map((id) => menu.details[id]?.straws.length)).toEqual([1, 1, 0]);
  // the default size is medium
  expect(menu.menu.products['pro-101']?.product).toMatchObject({ cost: '5.4900', defaultCost: '5.9900' });
  expect(menu.menu.products['pro-121']?.product.defaultCost).toBe('');
});
