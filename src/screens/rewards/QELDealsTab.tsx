/*
 * Shows the deals from the store a few at a time, and a sheet in which a code unlocks another one.
 * The state of dealsRequest matters only while the list is empty, so deals that are already there
 * stay visible during a reload or after a failed one. The caller supplies the deal cards, the
 * toast and the card below the list, and belowDeals receives the function that opens the sheet.
 * Head words the top of the page, and Deals sorts the list and cuts it to the current limit.
 */
import { useFocusEffect } from '@react-navigation/native';
import { Fragment, type ReactNode, useCallback, useState } from 'react';
import { View } from 'react-native';
import { DealsOnDeck } from '@/art/lettering';
import { OfferTicket } from '@/art/loyalty';
import { AddPromoCodeModal } from '@/components/offers/AddPromoCodeModal';
import { QELButton } from '@/components/QELButton';
import { QELModal } from '@/components/QELModal';
import { QELShimmerPlaceholder } from '@/components/QELShimmerPlaceholder';
import { QELText } from '@/components/QELText';
import type { ToastOptions } from '@/components/QELToastMessage';
import { checkAppBrandName } from '@/config/brand';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import type { useLoadIfMember } from '@/hooks/useLoadIfMember';
import { useOfferCards, useRewards } from '@/hooks/useRewards';
import { useSheet } from '@/hooks/useSheet';
import { useTranslation } from '@/i18n/translate';
import { IconDrawing } from '@/icons/IconDrawing';
import { markDealPageVisited } from '@/store/loyalty/outcomes';
import { rewardsStyles } from '@/styles/rewards';
import { useTheme } from '@/theme/ThemeProvider';
import type { DealCard } from '@/types/rewards';
import { tID } from '@/utils/testId';
import { NotAvailable } from './NotAvailable';
import { RewardsPage } from './RewardsPage';
import { sortDeals } from './sortDeals';

interface Props {
  dealsRequest: ReturnType<typeof useLoadIfMember>;
  /**
   * Called for each visible deal. The list puts its own keyed Fragment around the result, so the
   * returned card needs no key.
   */
  renderDeal: (deal: DealCard) => ReactNode;
  /**
   * Passed on to RewardsPage as it is; this tab doesn't react to it.
   */
  onHeadHidden: (isHidden: boolean) => void;
  showToast: (toast: ToastOptions) => void;
  /** A card at the end. It can open the sheet for entering a code. */
  belowDeals: (enterCode: () => void) => ReactNode;
}

/** The member's deals, and the button for unlocking another one with a code. */
export const QELDealsTab = ({ dealsRequest, renderDeal, onHeadHidden, showToast, belowDeals }: Props) => {
  const { theme } = useTheme();
  const styles = rewardsStyles(theme);
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { applyPromoCodeThunk: unlockDeal } = useRewards();
  const { dealCard: deals } = useOfferCards();
  // Both shown and isOpen are needed: shown decides whether the sheet is rendered, while isOpen is
  // a ref that can still be read correctly after an await.
  const { shown, isOpen, show, close, modal } = useSheet<'code'>();
  // Does nothing on focus and only returns a cleanup, so the visit is recorded when the screen
  // loses the focus or goes away. Recording it on arrival would change hasVisited, and with it the
  // input of sortDeals, while the member is looking at the list. Without useCallback each render
  // would pass a new effect, and its cleanup would run too early.
  useFocusEffect(useCallback(() => () => void dispatch(markDealPageVisited()), [dispatch]));

  const openCodeSheet = () => void show('code');
  // Handed to the sheet, which gets the outcome back in either case. The member can close the
  // sheet while the request is still running, and the code below has to allow for that.
  const add = async (code: string) => {
    const outcome = await unlockDeal(code);
    // A success closes the sheet and is confirmed by a toast. A failure gets a toast only if the
    // sheet is no longer open, because an open sheet receives the outcome itself. The ref is read
    // after the await; a state value from this closure would still be the one from the time of the
    // press.
    if (outcome.ok) {
      void close();
      showToast({ message: t('addPromoCodeInfo.promoCodeAdded'), timeout: 6000 });
    } else if (!isOpen.current) showToast({ type: 'error', message: outcome.message, timeout: 6000 });
    return outcome;
  };
  // Tested before the progress in the conditions below. The loading line and the failure message
  // can therefore appear only in place of an empty list, never beside deals.
  const isEmpty = deals.length === 0;
  return (
    <>
      <RewardsPage
        onHeadHidden={onHeadHidden}
        testID={tID('qelrewards/deals-tab')}
        head={<Head deals={isEmpty ? headWithoutDeals[dealsRequest.progress] : 'some'} />}
      >
        {isEmpty && dealsRequest.progress === 'loading' && (
          <QELShimmerPlaceholder shimmerStyle={styles.linePlaceholder} />
        )}
        {isEmpty && dealsRequest.progress === 'failed' && (
          <NotAvailable
            onBody
            text={t('loyaltyRewardsPage.rewardsUnavailable')}
            onTryAgain={() => void dealsRequest.reload()}
          />
        )}
        {!isEmpty && <Deals deals={deals} renderDeal={renderDeal} />}
        <View style={styles.more}>
          <QELText
            accessibilityRole="header"
            style={[styles.title, styles.onBody]}
            testID={tID('qeldealstab/want-More-Deals')}
          >
            {t('loyaltyRewardsPage.wantMoreOffers')}
          </QELText>
          <QELButton
            kind="second"
            title={t('loyaltyRewardsPage.addCode')}
            onPress={openCodeSheet}
            containerStyle={[styles.pill, styles.lightPill]}
            titleStyle={styles.lightPillText}
            testID={tID('qeldealstab/enter-Promo-Code')}
          />
          {belowDeals(openCodeSheet)}
        </View>
      </RewardsPage>
      {shown && <QELModal {...modal} Content={<AddPromoCodeModal add={add} onClose={modal.onClose} />} />}
    </>
  );
};

/** Invites the member to unlock a deal with a code. */
export const UnlockCard = ({ onPress }: { onPress: () => void }) => {
  // Keeps no state of its own. QELLoyalty passes it the enterCode function it gets through
  // belowDeals, so the card needs to know nothing about the sheet.
  const { theme } = useTheme();
  const styles = rewardsStyles(theme);
  const { t } = useTranslation();
  return (
    <View style={styles.rewardCard}>
      <QELText style={styles.line} testID={tID('qeldealstab/title')}>
        {t('loyaltyRewardsPage.unlockRewardCard')}
      </QELText>
      <QELText style={styles.text} testID={tID('qeldealstab/bogoMessage')}>
        {t('loyaltyRewardsPage.bogoMessage')}
      </QELText>
      <QELButton
        title={t('loyaltyRewardsPage.addCode')}
        onPress={onPress}
        containerStyle={styles.cardButton}
        testID={tID('qeldealstab/addCodeButton')}
      />
    </View>
  );
};

/** What the page's top says about an empty list. */
const headWithoutDeals = { loading: 'some', done: 'none', failed: 'unknown' } as const;

/**
 * While an empty list is loading, the page already uses the 'some' wording, so the text doesn't
 * have to change when deals arrive. After a failure the value is 'unknown' and only the title is
 * left, because it isn't known whether the member has deals.
 */
const Head = ({ deals }: { deals: 'some' | 'none' | 'unknown' }) => {
  const { theme } = useTheme();
  const styles = rewardsStyles(theme);
  const { t } = useTranslation();
  // Needed in both branches: as visible text, and as the label of the drawn lettering, which a
  // screen reader could not read otherwise.
  const title = t('deals.offersOnDeck');
  return (
    <>
      {checkAppBrandName('doviks') ? (
        <IconDrawing drawing={DealsOnDeck} width={308} height={88} accessibilityLabel={title} />
      ) : (
        <View style={styles.dealsHead}>
          <QELText accessibilityRole="header" style={styles.dealsTitle}>
            {title}
          </QELText>
          <IconDrawing drawing={OfferTicket} />
        </View>
      )}
      {deals === 'none' && (
        <>
          <QELText style={[styles.line, styles.dealsText]} testID={tID('qeldealstab/no-Deals')}>
            {t('dealsPage.noDeals')}
          </QELText>
          <QELText style={[styles.text, styles.dealsText]} testID={tID('qeldealstab/perks-Soon')}>
            {t('dealsPage.perksSoon')}
          </QELText>
        </>
      )}
      {deals === 'some' && (
        <QELText style={[styles.line, styles.dealsText]} testID={tID('qeldealstab/use-Deals')}>
          {t('dealsPage.useDeals')}
        </QELText>
      )}
    </>
  );
};

/** The number of deals shown at first, and added with each press. */
const PAGE_SIZE = 6;

/**
 * Mounted only while there are deals, so the limit starts again at one page after the list has
 * been empty. The heading counts all the deals, not only the visible ones.
 */
const Deals = ({ deals, renderDeal }: { deals: readonly DealCard[] } & Pick<Props, 'renderDeal'>) => {
  const { theme } = useTheme();
  const styles = rewardsStyles(theme);
  const { t } = useTranslation();
  const hasVisited = useAppSelector(({ loyaltyReducer }) => loyaltyReducer.hasVisitedDealPage);
  const [limit, setLimit] = useState(PAGE_SIZE);
  // With 14 deals the limit is 6 and 8 are hidden, so the button offers 6 more. At a limit of 12
  // it offers the last 2. The next press sets 18, where 14 - 18 is raised to 0; the button then
  // offers to show less and goes back to 6.
  const hiddenCount = Math.max(0, deals.length - limit);
  // The whole list is sorted before it is cut, so the first page holds the first deals of the
  // sorted order and not just the first ones that were received. The button is missing if
  // everything fits on one page.
  return (
    <>
      <QELText accessibilityRole="header" style={[styles.title, styles.onBody, styles.dealsText]}>
        {t('dealsPage.youHaveAvilabledeals', { count: deals.length }).trim()}
      </QELText>
      <View style={styles.list}>
        {sortDeals(deals, hasVisited)
          .slice(0, limit)
          .map((deal) => (
            <Fragment key={deal.dealId}>{renderDeal(deal)}</Fragment>
          ))}
      </View>
      {deals.length > PAGE_SIZE && (
        <QELButton
          kind="link"
          title={
            hiddenCount
              ? t('dealsPage.show6More', { count: Math.min(PAGE_SIZE, hiddenCount) })
              : t('dealsPage.showLess')
          }
          onPress={() => setLimit(hiddenCount ? limit + PAGE_SIZE : PAGE_SIZE)}
          titleStyle={styles.onBody}
          testID={tID(hiddenCount ? 'qeldeals/show6more' : 'qeldeals/showLess')}
        />
      )}
    </>
  );
};
