import { serviceConstants } from '@/config/serviceConstants';
import type { Cart } from '@/types/cart';
import type { Reward } from '@/types/rewards';
import { toServiceTime } from './storeClock';

/** The offer on a cart. There is one at most. */
export interface Offer {
  /** Saved dollars, a reward for points, a deal, or a promo code. */
  kind: 'banked' | 'reward' | 'deal' | 'promo';
  /** What it was applied with; a card's `dealId`. */
  reference: string;
  label: string;
  /** The cost of a reward, otherwise 0. */
  points: number;
  /** The offer is still on the cart but no longer valid. */
  isExpired: boolean;
}

const { BANKED, PROMO } = serviceConstants.rewards;

/** `rewards` are those that the member can get. */
export const appliedOffer = (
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
    isExpired: expirationdate !== '' && expirationdate < toServiceTime(new Date(now).toISOString()),
  };
};

/** Whether a promo code was made from saved dollars. Only its name tells. */
export const isFromSavedDollars = ({ kind, label }: Pick<Offer, 'kind' | 'label'>) =>
  kind === PROMO && /banked/i.test(label);

const promoCode: Offer = { kind: PROMO, reference: PROMO, label: '', points: 0, isExpired: false };
