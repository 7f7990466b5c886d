/*
 * Builds the example accounts, each in a different state: complete, incomplete, locked, gold or
 * linked to another service. Most need only `newAccount` and a few changed fields, while two get
 * addresses, favourites and a store. These two depend on the brand and its menu, from which their
 * favourite dishes are made. Times come from the given clock, so card expiry years move along with
 * it.
 */
import type { ProductDetail } from '../../src/types/product.ts';
import type { Profile } from '../../src/types/session.ts';
import { createLine } from '../carts/lines.ts';
import { defaultLine, soldOutDish } from '../carts/pastOrders.ts';
import type { Clock } from '../clock.ts';
import { locationId } from '../ids.ts';
import type { BrandMenu } from '../menu/brandMenu.ts';
import type { BrandName } from '../state.ts';
import type { Account } from './accounts.ts';
import { addAddress } from './addresses.ts';
import { cardEnd } from './cardNumbers.ts';
import { favouriteOf } from './favourites.ts';
import { newAccount } from './newAccount.ts';
import { upperTier } from './offers.ts';
import { newId } from './savedLists.ts';
import { savePlatformCard } from './wallet.ts';

/**
 * Shared by the example members that sign in with a password.
 */
const PASSWORD = 'Passw0rd!';

/** The example members, for signing in. Each has different data. */
export const seedAccounts = (brand: BrandName, clock: Clock, menu: BrandMenu): Account[] => [
  member(brand, clock, menu),
  goldMember(),
  regularMember(brand, clock, menu),
  newAccount({ ...nameAndEmail(7003, 'New'), phone: '5550200003' }, PASSWORD),
  newAccount(nameAndEmail(7004, 'Incomplete'), PASSWORD),
  {
    ...newAccount({ ...nameAndEmail(7005, 'Locked'), phone: '5550200005' }, PASSWORD),
    lockedUntil: Number.POSITIVE_INFINITY,
  },
  // incomplete accounts that sign in through another service, with an email address and without
  { ...newAccount({ ...nameAndEmail(7006, 'Social') }, ''), socialIds: ['facebook dev-social-new'] },
  {
    ...newAccount({ user_id: 7007, first_name: '', last_name: '', email: '' }, ''),
    socialIds: ['apple dev-social-new'],
  },
  {
    ...newAccount(nameAndEmail(7008, 'Phoneless'), ''),
    socialIds: ['facebook dev-social-phone', 'apple dev-social-phone'],
    mayLackPhone: true,
  },
];

/** A cart line of a dish with an additional topping. */
const lineWithExtra = (detail: ProductDetail | undefined) => {
  if (!detail) return undefined;
  // Takes the first modifier that a customer could add freely: available, not already on the dish,
  // on level 2, and in a group that is neither mandatory nor hidden.
  const extra = Object.values(detail.itemModifiers).find(({ isDefault, isAvailable, pathNode }) => {
    // The last id in the comma-separated path names the group: "a,b" leads to group "b".
    const group = detail.itemModifierGroups[pathNode.path.split(',').at(-1) ?? ''];
    return !isDefault && isAvailable && pathNode.level === 2 && !group?.mandatory && !group?.isHidden;
  });
  // Gives undefined if the dish has no such topping, and the caller then skips the dish.
  return extra && createLine(detail, { quantity: 1, itemModifiers: [{ id: extra.id, quantity: 1 }] }, 1);
};

const nameAndEmail = (
  user_id: number,
  first_name: string,
): Pick<Profile, 'user_id' | 'first_name' | 'last_name' | 'email'> => ({
  user_id,
  first_name,
  last_name: 'Test',
  email: `${first_name.toLowerCase()}@example.com`,
});

const goldMember = () => {
  const account = newAccount({ ...nameAndEmail(7002, 'Gold'), phone: '5550200002' }, PASSWORD);
  // This sets the tier directly, since the 700 term points below wouldn't reach it. Nothing in
  // `earnPoints` moves a member down again. The copy keeps the account from sharing the constant.
  account.balance.membership = { ...upperTier };
  // The 900 available points pay for the rewards at 200 and 500, but not for the one at 1500.
  account.balance.points = { available: 900, term: 700, lifetime: 6200, pending: 0, unbanked: 0 };
  return account;
};

/** A member with many favourites and past orders. The orders are in `carts/pastOrders.ts`. */
const regularMember = (brand: BrandName, clock: Clock, menu: BrandMenu) => {
  const account = newAccount({ ...nameAndEmail(7009, 'Regular'), phone: '5550200009' }, PASSWORD);
  // Just below the upper tier: earning 100 more term points makes 1200, which is over the base
  // maximum of 1199.
  account.balance.points = { available: 640, term: 1100, lifetime: 9800, pending: 0, unbanked: 0 };
  const central = locationId(brand, 1);
  account.favouriteStores = [central];
  // two addresses in one house, with different notes for the driver
  const house = { address1: '12 Alder Street', city: 'Larkfield', state: 'NE', postalCode: '68001' };
  // Only the first flat is marked as default. Both share the house's street, city and postal code,
  // so `address2` tells them apart.
  const flats = [
    { locationName: 'Home', address2: 'Flat 1', deliveryInstructions: 'The key is under the mat', default: true },
    { locationName: 'Neighbour', address2: 'Flat 3' },
  ];
  for (const flat of flats) addAddress(account, { ...house, ...flat }, clock.now());
  const others = { pomelin: [5, 6, 7, 12, 13], doviks: [3, 4, 13, 23, 31] };
  // Five dishes that both brands have in their lists, then five of the brand's own, then the
  // sold-out one.
  const lines = [1, 2, 11, 21, 22, ...others[brand], soldOutDish[brand]].flatMap((number) =>
    defaultLine({ brand, menu }, number, 1),
  );
  // the same dish twice, with different choices
  const [variation] = lines.flatMap(({ productId }) => lineWithExtra(menu.details[productId]) ?? []);
  // The variation goes last, and is left out if no dish offers one.
  account.favouriteProducts = [...lines, ...(variation ? [variation] : [])].map((line) =>
    favouriteOf(line, line.name, central),
  );
  return account;
};

const member = (brand: BrandName, clock: Clock, menu: BrandMenu) => {
  const account = newAccount(
    {
      ...nameAndEmail(7001, 'Member'),
      phone: '5550100001',
      birthday: '1904-03-07',
      marketing_email_subscription: true,
    },
    PASSWORD,
  );
  // Service and token with one space between them, exactly as `socialAccount` puts them together
  // for its search.
  account.socialIds = ['facebook dev-social', 'apple dev-social'];
  // Above 0, so that the code "banked" is accepted by `offerFor`.
  account.balance.banked.available = 5;
  // Enough for the rewards at 200 and 500, with 250 points missing for the one at 1500. The 700
  // term points leave the member in the base tier.
  account.balance.points = { available: 1250, term: 700, lifetime: 4300, pending: 0, unbanked: 0 };

  // Read once, so the addresses and the cards are given the same time.
  const now = clock.now();
  const town = { city: 'Larkfield', state: 'NE', postalCode: '68001' };
  // The brands spell this choice differently.
  const dropOff = brand === 'pomelin' ? 'leave at door' : 'Leave at Door';
  addAddress(account, { ...town, locationName: 'Home', address1: '12 Alder Street', default: true, dropOff }, now);
  addAddress(account, { ...town, locationName: 'Work', address1: '12 Main Street', address2: 'Suite 4' }, now);
  account.vehicles = [{ id: newId(), make: 'Hollis', model: 'Wagon', color: 'Green' }];

  const central = locationId(brand, 1);
  account.favouriteStores = [central];
  const lines = [11, 21].flatMap((number) => defaultLine({ brand, menu }, number, 1));
  // Named "My …", unlike the regular member's favourites, which keep the name of the dish.
  account.favouriteProducts = lines.map((line) => favouriteOf(line, `My ${line.name}`, central));
  saveCards(account, new Date(now));
  account.giftCards = [{ Id: 1001, lastFour: '1001', balance: 25, number: '6000100010001001' }];
  return account;
};

/** Saves a valid and an expired card in the wallet, at the payment processor and on the ordering platform. */
const saveCards = (account: Account, now: Date) => {
  const stamp = now.toISOString();
  // The years follow the clock: in 2030, the cards end in December 2034 and April 2029. The second
  // one is therefore expired whenever the gateway starts.
  const cards = [
    { number: '4111111111111111', type: 'Visa', name: 'visa', month: 12, year: now.getUTCFullYear() + 4 },
    { number: '5555555555554444', type: 'Mastercard', name: 'mastercard', month: 4, year: now.getUTCFullYear() - 1 },
  ] as const;
  for (const { number, type, name, month, year } of cards) {
    // One token links the wallet's card to the processor's entry, so `isDeclinedToken` can find
    // the card when it is used to pay.
    const token = `card-${newId()}`;
    // Added directly, because `storeCard` would return an error for the expired card.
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
    // The platform's copy is made from the number itself and isn't given the token.
    savePlatformCard(account, { cardnumber: number, expirymonth: month, expiryyear: year });
  }
};
