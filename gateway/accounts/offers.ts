/*
 * Turns the seeds into what a member or guest sees and what a cart accepts, and keeps the balance
 * of points and banked dollars. Lists and cart offers both go through one filter for brand, tier,
 * unlocked deals and expiry, so a deal that is hidden in the list can't be applied by its code
 * either. Choosing an offer doesn't charge for it: `offerFor` only reports the price in points,
 * and the spending functions change the balance separately.
 */
import type { Cart, CartReward } from '../../src/types/cart.ts';
import type { Balance, Deal, Reward } from '../../src/types/rewards.ts';
import { ApiError } from '../apiError.ts';
import type { AppliedOffer } from '../carts/cartDatabase.ts';
import { productId } from '../ids.ts';
import type { BrandState } from '../state.ts';
import { storeTime } from '../stores/storeTime.ts';
import type { Account } from './accounts.ts';
import { type DealSeed, deals, type OfferSeed, type OfferTerms, rewards, UNLOCKED_DEAL } from './offerSeeds.ts';

/** The deals that the member, or a guest, can use now. */
export const dealsFor = (brand: BrandState, account?: Account): Deal[] =>
  availableDeals(brand, account).map((deal) => {
    // Worked out once, because the deal and its single entity carry the same dates.
    const dates = {
      created: storeTimeAfterStart(brand, deal.created),
      expires: storeTimeAfterStart(brand, deal.expires),
    };
    const url = offerPicture(brand, deal);
    return {
      id: deal.id,
      name: deal.name,
      title: deal.name,
      description: deal.description,
      url,
      ...dates,
      expiringBadge: BADGE_MINUTES,
      newBadge: BADGE_MINUTES,
      entity: [{ url, ...dates }],
    };
  });

/** The rewards that members can get for points. */
export const rewardsOf = (brand: BrandState): Reward[] =>
  rewards.map((reward) => ({
    id: reward.id,
    name: reward.name,
    description: reward.description,
    url: offerPicture(brand, reward),
    points: reward.points,
    created: storeTimeAfterStart(brand, -90),
    expires: storeTimeAfterStart(brand, 365),
  }));

/** The member's banked dollars and deals, as offers for a cart. */
export const cartOffers = (brand: BrandState, account: Account, cart: Pick<Cart, 'appliedrewards'>): CartReward[] => {
  const offers = [
    bankedOffer(brand, account),
    ...availableDeals(brand, account).map((deal) => dealOffer(brand, account, deal)),
  ];
  return offers.map((offer) => {
    // Matched by reference, not by `rewardid`: deal 101 has the reference 5101, but the `rewardid`
    // 30101.
    const applied = cart.appliedrewards.some(({ reference }) => reference === offer.reference);
    return { ...offer, applied, quantityapplied: applied ? 1 : 0 };
  });
};

/** The offer for a code: a deal's reference, a reward's id or "banked". Rejects offers that are not available. */
export const offerFor = (brand: BrandState, account: Account, code: string): AppliedOffer => {
  const applied = { applied: true, quantityapplied: 1 };
  const reward = rewards.find(({ id }) => String(id) === code);
  // Having exactly enough points is sufficient. With 250 points, code "7" gives the reward for
  // 200, and the points stay in the balance until `spendPoints` takes them.
  if (reward && reward.points <= account.balance.points.available) {
    const offer = cartReward(brand, account, reward, { reference: code, type: 'reward', days: 365 });
    return { reward: { ...offer, ...applied }, points: reward.points };
  }
  // Reached only if the reward exists but costs too much, so the member learns the reason instead
  // of reading that it is not available.
  if (reward) throw new ApiError('400.31', 'You do not have enough points for this reward.');
  // The empty cart is enough here, since `applied` is overwritten below. Searching the filtered
  // offers also refuses expired deals and those of another brand or tier.
  const offer = cartOffers(brand, account, { appliedrewards: [] }).find(({ reference }) => reference === code);
  // Banked dollars are always among the offers, even at 0. The quantity is what rejects them then.
  if (!offer || offer.quantityavailable === 0) throw new ApiError('400.31', 'This offer is not available.');
  return { reward: { ...offer, ...applied }, points: 0 };
};

/**
 * Looks up the seed by the id in `externalreference`: a deal with "101" gives a minimum of 10.
 * Rewards also carry an id there, so the type must be checked first.
 */
export const termsOf = ({ type, externalreference }: CartReward): OfferTerms =>
  (type === 'deal' && deals.find(({ id }) => String(id) === externalreference)?.terms) || {};

/**
 * Adds to all three counters, but only `term` decides the tier.
 */
export const earnPoints = ({ balance }: Account, points: number) => {
  balance.points.available += points;
  balance.points.term += points;
  balance.points.lifetime += points;
  // A minimum of 0 marks the base tier, so upper members are left alone. From 1100 points, earning
  // 99 makes 1199 and changes nothing, while earning 100 makes 1200 and moves the member up.
  if (balance.membership.minimum === 0 && balance.points.term > balance.membership.maximum) {
    balance.membership = { ...upperTier };
  }
};

/**
 * Leaves `term` and `lifetime` as they are, so spending never costs a member the tier. The balance
 * stops at 0.
 */
export const spendPoints = ({ balance }: Account, points: number) => {
  balance.points.available = Math.max(0, balance.points.available - points);
};

export const spendBanked = ({ balance }: Account, dollars: number) => {
  // Rounds to whole cents, as 5 - 4.9 would otherwise leave 0.09999999999999964 instead of 0.1.
  balance.banked.available = Math.max(0, Math.round((balance.banked.available - dollars) * 100) / 100);
};

export const baseTier: Balance['membership'] = { level: { id: 1 }, expiring: null, minimum: 0, maximum: 1199 };
/**
 * Starts right after the base tier's maximum. A minimum above 0 is also what opens the gold deals.
 */
export const upperTier: Balance['membership'] = { level: { id: 2 }, expiring: null, minimum: 1200, maximum: 99_999 };

const DAY = 86_400_000;
/** How long a deal shows that it is new or expires soon. */
const BADGE_MINUTES = 1440;

const daysAfterStart = ({ startedAt }: BrandState, days: number) => startedAt + days * DAY;

/** The time `days` after the start, on the clock of most restaurants. */
const storeTimeAfterStart = (brand: BrandState, days: number) => storeTime(brand, daysAfterStart(brand, days));

/**
 * Without an account, the gold deals and the unlocked deal drop out, and the others remain.
 */
const availableDeals = (brand: BrandState, account?: Account) =>
  deals.filter(
    ({ id, brand: onlyBrand, isGold, expires }) =>
      (!onlyBrand || onlyBrand === brand.name) &&
      (!isGold || (account?.balance.membership.minimum ?? 0) > 0) &&
      (id !== UNLOCKED_DEAL || account?.unlockedDeals.includes(id)) &&
      daysAfterStart(brand, expires) > brand.clock.now(),
  );

/**
 * Takes the last image of the product. If the menu lacks the product or its images, the result is
 * an empty text and not an error.
 */
const offerPicture = ({ name, menu }: BrandState, { picturedProduct }: OfferSeed) =>
  menu.details[productId(name, picturedProduct)]?.product.images.at(-1)?.url ?? '';

/** The ordering platform has its own reference for each deal. */
const dealOffer = (brand: BrandState, account: Account, deal: DealSeed) =>
  cartReward(brand, account, deal, { reference: String(5000 + deal.id), type: 'deal', days: deal.expires });

/** An offer has another id in a cart than in the member's list. */
const FIRST_CART_OFFER_ID = 30_000;

/**
 * The common shape of deals, rewards and banked dollars in a cart, not yet applied. The expiry is
 * written in UTC here, unlike the store times in the lists.
 */
const cartReward = (
  brand: BrandState,
  { profile }: Account,
  offer: OfferSeed,
  { reference, type, days }: { reference: string; type: string; days: number },
): CartReward => ({
  membershipid: profile.user_id,
  reference,
  rewardid: FIRST_CART_OFFER_ID + offer.id,
  externalreference: String(offer.id),
  label: offer.name,
  type,
  value: offer.value,
  applied: false,
  quantityavailable: 1,
  quantityapplied: 0,
  description: offer.description,
  fineprint: offer.fineprint,
  imageurl: offerPicture(brand, offer),
  expirationdate: storeTime({ timeZone: 'UTC' }, daysAfterStart(brand, days)),
  items: [],
  categories: [],
});

const bankedOffer = (brand: BrandState, account: Account): CartReward => {
  const dollars = account.balance.banked.available;
  const offer = {
    id: 1,
    name: 'Banked Rewards',
    description: 'Dollars that you have saved up.',
    fineprint: '',
    value: dollars,
    picturedProduct: 0,
  };
  const reward = cartReward(brand, account, offer, { reference: 'banked', type: 'banked', days: 365 });
  // The quantity is the number of dollars, so an empty balance makes the offer unavailable.
  return { ...reward, externalreference: '', quantityavailable: dollars };
};
