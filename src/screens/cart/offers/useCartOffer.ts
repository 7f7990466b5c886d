import { useRef } from 'react';
import { useBusy } from '@/hooks/useBusy';
import { useRewards, useRewardsOffer } from '@/hooks/useRewards';
import { useSheet } from '@/hooks/useSheet';
import { type TextKey, t } from '@/i18n/translate';
import { analyticsPromoCode } from '@/services/analytics';
import { isCartGone } from '@/store/cart/lostCart';
import type { Outcome } from '@/types/outcome';
import type { Offer } from '@/utils/offers';
import { type Finding, isAboutOffer } from '../reactions';
import type { Teller } from '../useTeller';
import { type NewOffer, replaceTexts } from './replaceTexts';

interface Options extends Teller {
  hush: () => void;
  /** Checks whether the order is valid with the offer. */
  judge: () => Promise<Finding>;
}

/** The question before replacing an offer, or the field for a code. */
export type OfferSheet = { title: TextKey; message: TextKey } | 'code';

/**
 * The offer on the cart and its actions. A press shows at once, and further presses wait for the answer. If the service
 * refuses, the previous offer stays.
 */
export const useCartOffer = ({ succeed, refuse, hush, judge }: Options) => {
  const offer = useRewardsOffer();
  const { applyOffer, applyPromoCode, removeOffer } = useRewards();
  const [isChanging, run, pressed] = useBusy();
  const { shown: sheet, isOpen, show, close, modal } = useSheet<OfferSheet>();
  const isAgreed = useRef(false);
  /** The carousel and card of the offer; empty while it is being removed. */
  const selected = pressed ?? (offer ? nameOf(kinds[offer.kind], offer.reference) : '');

  const mayTakePlace = async (next: NewOffer) => {
    if (!offer) return true;
    isAgreed.current = false;
    const [title, message] = replaceTexts(offer.kind, next);
    await show({ title, message });
    return isAgreed.current;
  };
  /**
   * An offer that makes the order invalid is not reported as a success. The problem is shown above the checkout button.
   */
  const follow = async (added: Outcome<unknown>, success: TextKey) => {
    if (!added.ok) return refuse(added);
    const finding = await judge();
    if (isAboutOffer(finding)) hush();
    // a change of restaurant may have removed the offer again
    else if (finding.offer) succeed(t(success));
  };

  const remove = () =>
    run(async () => {
      const removed = await removeOffer();
      if (!removed.ok) refuse(removed);
      else if (offer) succeed(t(removedTexts[offer.kind]));
    });
  const press = async (kind: 'rewards' | 'deals', id: number) => {
    if (isChanging || isOpen.current) return;
    const name = nameOf(kind, id);
    if (name === selected) return remove();
    if (!(await mayTakePlace(kind))) return;
    run(async () => follow(await applyOffer(id), kind === 'rewards' ? 'cart.rewardSuccess' : 'cart.dealSuccess'), name);
  };

  return {
    isChanging,
    isLeaving: pressed === '',
    sheet,
    modal,
    agree: () => {
      isAgreed.current = true;
      void close();
    },
    /** The `dealId` of this carousel's selected card. */
    selectedOf: (kind: 'rewards' | 'deals') =>
      selected.startsWith(`${kind} `) ? selected.slice(kind.length + 1) : undefined,
    press: (kind: 'rewards' | 'deals', id: number) => void press(kind, id),
    remove,
    /** The offer on the cart is removed only if the code is accepted. */
    askForCode: async () => {
      analyticsPromoCode();
      if (isChanging || isOpen.current || !(await mayTakePlace('code'))) return;
      void show('code');
    },
    takeCode: async (code: string) => {
      const added = await applyPromoCode(code);
      if (added.ok || isCartGone(added)) {
        await close();
        await follow(added, 'cart.dealSuccess');
      } else if (!isOpen.current) refuse(added);
      return added;
    },
  };
};

const nameOf = (kind: 'rewards' | 'deals' | 'other', reference: string | number) => `${kind} ${reference}`;

const kinds = { reward: 'rewards', deal: 'deals', banked: 'other', promo: 'other' } as const;

const removedTexts: Record<Offer['kind'], TextKey> = {
  banked: 'cart.bankedRemoved',
  reward: 'cart.rewardRemoved',
  deal: 'cart.dealsRemoved',
  promo: 'cart.offerRemoved',
};
