/*
 * Shows a member two carousels, of rewards and of deals, and the sheet that an offer change may
 * need. Both components must get the result of the same useCartOffer call, because the open sheet
 * and the confirmation live in that hook. A press in a carousel goes to offer.press; if another
 * offer is on the cart, this opens a sheet, which OfferSheets draws. Its buttons call back into
 * the hook, which then applies the new offer or leaves the old one.
 */
import { View } from 'react-native';
import { AddPromoCodeModal } from '@/components/offers/AddPromoCodeModal';
import { QELLoyaltyCarousel } from '@/components/offers/QELLoyaltyCarousel';
import { QELDeleteConfirmationModal } from '@/components/QELDeleteConfirmationModal';
import { QELModal } from '@/components/QELModal';
import { useAppSelector } from '@/hooks/store';
import { useIsMember } from '@/hooks/useIsMember';
import { useOnChange } from '@/hooks/useOnChange';
import { useOfferCards, useRewards } from '@/hooks/useRewards';
import { useVisitNumber } from '@/hooks/useVisitNumber';
import { useTranslation } from '@/i18n/translate';
import { cartstyles } from '@/styles/cart';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import type { useCartOffer } from './useCartOffer';

type CartOffer = ReturnType<typeof useCartOffer>;

/** The member's rewards, and the deals that fit this cart. A press adds an offer or removes it. */
export const CartOffers = ({ offer }: { offer: CartOffer }) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  const {
    getLoyaltyRewardsThunk: getLoyaltyRewards,
    getLoyaltyDealsThunk: getLoyaltyDeals,
    getAvailableLoyaltyThunk,
  } = useRewards();
  const { rewardsCard, filteredDealCard } = useOfferCards();
  const isMember = useIsMember();
  const { cartId, locationId } = useAppSelector(({ cartReducer }) => cartReducer.Cart);
  const visit = useVisitNumber();

  // The hook stands above the early return for guests, since React needs the same hooks in the
  // same order on every render. A new visit, a sign-in, another cart or another restaurant loads
  // the lists again.
  useOnChange([visit, isMember, cartId, locationId], () => {
    // All four values must be known before anything is requested.
    if (!visit || !isMember || !cartId || !locationId) return;
    void getLoyaltyRewards();
    void getLoyaltyDeals();
    void getAvailableLoyaltyThunk();
  });

  if (!isMember) return null;
  // Both carousels lock while either kind is changing, since the cart has one offer. With deal 12
  // applied, selectedIdOf gives '12' for the deals and undefined for the rewards, so one card at
  // most is marked.
  return (
    <View testID="qelcart/offers" style={cartstyles(theme).offers}>
      <QELLoyaltyCarousel
        kind="rewards"
        headerText={t('loyaltyCarousel.rewardHeaderTitle')}
        cards={rewardsCard}
        selectedId={offer.selectedIdOf('rewards')}
        isLocked={offer.isChanging}
        onPress={({ dealId }) => offer.press('rewards', dealId)}
      />
      <QELLoyaltyCarousel
        kind="deals"
        headerText={t('loyaltyCarousel.dealHeaderTitle')}
        cards={filteredDealCard}
        selectedId={offer.selectedIdOf('deals')}
        isLocked={offer.isChanging}
        onPress={({ dealId }) => offer.press('deals', dealId)}
      />
    </View>
  );
};

/** The sheets that ask before an offer is replaced, and for a code. */
export const OfferSheets = ({ offer }: { offer: CartOffer }) => {
  const { t } = useTranslation();
  const { sheet, modal, confirmReplacement, applyCode } = offer;
  // The sheet is 'code' or a pair of text keys, which are translated here. Cancelling and closing
  // both use modal.onClose, which does not set the confirmation, so the press ends without
  // applying anything.
  if (!sheet) return null;
  return (
    <QELModal
      {...modal}
      Content={
        sheet === 'code' ? (
          <AddPromoCodeModal isForOrder add={applyCode} onClose={modal.onClose} />
        ) : (
          <QELDeleteConfirmationModal
            title={t(sheet.title)}
            subTitle={t(sheet.message)}
            btnTitle1={t('loyaltyCarousel.replace')}
            btnTitle2={t('loyaltyCarousel.cancel')}
            onConfirmDelete={confirmReplacement}
            onCancelDelete={modal.onClose}
            onCloseModal={modal.onClose}
            testIDs={{
              title: tID('qelLoyaltyCarousel/multipleOfferTitle'),
              message: tID('qelLoyaltyCarousel/replaceExistingRewardSubtitle'),
              confirm: tID('qelLoyaltyCarousel/replace'),
              cancel: tID('qelLoyaltyCarousel/cancel'),
            }}
          />
        )
      }
    />
  );
};
