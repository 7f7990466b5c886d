/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import { useState } from 'react';
import { View } from 'react-native';
import { Icon } from '@/components/Icon';
import { QELButton } from '@/components/QELButton';
import { QELDeleteConfirmationModal } from '@/components/QELDeleteConfirmationModal';
import { QELModal } from '@/components/QELModal';
import { QELText } from '@/components/QELText';
import type { ToastOptions } from '@/components/QELToastMessage';
import { useAppSelector } from '@/hooks/store';
import { busyButtonProps, useBusyButton } from '@/hooks/useBusyButton';
import { useIsMember } from '@/hooks/useIsMember';
import { useOnChange } from '@/hooks/useOnChange';
import { useAppliedOffer, useRewards } from '@/hooks/useRewards';
import { look } from '@/styles/look';
import { sheet } from '@/styles/sheet';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { type AvailableDeal, availableDeals } from './availableDeals';
import { useTranslation } from './translate';

interface Props {
  /**
   * Reached through a link that is shown only when there is more than one deal.
   */
  onMyRewardPress: () => void;
  /**
   * Gets both outcomes of a change: a failure has type 'error' and the message of the failed
   * result, a success has only a translated message.
   */
  showToast: (toast: ToastOptions) => void;
  /** Called after the cart's offer has changed or was removed. The caller then checks the cart. */
  onChanged?: () => void;
}

/** How many deals are shown at first. */
const FEW = 2;

/** The saved dollars and the deals that can be used for this cart, one at a time. */
export const QELAvailableDeals = ({ onMyRewardPress, showToast, onChanged }: Props) => {
  const { theme } = useTheme();
  const styles = sheetOf(theme);
  const { t } = useTranslation();
  const { getAvailableLoyaltyThunk, applyLoyaltyThunk: applyOffer, removeOffer } = useRewards();
  const offer = useAppliedOffer();
  const cart = useAppSelector(({ cartReducer }) => cartReducer.Cart);
  // The list is read from the store, not from the thunk's result, which is discarded below.
  const { rewards } = useAppSelector(({ loyaltyReducer }) => loyaltyReducer.cartOffers);
  const isMember = useIsMember();
  const [isAll, setAll] = useState(false);
  // The deal waiting for the user's answer. It is kept apart from isAsking, so closing the
  // question does not clear it.
  const [next, setNext] = useState<AvailableDeal>();
  const [isAsking, setAsking] = useState(false);
  // One busy state serves all the cards. Each change is run under its deal's reference, and
  // busyButtonProps compares that reference with `pressed` to tell the cards apart.
  const [, run, pressed] = useBusyButton();
  // Offers depend on who asks, on the cart and on its restaurant, so a change in one of the three
  // loads them again. Guests and a cart without an id are skipped.
  useOnChange([isMember, cart.cartId, cart.locationId], () => {
    if (isMember && cart.cartId) void getAvailableLoyaltyThunk();
  });

  const deals = availableDeals(rewards, cart, offer);
  // This return has to stay below the hooks, because React needs the same hooks in the same order
  // on each render. Without deals even the heading is left out.
  if (!isMember || deals.length === 0) return null;

  // Applies or removes, depending on the deal's state when its card was drawn. A failed result
  // ends in the error toast and returns before onChanged, so the caller checks the cart only after
  // a real change.
  const change = ({ reference, isDollars, isApplied }: AvailableDeal) =>
    run(async () => {
      const changed = await (isApplied ? removeOffer() : applyOffer(reference));
      if (!changed.ok) return showToast({ type: 'error', message: changed.message });
      // The first text of each pair is for deals, the second for saved dollars. Removing the
      // dollars has isApplied and isDollars true, which picks index 1 of the first pair,
      // 'cart.bankedRemoved'. `as const` keeps the keys as literal types for t.
      const done = isApplied
        ? (['cart.dealsRemoved', 'cart.bankedRemoved'] as const)
        : (['cart.dealSuccess', 'cart.bankedSuccess'] as const);
      showToast({ message: t(done[isDollars ? 1 : 0]) });
      onChanged?.();
    }, reference);
  // Removing a deal, or applying one to a cart without an offer, happens at once. Only a
  // replacement is asked about first: the deal is stored in `next` and the question opens.
  const press = (deal: AvailableDeal) => {
    if (deal.isApplied || !offer) return change(deal);
    setNext(deal);
    setAsking(true);
  };
  const close = () => setAsking(false);
  // With five deals the heading ends in "(5)", two cards are drawn and the link offers the rest;
  // slice with an undefined end then returns all five. A single deal gets no count, no link and no
  // hint about one deal at a time.
  return (
    <View style={styles.panel} testID={tID('qelavailabledeals/list-view')}>
      <QELText style={styles.heading} accessibilityRole="header" testID={tID('qelavailabledeals/availableDeals')}>
        {t('availableDeal.availableDeals')}
        {deals.length > 1 && ` (${deals.length})`}
      </QELText>
      {deals.slice(0, isAll ? undefined : FEW).map((deal) => (
        <View
          key={deal.reference}
          style={[styles.deal, deal.isApplied && styles.applied]}
          testID={tID('qelavailabledeals/list-item')}
        >
          <View style={styles.texts}>
            <QELText style={styles.title}>{deal.title}</QELText>
            {!!deal.note && <QELText style={styles.note}>{deal.note}</QELText>}
          </View>
          {deal.isApplied && (
            <Icon name="green-tick" width={24} height={24} testID={tID('qelavailabledeals/green-tick')} />
          )}
          <QELButton
            kind="second"
            title={t(deal.isApplied ? 'availableDeal.remove' : 'availableDeal.apply')}
            accessibilityLabel={`${t(deal.isApplied ? 'availableDeal.remove' : 'availableDeal.apply')}, ${deal.title}`}
            onPress={() => press(deal)}
            {...busyButtonProps(deal.reference, pressed)}
            testID={tID('qelavailabledeals/apply')}
          />
        </View>
      ))}
      {deals.length > FEW && (
        <QELButton
          kind="link"
          title={t(isAll ? 'availableDeal.viewLess' : 'availableDeal.viewAll')}
          onPress={() => setAll(!isAll)}
          testID={tID('qelavailabledeals/viewAllAvailableDeals')}
        />
      )}
      {deals.length > 1 && (
        <>
          <QELText style={styles.note}>{t('availableDeal.oneDeal')}</QELText>
          <QELButton
            kind="link"
            title={t('availableDeal.myReward')}
            onPress={onMyRewardPress}
            testID={tID('qelavailabledeals/open-rewards-btn')}
          />
        </>
      )}
      <QELModal
        isVisible={isAsking}
        onClose={close}
        Content={
          <QELDeleteConfirmationModal
            title={t('availableDeal.changemind')}
            subTitle={t('availableDeal.selectedRemove')}
            btnTitle1={t('availableDeal.applydeal')}
            btnTitle2={t('emailPopup.cancel')}
            onConfirmDelete={() => {
              // Closes the question before the change starts, so it is not left open while the
              // request runs.
              close();
              // `next` has no value until a replacement was first asked for, hence the check. The
              // new deal is applied directly, with no removeOffer call before it.
              if (next) change(next);
            }}
            onCancelDelete={close}
            onCloseModal={close}
          />
        }
      />
    </View>
  );
};

/**
 * An applied card has a border of 2 and a padding of 11, the others 1 and 12. Both add up to 13,
 * so the content does not shift when a deal is applied. Change the two pairs together.
 */
const sheetOf = sheet((theme) => {
  const { ink, subtle, line, card, accent, heading, cardCorner } = look(theme);
  const { nunitoSans, nunitoSansBold } = theme.fonts.brandFonts;
  return {
    panel: { gap: 12 },
    heading: { ...heading, fontSize: 22, lineHeight: 28, color: ink },
    deal: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      padding: 12,
      borderWidth: 1,
      borderColor: line,
      borderRadius: cardCorner,
      backgroundColor: card,
    },
    applied: { borderWidth: 2, borderColor: accent, padding: 11 },
    texts: { flex: 1, gap: 2 },
    title: { fontFamily: nunitoSansBold, fontSize: 16, lineHeight: 22, color: ink },
    note: { fontFamily: nunitoSans, fontSize: 14, lineHeight: 20, color: subtle },
  };
});
