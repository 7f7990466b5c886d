import { serviceConstants } from '@/config/serviceConstants';
import type { Cart } from '@/types/cart';
import type { Reward } from '@/types/rewards';
import { writeTime } from './storeClock';

/** What takes something off the price of a cart, which has one offer at most. */
export interface Offer {
  /** Saved dollars, something for points, a deal, or a promo code for the whole order. */
  kind: 'banked' | 'reward' | 'deal' | 'promo';
  /** By which it was applied. On a card that is the `dealId`. */
  reference: string;
  label: string;
  /** What a reward costs, else 0. */
  points: number;
  /** It no longer holds, though the cart still has it. */
  isExpired: boolean;
}

const { BANKED, PROMO } = serviceConstants.rewards;

/** The offer on a cart; `rewards` are those that the member can have. */
export const offerOn = (
  { appliedrewards, promotion }: Pick<Cart, 'appliedrewards' | 'promotion'>,
  rewards: readonly Reward[],
  now = Date.now(),
): Offer | null => {
  const [applied] = appliedrewards;
  if (!applied) return promotion.length ? promoCode : null;
  const { reference, label, expirationdate } = applied;
  const reward = rewards.find(({ id }) => String(id) === reference);
  return {
    kind: reference === PROMO || reference === BANKED ? reference : reward ? 'reward' : 'deal',
    reference,
    label,
    points: reward?.points ?? 0,
    isExpired: expirationdate !== '' && expirationdate < writeTime(new Date(now).toISOString()),
  };
};

const promoCode: Offer = { kind: PROMO, reference: PROMO, label: '', points: 0, isExpired: false };
