/*
 * Shows rewards or deals in a carousel, with a separate inner component for each kind so that each
 * runs only the hooks it needs. Rewards are set against the member's points, which decide the note
 * above the row and whether the row is inert. Deals are first narrowed to the day of the order,
 * and their details open in a sheet kept here. Presses on a card go to the caller, which owns the
 * selection and passes it back as `selectedId`.
 */
import { useWindowDimensions, View } from 'react-native';
import { navigateToTab } from '@/hooks/rootNavigation';
import { useAppSelector } from '@/hooks/store';
import { usePointsBalance } from '@/hooks/usePointsBalance';
import { useSheet } from '@/hooks/useSheet';
import { useTranslation } from '@/i18n/translate';
import { offerCarouselStyles } from '@/styles/offers';
import { useTheme } from '@/theme/ThemeProvider';
import type { DealCard, RewardCard } from '@/types/rewards';
import { formatPoints } from '@/utils/money';
import { orderWeekday } from '@/utils/orderTime';
import { tID } from '@/utils/testId';
import { Carousel } from '../Carousel';
import { QELModal } from '../QELModal';
import { QELText } from '../QELText';
import { OfferDetail } from './OfferDetail';
import { QELDealCard } from './QELDealCard';
import { RewardForPointsCard } from './RewardForPointsCard';
import { dealsForOrderDay, pointsAfterReward } from './shownOffers';

/**
 * `kind` ties the cards to the matching callback, so a check of it also gives `cards` and
 * `onPress` their exact types.
 */
export type LoyaltyCarouselProps = {
  headerText: string;
  /** The card that is on the cart, or is being added or removed. */
  selectedId?: number | string;
  /** Ignores presses while one is being handled. */
  isLocked?: boolean;
} & (
  | { kind: 'rewards'; cards: readonly RewardCard[]; onPress: (reward: RewardCard) => void }
  | { kind: 'deals'; cards: readonly DealCard[]; onPress: (deal: DealCard) => void }
);

/** A row of rewards or deals. The member's points are shown above the rewards. */
export const QELLoyaltyCarousel = (props: LoyaltyCarouselProps) => {
  // Returning here, before an inner component is mounted, means that an empty row does not even
  // ask for the points balance.
  if (props.cards.length === 0) return null;
  return props.kind === 'rewards' ? <Rewards {...props} /> : <Deals {...props} />;
};

const Rewards = ({ cards, selectedId, ...props }: Extract<LoyaltyCarouselProps, { kind: 'rewards' }>) => {
  const { theme } = useTheme();
  const styles = offerCarouselStyles(theme);
  const { t } = useTranslation();
  const { available, hasFailed } = usePointsBalance();
  // IDs may be numbers or strings, so both sides are compared as strings: 7 matches '7'.
  const selected = cards.find(({ dealId }) => String(dealId) === String(selectedId));
  // Undefined until the balance is known; `points` relies on this to tell "not known" from zero.
  const remaining = pointsAfterReward(available, selected);
  const points = () => {
    // keep the line's place until the points are known
    if (remaining === undefined) return hasFailed ? t('loyaltyRewardsPage.rewardsPointsUnavailable') : ' ';
    // Tests the balance before the selected reward, not the rest after it. A member with 0 points
    // is invited to earn some, but one whose reward uses up the whole balance still sees the rest,
    // even if it is 0.
    if (!available) return t('loyaltyCarousel.scorePoints');
    return t('loyaltyCarousel.scoreEarnedPoints', {
      points: formatPoints(remaining),
      msg: t('loyaltyCarousel.pointsAvailable'),
    });
  };
  const viewAll = {
    text: t('recentReorder.viewAll'),
    onPress: () => navigateToTab('rewards', { todeals: 'rewards' }),
    testID: 'qelrecentreorder/viewall',
  };
  // The row is inert while locked, or if nothing is selected and every reward costs more than the
  // balance. With 100 points, rewards for 150 and 300 make it inert, but one for exactly 100 does
  // not. An unknown balance does not either, and a selected reward keeps the row active whatever
  // the others cost.
  return (
    <View style={styles.block}>
      <Carousel
        heading={props.headerText}
        testIDs={testIDs}
        note={
          <QELText style={styles.note} testID={tID('qelLoyaltyCarousel/scorePoints')}>
            {points()}
          </QELText>
        }
        items={cards}
        keyOf={({ dealId }) => String(dealId)}
        itemWidth={REWARD_WIDTH}
        link={viewAll}
        isInert={
          props.isLocked || (!selected && cards.every(({ points }) => available !== undefined && points > available))
        }
        testID={tID('qelLoyaltyCarousel')}
      >
        {(card) => (
          <RewardForPointsCard
            item={card}
            available={available}
            isSelected={card === selected}
            disabled={props.isLocked}
            onPress={() => props.onPress(card)}
          />
        )}
      </Carousel>
      <QELText style={styles.small} testID={tID('qelLoyaltyCarousel/taxes-and-fees-apply')}>
        {t('loyaltyCarousel.termsApply')}
      </QELText>
    </View>
  );
};

const Deals = ({ cards, selectedId = '', ...props }: Extract<LoyaltyCarouselProps, { kind: 'deals' }>) => {
  const { width } = useWindowDimensions();
  // The weekday comes from the store in the cart, so the row is rendered again with other deals
  // when that changes the day.
  const day = useAppSelector(({ cartReducer }) => orderWeekday(cartReducer.store));
  // `shown` is the deal whose details are open. It is independent of `selectedId`: looking at a
  // deal does not select it.
  const { shown, show, close, modal } = useSheet<DealCard>();
  const deals = dealsForOrderDay(cards, day, selectedId);
  // The check for an empty row in the parent is not enough, as the filter by day can remove the
  // last card. It has to follow the hooks, which must run on each render.
  if (deals.length === 0) return null;
  // A single deal is wider than one of several: in a window 390 wide it takes 350, the others 326.
  // The details sheet gets no buttons, so it only describes the deal and offers the way back.
  return (
    <>
      <Carousel
        heading={props.headerText}
        testIDs={testIDs}
        items={deals}
        keyOf={({ dealId }) => String(dealId)}
        itemWidth={width - (deals.length > 1 ? 64 : 40)}
        testID={tID('qelLoyaltyCarousel')}
      >
        {(card) => (
          <QELDealCard
            item={card}
            isSelected={String(card.dealId) === String(selectedId)}
            disabled={props.isLocked}
            onPress={() => props.onPress(card)}
            onMore={() => void show(card)}
            testIDs={{ button: tID('qeldeals/dealsItem_touchable') }}
          />
        )}
      </Carousel>
      {shown && (
        <QELModal {...modal} Content={<OfferDetail offer={{ kind: 'deals', card: shown }} onClose={close} />} />
      )}
    </>
  );
};

const REWARD_WIDTH = 164;

/**
 * Shared by both kinds of row; the rows differ in their cards' IDs, not in these.
 */
const testIDs = {
  title: tID('qelLoyaltyCarousel/loyaltyCarouselHeader'),
  previous: tID('qelLoyaltyCarousel/snapToPrev'),
  next: tID('qelLoyaltyCarousel/snapToNext'),
  dot: tID('qelLoyaltyCarousel/dot'),
};
