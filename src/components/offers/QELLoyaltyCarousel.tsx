import type { DealCard, RewardCard } from '@/types/rewards';

export type CarouselProps = {
  headerText: string;
  /** The card on the cart, or on its way there or off it. */
  selectedId?: number | string;
  /** Nothing can be pressed, because a press is being answered. */
  isLocked?: boolean;
} & (
  | { kind: 'rewards'; cards: readonly RewardCard[]; onPress: (reward: RewardCard) => void }
  | { kind: 'deals'; cards: readonly DealCard[]; onPress: (deal: DealCard) => void }
);

/** Rewards or deals side by side, with the member's points above the rewards. */
export const QELLoyaltyCarousel = (_props: CarouselProps) => null;
