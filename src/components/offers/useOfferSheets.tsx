import type { ReactNode } from 'react';
import type { DealCard, RewardCard } from '@/types/rewards';

interface OfferSheets {
  openReward: (reward: RewardCard) => void;
  openDeal: (deal: DealCard) => void;
  /** To be drawn once on the page that opens them. */
  sheets: ReactNode;
}

/** The sheets of a reward or a deal: what it is, how it is used in the app, its code for the till, and back. */
export const useOfferSheets = (): OfferSheets => ({ openReward: () => {}, openDeal: () => {}, sheets: null });
