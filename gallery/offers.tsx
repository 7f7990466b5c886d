/*
 * Shows reward and deal cards filled with fixed sample data, first one by one and then in two
 * carousels. `reward` builds the fields that both kinds share, and `deal` adds a badge and an
 * expiry date. Presses go to the openers of one `useOfferSheets` call, whose `sheets` element
 * stands once at the end of the page. The promo code sheet is a page of its own.
 */
import { View } from 'react-native';
import { AddPromoCodeModal } from '@/components/offers/AddPromoCodeModal';
import { QELDealCard } from '@/components/offers/QELDealCard';
import { QELLoyaltyCarousel } from '@/components/offers/QELLoyaltyCarousel';
import { RewardForPointsCard } from '@/components/offers/RewardForPointsCard';
import { useOfferSheets } from '@/components/offers/useOfferSheets';
import { Example } from './Example';
import { sheetPage } from './sheets';

const reward = (dealId: number, dealTitle: string, points: number) => ({
  dealId,
  dealTitle,
  points,
  dealIcon: '/img/smoothie-amber-tide.svg',
  description: 'Any side up to $2.50, with a dip of your choice. One per order, at all restaurants that take part.',
});
/**
 * A deal is a reward that costs 0 points, plus the badge fields. The third argument may be left
 * out, as for deal 3.
 */
const deal = (dealId: number, dealTitle: string, badge: 'NEW' | 'EXPIRING_SOON' | '' = '') => ({
  ...reward(dealId, dealTitle, 0),
  badge,
  expiryDate: '20250309 23:59',
  expiringBadge: 0,
  newBadge: 0,
});

const rewards = () => [
  reward(7, 'Free side', 200),
  reward(8, 'Free drink', 500),
  reward(9, 'A whole meal for you and one good friend', 1500),
];
const deals = () => [
  deal(1, '$1.50 off, fresh in', 'NEW'),
  deal(2, 'First taste: $2 off what is new on the menu', 'EXPIRING_SOON'),
  deal(3, '$2 off'),
];

/** The cards of rewards and deals, and the cart's carousels of them. Each opens its sheet. */
export const OffersPage = () => {
  const { openReward, openDeal, sheets } = useOfferSheets();
  // Taken by position, so the order in `rewards` matters: of 600 available points, 200 and 500 are
  // within reach and 1500 is not. Index 1, the drink, is the selected one.
  const [side, drink, meal] = rewards();
  return (
    <>
      <Example name="RewardForPointsCard: within reach, on the cart, out of reach">
        <View style={{ flexDirection: 'row', gap: 12 }}>
          {[side, drink, meal].map((card, index) => (
            <View key={card?.dealId} style={{ flex: 1 }}>
              {card && (
                <RewardForPointsCard
                  item={card}
                  available={600}
                  isSelected={index === 1}
                  onPress={() => openReward(card)}
                />
              )}
            </View>
          ))}
        </View>
      </Example>
      <Example name="QELDealCard">
        {deals().map((card) => (
          <QELDealCard key={card.dealId} item={card} onPress={() => openDeal(card)} />
        ))}
      </Example>
      <View style={{ marginHorizontal: -20, gap: 24 }}>
        <QELLoyaltyCarousel kind="rewards" headerText="Rewards" cards={rewards()} onPress={openReward} />
        <QELLoyaltyCarousel kind="deals" headerText="My deals" cards={deals()} selectedId="1" onPress={openDeal} />
      </View>
      {sheets}
    </>
  );
};

/**
 * `add` resolves to a refusal whatever code is entered, so trying one here leads to the failure
 * branch.
 */
export const PromoCodePage = sheetPage('AddPromoCodeModal', (close) => (
  <AddPromoCodeModal add={async () => ({ ok: false, code: '422', message: '' })} onClose={close} />
));
