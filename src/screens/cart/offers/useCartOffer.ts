import { useRef } from 'react';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useAppliedOffer, useRewards } from '@/hooks/useRewards';
import { useSheet } from '@/hooks/useSheet';
import { type TextKey, t } from '@/i18n/translate';
import { analyticsPromoCode } from '@/services/analytics';
import { isCartGone } from '@/store/cart/cartRefusals';
import type { Outcome } from '@/types/outcome';
import type { Offer } from '@/utils/offers';
import { type CheckResult, isAboutOffer } from '../reactions';
import type { CartMessages } from '../useCartMessages';
import { type NewOfferKind, replaceTexts } from './replaceTexts';

interface Options extends CartMessages {
  hideToast: () => void;
  checkOffer: () => Promise<CheckResult>;
}

/** The question before replacing an offer, or the field for a code. */
export type OfferSheet = { title: TextKey; message: TextKey } | 'code';

/**
 * The offer on the cart and its actions. A press shows at once, and further presses wait for the answer. If the service
 * refuses, the previous offer stays.
 */
export const useCartOffer = ({ showSuccess, showRefusal, hideToast, checkOffer }: Options) => {
  const offer = useAppliedOffer();
  const { applyLoyaltyThunk: applyOffer, setPromoCodeThunk: applyPromoCode, removeOffer } = useRewards();
  const [isChanging, run, busyKey] = useBusyButton();
  const { shown: sheet, isOpen, show, close, modal } = useSheet<OfferSheet>();
  const isConfirmed = useRef(false);
  /** The carousel and card of the offer; empty while it is being removed. */
  const selectedKey = busyKey ?? (offer ? offerKey(carouselKinds[offer.kind], offer.reference) : '');

  const askToReplace = async (newKind: NewOfferKind) => {
    if (!offer) return true;
    isConfirmed.current = false;
    const [title, message] = replaceTexts(offer.kind, newKind);
    await show({ title, message });
    return isConfirmed.current;
  };
  /**
   * An offer that makes the order invalid is not reported as a success. The problem is shown above the checkout button.
   */
  const showOutcome = async (outcome: Outcome<unknown>, success: TextKey) => {
    if (!outcome.ok) return showRefusal(outcome);
    const checkResult = await checkOffer();
    if (isAboutOffer(checkResult)) hideToast();
    // a change of restaurant may have removed the offer again
    else if (checkResult.offer) showSuccess(t(success));
  };

  const remove = () =>
    run(async () => {
      const outcome = await removeOffer();
      if (!outcome.ok) showRefusal(outcome);
      else if (offer) showSuccess(t(removedTexts[offer.kind]));
    });
  const press = async (kind: 'rewards' | 'deals', id: number) => {
    if (isChanging || isOpen.current) return;
    const key = offerKey(kind, id);
    if (key === selectedKey) return remove();
    if (!(await askToReplace(kind))) return;
    run(
      async () => showOutcome(await applyOffer(id), kind === 'rewards' ? 'cart.rewardSuccess' : 'cart.dealSuccess'),
      key,
    );
  };

  return {
    isChanging,
    isRemoving: busyKey === '',
    sheet,
    modal,
    confirmReplacement: () => {
      isConfirmed.current = true;
      void close();
    },
    /** The `dealId` of this carousel's selected card. */
    selectedIdOf: (kind: 'rewards' | 'deals') =>
      selectedKey.startsWith(`${kind} `) ? selectedKey.slice(kind.length + 1) : undefined,
    press: (kind: 'rewards' | 'deals', id: number) => void press(kind, id),
    remove,
    /** The offer on the cart is removed only if the code is accepted. */
    openCodeSheet: async () => {
      analyticsPromoCode();
      if (isChanging || isOpen.current || !(await askToReplace('code'))) return;
      void show('code');
    },
    applyCode: async (code: string) => {
      const outcome = await applyPromoCode(code);
      if (outcome.ok || isCartGone(outcome)) {
        await close();
        await showOutcome(outcome, 'cart.dealSuccess');
      } else if (!isOpen.current) showRefusal(outcome);
      return outcome;
    },
  };
};

const offerKey = (kind: 'rewards' | 'deals' | 'other', reference: string | number) => `${kind} ${reference}`;

const carouselKinds = { reward: 'rewards', deal: 'deals', banked: 'other', promo: 'other' } as const;

const removedTexts: Record<Offer['kind'], TextKey> = {
  banked: 'cart.bankedRemoved',
  reward: 'cart.rewardRemoved',
  deal: 'cart.dealsRemoved',
  promo: 'cart.offerRemoved',
};
