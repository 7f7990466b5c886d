import type { ProductDetail } from '../../src/types/product.ts';
import type { Profile } from '../../src/types/session.ts';
import { createLine } from '../carts/lines.ts';
import { usualLine } from '../carts/seeds.ts';
import type { Clock } from '../clock.ts';
import type { BrandMenu } from '../menu/brandMenu.ts';
import type { BrandName } from '../world.ts';
import type { Account } from './accounts.ts';
import { addAddress } from './addresses.ts';
import { cardEnd } from './cardNumbers.ts';
import { favouriteOf } from './favourites.ts';
import { newId } from './lists.ts';
import { newAccount } from './newAccount.ts';
import { upperTier } from './offers.ts';
import { savePlatformCard } from './wallet.ts';

const PASSWORD = 'Passw0rd!';

/** People to sign in as, each in a state of their own. */
export const seedAccounts = (brand: BrandName, clock: Clock, menu: BrandMenu): Account[] => [
  member(brand, clock, menu),
  gold(),
  regular(brand, clock, menu),
  newAccount({ ...named(7003, 'New'), phone: '5550200003' }, PASSWORD),
  newAccount(named(7004, 'Incomplete'), PASSWORD),
  { ...newAccount({ ...named(7005, 'Locked'), phone: '5550200005' }, PASSWORD), lockedUntil: Number.POSITIVE_INFINITY },
  // who first came from elsewhere: with an e-mail address, and hiding it
  { ...newAccount({ ...named(7006, 'Social') }, ''), socialIds: ['facebook dev-social-new'] },
  {
    ...newAccount({ user_id: 7007, first_name: '', last_name: '', email: '' }, ''),
    socialIds: ['apple dev-social-new'],
  },
  {
    ...newAccount(named(7008, 'Phoneless'), ''),
    socialIds: ['facebook dev-social-phone', 'apple dev-social-phone'],
    mayLackPhone: true,
  },
];

/** A dish with an extra that nobody has by default. */
const otherWay = (detail: ProductDetail | undefined) => {
  if (!detail) return undefined;
  const extra = Object.values(detail.itemModifiers).find(({ isDefault, isAvailable, pathNode }) => {
    const group = detail.itemModifierGroups[pathNode.path.split(',').at(-1) ?? ''];
    return !isDefault && isAvailable && pathNode.level === 2 && !group?.mandatory && !group?.isHidden;
  });
  return extra && createLine(detail, { quantity: 1, itemModifiers: [{ id: extra.id, quantity: 1 }] }, 1);
};

const named = (
  user_id: number,
  first_name: string,
): Pick<Profile, 'user_id' | 'first_name' | 'last_name' | 'email'> => ({
  user_id,
  first_name,
  last_name: 'Test',
  email: `${first_name.toLowerCase()}@example.com`,
});

const gold = () => {
  const account = newAccount({ ...named(7002, 'Gold'), phone: '5550200002' }, PASSWORD);
  account.balance.membership = { ...upperTier };
  account.balance.points = { available: 900, term: 700, lifetime: 6200, pending: 0, unbanked: 0 };
  return account;
};

/** Somebody with a long past; the orders stand beside the others' in the cart book. */
const regular = (brand: BrandName, clock: Clock, menu: BrandMenu) => {
  const account = newAccount({ ...named(7009, 'Regular'), phone: '5550200009' }, PASSWORD);
  account.balance.points = { available: 640, term: 1100, lifetime: 9800, pending: 0, unbanked: 0 };
  const central = `${brand === 'pomelin' ? 1 : 2}0001`;
  account.favouriteStores = [central];
  // two flats of one house, for which the driver reads different notes
  const house = { address1: '12 Alder Street', city: 'Larkfield', state: 'NE', postalCode: '68001' };
  const flats = [
    { locationName: 'Home', address2: 'Flat 1', deliveryInstructions: 'The key is under the mat', default: true },
    { locationName: 'Neighbour', address2: 'Flat 3' },
  ];
  for (const flat of flats) addAddress(account, { ...house, ...flat }, clock.now());
  const soldOut = brand === 'pomelin' ? 4 : 12;
  const lines = [1, 2, 11, 21, 22, ...(brand === 'pomelin' ? [5, 6, 7, 12, 13] : [3, 4, 13, 23, 31]), soldOut].flatMap(
    (number) => usualLine({ brand, menu }, number, 1),
  );
  // one of them once more, made in another way
  const [other] = lines.flatMap(({ productId }) => otherWay(menu.details[productId]) ?? []);
  account.favouriteProducts = [...lines, ...(other ? [other] : [])].map((line) =>
    favouriteOf(line, line.name, central),
  );
  return account;
};

const member = (brand: BrandName, clock: Clock, menu: BrandMenu) => {
  const account = newAccount(
    { ...named(7001, 'Member'), phone: '5550100001', birthday: '1904-03-07', marketing_email_subscription: true },
    PASSWORD,
  );
  account.socialIds = ['facebook dev-social', 'apple dev-social'];
  account.balance.banked.available = 5;
  account.balance.points = { available: 1250, term: 700, lifetime: 4300, pending: 0, unbanked: 0 };

  const now = clock.now();
  const place = { city: 'Larkfield', state: 'NE', postalCode: '68001' };
  const dropOff = brand === 'pomelin' ? 'leave at door' : 'Leave at Door';
  addAddress(account, { ...place, locationName: 'Home', address1: '12 Alder Street', default: true, dropOff }, now);
  addAddress(account, { ...place, locationName: 'Work', address1: '12 Main Street', address2: 'Suite 4' }, now);
  account.vehicles = [{ id: newId(), make: 'Hollis', model: 'Wagon', color: 'Green' }];

  const x = brand === 'pomelin' ? 1 : 2;
  const central = `${x}0001`;
  account.favouriteStores = [central];
  const lines = [11, 21].flatMap((number) => usualLine({ brand, menu }, number, 1));
  account.favouriteProducts = lines.map((line) => favouriteOf(line, `My ${line.name}`, central));
  saveCards(account, new Date(now));
  account.giftCards = [{ Id: 1001, lastFour: '1001', balance: 25, number: '6000100010001001' }];
  return account;
};

/** A good card and one that has expired, at the payment processor and at the ordering platform. */
const saveCards = (account: Account, now: Date) => {
  const stamp = now.toISOString();
  const cards = [
    { number: '4111111111111111', type: 'Visa', name: 'visa', month: 12, year: now.getUTCFullYear() + 4 },
    { number: '5555555555554444', type: 'Mastercard', name: 'mastercard', month: 4, year: now.getUTCFullYear() - 1 },
  ] as const;
  for (const { number, type, name, month, year } of cards) {
    const token = `card-${newId()}`;
    account.processorCards.push({ token, declined: false, unsavable: false });
    account.cards.push({
      id: newId(),
      tokenId: newId(),
      ref: String(account.profile.user_id),
      nickname: `Member Test ${name}`,
      default: type === 'Visa',
      type: 'credit',
      metadata: { name: 'Member Test', month, year, last4: number.slice(-4) },
      token: { value: token, type, expiration: cardEnd(month, year) },
      billing: { zip: '68001' },
      createdAt: stamp,
      updatedAt: stamp,
    });
    savePlatformCard(account, { cardnumber: number, expirymonth: month, expiryyear: year });
  }
};
