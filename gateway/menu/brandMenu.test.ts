import type { ProductDetail } from '../../src/types/product';
import { Clock } from '../clock';
import { drawnPicture } from '../pictures/pictures';
import { type BrandMenu, createMenu, suggestedProducts } from './brandMenu';

const menus: [string, BrandMenu][] = [
  ['pomelin', createMenu('pomelin', new Clock())],
  ['doviks', createMenu('doviks', new Clock())],
  ['a filled-up pomelin', createMenu('pomelin', new Clock(), { size: 200 })],
];

const idsOf = (list: { id: string }[]) => list.map(({ id }) => id);

/** Every way from the product down to a choice, as a path node would write it. */
const waysTo = ({ product, itemModifierGroups, itemModifiers }: ProductDetail) => {
  const ways = new Map<string, string[]>();
  const walk = (groups: string[], chain: string[]) => {
    for (const group of groups) {
      for (const choice of idsOf(itemModifierGroups[group]?.itmMod ?? [])) {
        const path = [...chain, group];
        ways.set(choice, [...(ways.get(choice) ?? []), path.join(',')]);
        walk(idsOf(itemModifiers[choice]?.itemModifierGroups ?? []), [...path, choice]);
      }
    }
  };
  walk(idsOf(product.itmModGrps), [product.id]);
  return ways;
};

/** Why a text is no XML: a tag left open, an attribute without a value, a number that came out wrong. */
const faultIn = (xml: string) => {
  const open: string[] = [];
  for (const [tag, closing, name = '', , alone] of xml.matchAll(/<(\/?)([a-z]+)((?: [a-zA-Z-]+="[^"<]*")*)(\/?)>/g)) {
    if (closing && open.pop() !== name) return `unexpected ${tag}`;
    if (!closing && !alone) open.push(name);
  }
  const rest = xml.replace(/<\/?[a-z]+(?: [a-zA-Z-]+="[^"<]*")*\/?>/g, '');
  return open.join() || rest || xml.match(/NaN|undefined|null|\[object/)?.[0];
};

describe.each(menus)('the menu of %s', (_name, brandMenu) => {
  const { menu, details, suggested } = brandMenu;

  test('names only products, groups and choices that there are', () => {
    const listed = [...menu.categories, ...menu.subCategories, ...menu.utensils].flatMap(({ products }) => products);
    const unknown = [...idsOf(listed), ...suggested].filter((id) => !menu.products[id] || !details[id]);
    expect(unknown).toEqual([]);
    expect(idsOf(menu.categories.flatMap(({ subCategory }) => subCategory))).toEqual(idsOf(menu.subCategories));

    for (const detail of Object.values(details)) {
      const { itemModifierGroups: groups, itemModifiers: choices } = detail;
      const named = [detail.sizes, detail.straws, detail.substitutions, detail.customize].flat();
      const lost = [...idsOf(named), ...idsOf(detail.product.itmModGrps)].filter((id) => !groups[id]);
      const nested = Object.values(choices).flatMap((choice) => idsOf(choice.itemModifierGroups));
      const taken = Object.values(groups).flatMap(({ itmMod }) => idsOf(itmMod));
      expect([...lost, ...nested.filter((id) => !groups[id]), ...taken.filter((id) => !choices[id])]).toEqual([]);
      // a choice stands in one group only, and every record can be reached
      expect(taken.length).toBe(new Set(taken).size);
      expect([...waysTo(detail).keys()].sort()).toEqual(Object.keys(choices).sort());
    }
  });

  test('gives every choice the path to it, the first one where tacos share it', () => {
    for (const detail of Object.values(details)) {
      const ways = waysTo(detail);
      for (const { id, pathNode } of Object.values(detail.itemModifiers)) {
        expect(pathNode.path).toBe(ways.get(id)?.[0]);
        expect(pathNode.level).toBe(pathNode.path.split(',').length);
      }
    }
  });
});

test('every picture that a menu names is drawn, and is XML', () => {
  const named = menus.flatMap(([, brandMenu]) => JSON.stringify(brandMenu).match(/\/img\/[^"]+/g) ?? []);
  const faults = [...new Set(named)].flatMap((path) => {
    const picture = drawnPicture(path.replace(/^\/img\/|\.svg$/g, ''));
    const fault = picture ? faultIn(picture) : 'not drawn';
    return fault ? [`${path}: ${fault}`] : [];
  });
  expect(named.length).toBeGreaterThan(100);
  expect(faults).toEqual([]);
});

test('new products are new on the gateway’s clock; worlds cannot spoil each other’s records', () => {
  const menu = createMenu('pomelin', new Clock('2030-05-01T12:00:00.000Z'));
  expect(menu.menu.products['pro-102']?.product.createdDate).toBe('2030-04-28T12:00:00.000Z');
  expect(menu.details['pro-102']?.product).toBe(menu.menu.products['pro-102']?.product);
  expect(() => Object.assign(menu.details['pro-101']?.product ?? {}, { name: 'Spoiled' })).toThrow(TypeError);
  expect(suggestedProducts(menu).map(({ id, itmModGrps }) => [id, itmModGrps.length])).toEqual([
    ['pro-122', 0],
    ['pro-111', 2],
    ['pro-102', 4],
    ['pro-131', 2],
  ]);
  // a medium smoothie is the usual one
  expect(menu.menu.products['pro-101']?.product).toMatchObject({ cost: '5.4900', defaultCost: '5.9900' });
  expect(menu.menu.products['pro-121']?.product.defaultCost).toBe('');
});
