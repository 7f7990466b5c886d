/*
 * Gives a page two functions that open a reward or a deal, and one element that draws the sheets
 * for them. The functions reach that element through a ref, and the open sheet is state of the
 * element, not of the page. A sheet starts with the details and can go on to the explanation for
 * the app or to the code for the till. Each change of page closes the current sheet before the
 * next one is shown.
 */
import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import { navigateToTab } from '@/hooks/rootNavigation';
import { useAppSelector } from '@/hooks/store';
import { type RestaurantNearness, useNearAnyRestaurant } from '@/hooks/useNearAnyRestaurant';
import { useSheet } from '@/hooks/useSheet';
import { useTranslation } from '@/i18n/translate';
import { offerSheetStyles } from '@/styles/offers';
import { useTheme } from '@/theme/ThemeProvider';
import type { DealCard, RewardCard } from '@/types/rewards';
import { tID } from '@/utils/testId';
import { Prompt } from '../Prompt';
import { QELModal } from '../QELModal';
import { QELText } from '../QELText';
import { OfferCodeSheet } from './OfferCodeSheet';
import { OfferDetail } from './OfferDetail';
import type { RewardOrDeal } from './shownOffers';

/**
 * The openers work only while the sheets element is mounted, because they call it through its ref.
 */
interface OfferSheets {
  openReward: (reward: RewardCard) => void;
  openDeal: (deal: DealCard) => void;
  /** Render these once on the page that opens them. */
  sheets: ReactNode;
}

/**
 * Everything one sheet needs to draw itself. Changing the page shows a new value of this type with
 * the same offer and nearness.
 */
interface OpenSheet {
  offer: RewardOrDeal;
  /**
   * Opening starts at 'detail'. From 'atTill' the guest can go back to it, while 'inApp' leads on
   * to the menu.
   */
  page: 'detail' | 'inApp' | 'atTill';
  /** Fixed when the sheet opens, so that no button moves under the finger. */
  nearness: RestaurantNearness;
}

/** The sheets of a reward or deal: its details, how to use it in the app, and its code for the till. */
export const useOfferSheets = (): OfferSheets => {
  // Null until the sheets element is mounted; the optional calls below then do nothing instead of
  // failing.
  const sheets = useRef<SheetsHandle>(null);
  return {
    openReward: (card) => sheets.current?.open({ kind: 'rewards', card }),
    openDeal: (card) => sheets.current?.open({ kind: 'deals', card }),
    sheets: <Sheets ref={sheets} />,
  };
};

interface SheetsHandle {
  open: (offer: RewardOrDeal) => void;
}

/** A component of its own, so that opening a sheet does not render the page again. */
const Sheets = ({ ref }: { ref: Ref<SheetsHandle> }) => {
  // The live value. It is used only at the moment of opening, since an open sheet keeps its own
  // copy.
  const nearness = useNearAnyRestaurant();
  const { shown, show, close, isOpen, modal } = useSheet<OpenSheet>();
  // Without a list of dependencies the handle is made anew after each render, so open takes the
  // latest nearness. An empty list would freeze the value of the first render.
  useImperativeHandle(ref, () => ({ open: (offer) => void show({ offer, page: 'detail', nearness }) }));

  // Ends the current sheet and then goes on, either to another page or to the menu. A press that
  // comes when the sheet no longer counts as open is ignored, so the next step is not started by
  // it.
  const closeThen = async (next: () => unknown) => {
    if (!isOpen.current) return;
    // Must be awaited: the next sheet or the change of tab may start only after this one has
    // finished closing.
    await close();
    next();
  };
  // The nearness here is the one stored in the open sheet and hides the live one above, so a new
  // position does not rearrange the buttons.
  const content = ({ offer, page, nearness }: OpenSheet) => {
    const showPage = (next: OpenSheet['page']) => void closeThen(() => show({ offer, page: next, nearness }));
    const props = { offer, onClose: () => void close() };
    // Shared by the details and the explanation for the app; both leave the sheet before the tab
    // changes.
    const order = () => void closeThen(() => navigateToTab('menu'));
    if (page === 'atTill') return <OfferCodeSheet {...props} onDetails={() => showPage('detail')} />;
    if (page === 'inApp') return <OfferInApp {...props} onOrder={order} />;
    return <Detail {...props} nearness={nearness} onOrder={order} showPage={showPage} />;
  };
  // Nothing is rendered as long as no sheet is shown.
  return shown && <QELModal {...modal} Content={content(shown)} />;
};

interface SheetProps {
  offer: RewardOrDeal;
  onClose: () => void;
  onOrder: () => void;
}

type DetailProps = SheetProps & Pick<OpenSheet, 'nearness'> & { showPage: (page: OpenSheet['page']) => void };

/**
 * The first page of a sheet. The stored nearness picks both the message and the pair of buttons,
 * and the kind of offer picks the words.
 */
const Detail = ({ offer, nearness, onClose, onOrder, showPage }: DetailProps) => {
  const { t } = useTranslation();
  // Used only in the 'away' pair, but called on every render, because React needs its hooks in the
  // same order each time.
  const orderButton = useOrderButton(onOrder, {
    start: tID('qelrewarddetailmodal/startorder'),
    continue: tID('qelrewarddetailmodal/continueorder'),
  });
  const words = texts[offer.kind];
  const inApp = {
    title: t(words.inApp),
    onPress: () => showPage('inApp'),
    testID: words.inAppTestID,
  };
  const atTill = {
    title: t(words.atTill),
    onPress: () => showPage('atTill'),
    testID: words.atTillTestID,
  };
  // The first button of a pair is the main way for that place: the till when near, an order when
  // away, the app when unknown. Near a restaurant, for example, atTill comes first and inApp
  // follows as 'forward'. The keys have to match the values of RestaurantNearness.
  const buttons = {
    near: [atTill, { ...inApp, kind: 'forward' as const }],
    away: [orderButton, { ...atTill, kind: 'forward' as const }],
    unknown: [inApp, { ...atTill, kind: 'second' as const }],
  };
  return (
    <OfferDetail
      offer={offer}
      message={t(nearness === 'near' ? 'loyaltyRewardsPage.nearStore' : words.notNearby)}
      buttons={buttons[nearness]}
      onClose={onClose}
      testIDs={{
        message: tID(nearness === 'away' ? 'qelrewarddetailmodal/app-redeem' : 'qelrewarddetailmodal/nearStore'),
      }}
    />
  );
};

/** Explains how to use the offer in an order with the app. */
const OfferInApp = ({ offer, onClose, onOrder }: SheetProps) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  // The same button as in the details, with test IDs of this sheet.
  const orderButton = useOrderButton(onOrder, {
    start: tID('qeluseddealmodal/startorder'),
    continue: tID('qeluseddealmodal/continueorder'),
  });
  const words = texts[offer.kind];
  return (
    <Prompt
      title={t(words.inAppTitle)}
      message={t(words.inAppMessage)}
      onClose={onClose}
      testIDs={{
        title: tID('qeluseddealmodal/usedealtitle'),
        message: tID('qeluseddealmodal/message'),
        close: tID('qeluseddealmodal/close'),
      }}
      buttons={[orderButton]}
      below={
        <QELText style={offerSheetStyles(theme).small} testID={tID('qelbankedrewardspaymodal/taxes-and-fees-apply')}>
          {t('loyaltyRewardsPage.taxesApply')}
        </QELText>
      }
      testID={tID('qeluseddealmodal/view')}
    />
  );
};

/**
 * Builds the button that leads to the menu. Title and test ID switch together, while the press
 * does the same in both cases.
 */
const useOrderButton = (onPress: () => void, testIDs: { start: string; continue: string }) => {
  const { t } = useTranslation();
  // One product on the cart is enough for "continue"; an empty cart gives "start".
  const hasOrder = useAppSelector(({ cartReducer }) => cartReducer.products.length > 0);
  return {
    title: t(hasOrder ? 'loyaltyRewardsPage.continueOrder' : 'loyaltyRewardsPage.startOrder'),
    onPress,
    testID: hasOrder ? testIDs.continue : testIDs.start,
  };
};

/**
 * Indexed by the kind of an offer, so a new kind needs an entry here with all the same fields. It
 * may stand below the components because they read it only when they render.
 */
const texts = {
  rewards: {
    notNearby: 'loyaltyRewardsPage.notNearStore',
    inApp: 'loyaltyRewardsPage.reedemInApp',
    atTill: 'loyaltyRewardsPage.reedemInRestaurant',
    inAppTitle: 'loyaltyRewardsPage.useRewardsInApp',
    inAppMessage: 'loyaltyRewardsPage.useRewardMessageNew',
    inAppTestID: tID('qelrewarddetailmodal/useRedeemInApp'),
    atTillTestID: tID('qelrewarddetailmodal/redeemInRestaurant'),
  },
  deals: {
    notNearby: 'loyaltyRewardsPage.notNearStoreOffer',
    inApp: 'loyaltyRewardsPage.useDealApp',
    atTill: 'loyaltyRewardsPage.useDealInRestaurant',
    inAppTitle: 'loyaltyRewardsPage.useDealApp',
    inAppMessage: 'loyaltyRewardsPage.useDealMessageNew',
    inAppTestID: tID('qeldealdetailmodal/useDealApp'),
    atTillTestID: tID('qeldealdetailmodal/useDealInRestaurant'),
  },
} as const;
