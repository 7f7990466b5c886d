import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import { navigateToTab } from '@/hooks/rootNavigation';
import { useAppSelector } from '@/hooks/store';
import { type Nearness, useNearRestaurant } from '@/hooks/useNearRestaurant';
import { useSheet } from '@/hooks/useSheet';
import { useTranslation } from '@/i18n/translate';
import { offerSheetStyles } from '@/styles/offers';
import { useTheme } from '@/theme/ThemeProvider';
import type { DealCard, RewardCard } from '@/types/rewards';
import { tID } from '@/utils/testId';
import { Prompt } from '../Prompt';
import { QELModal } from '../QELModal';
import { QELText } from '../QELText';
import { OfferAtTill } from './OfferAtTill';
import { OfferDetail } from './OfferDetail';
import type { ShownOffer } from './PointsMark';

interface OfferSheets {
  openReward: (reward: RewardCard) => void;
  openDeal: (deal: DealCard) => void;
  /** Render these once on the page that opens them. */
  sheets: ReactNode;
}

interface Shown {
  offer: ShownOffer;
  page: 'detail' | 'inApp' | 'atTill';
  /** Fixed when the sheet opens, so that no button moves under the finger. */
  nearness: Nearness;
}

/** The sheets of a reward or deal: its details, how to use it in the app, and its code for the till. */
export const useOfferSheets = (): OfferSheets => {
  const sheets = useRef<SheetsHandle>(null);
  return {
    openReward: (card) => sheets.current?.open({ kind: 'rewards', card }),
    openDeal: (card) => sheets.current?.open({ kind: 'deals', card }),
    sheets: <Sheets ref={sheets} />,
  };
};

interface SheetsHandle {
  open: (offer: ShownOffer) => void;
}

/** A component of its own, so that opening a sheet does not render the page again. */
const Sheets = ({ ref }: { ref: Ref<SheetsHandle> }) => {
  const nearness = useNearRestaurant();
  const { shown, show, close, isOpen, modal } = useSheet<Shown>();
  useImperativeHandle(ref, () => ({ open: (offer) => void show({ offer, page: 'detail', nearness }) }));

  const leave = async (next: () => unknown) => {
    if (!isOpen.current) return;
    await close();
    next();
  };
  const content = ({ offer, page, nearness }: Shown) => {
    const turnTo = (next: Shown['page']) => void leave(() => show({ offer, page: next, nearness }));
    const props = { offer, onClose: () => void close() };
    const order = () => void leave(() => navigateToTab('menu'));
    if (page === 'atTill') return <OfferAtTill {...props} onDetails={() => turnTo('detail')} />;
    if (page === 'inApp') return <OfferInApp {...props} onOrder={order} />;
    return <Detail {...props} nearness={nearness} onOrder={order} turnTo={turnTo} />;
  };
  return shown && <QELModal {...modal} Content={content(shown)} />;
};

interface SheetProps {
  offer: ShownOffer;
  onClose: () => void;
  onOrder: () => void;
}

type DetailProps = SheetProps & Pick<Shown, 'nearness'> & { turnTo: (page: Shown['page']) => void };

const Detail = ({ offer, nearness, onClose, onOrder, turnTo }: DetailProps) => {
  const { t } = useTranslation();
  const order = useOrderButton(onOrder);
  const words = texts[offer.kind];
  const inApp = { title: t(words.inApp), onPress: () => turnTo('inApp'), testID: tID('qeldealdetailmodal/useDealApp') };
  const atTill = {
    title: t(words.atTill),
    onPress: () => turnTo('atTill'),
    testID: tID('qeldealdetailmodal/useDealInRestaurant'),
  };
  const ways = {
    near: [atTill, { ...inApp, kind: 'way' as const }],
    away: [order, { ...atTill, kind: 'way' as const }],
    unknown: [inApp, { ...atTill, kind: 'second' as const }],
  };
  return (
    <OfferDetail
      offer={offer}
      message={t(nearness === 'near' ? 'loyaltyRewardsPage.nearStore' : words.wanted)}
      ways={ways[nearness]}
      onClose={onClose}
    />
  );
};

/** Here the offer is added to the cart. */
const OfferInApp = ({ offer, onClose, onOrder }: SheetProps) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  const order = useOrderButton(onOrder);
  const words = texts[offer.kind];
  return (
    <Prompt
      title={t(words.inAppTitle)}
      titleTestID={tID('qeluseddealmodal/usedealtitle')}
      message={t(words.inAppMessage)}
      messageTestID={tID('qeluseddealmodal/message')}
      onClose={onClose}
      closeTestID={tID('qeluseddealmodal/close')}
      buttons={[order]}
      below={<QELText style={offerSheetStyles(theme).small}>{t('loyaltyRewardsPage.taxesApply')}</QELText>}
      testID={tID('qeluseddealmodal/view')}
    />
  );
};

const useOrderButton = (onPress: () => void) => {
  const { t } = useTranslation();
  const isUnderWay = useAppSelector(({ cartReducer }) => cartReducer.products.length > 0);
  return {
    title: t(isUnderWay ? 'loyaltyRewardsPage.continueOrder' : 'loyaltyRewardsPage.startOrder'),
    onPress,
    testID: tID(`qeluseddealmodal/${isUnderWay ? 'continueorder' : 'startorder'}`),
  };
};

const texts = {
  rewards: {
    wanted: 'loyaltyRewardsPage.notNearStore',
    inApp: 'loyaltyRewardsPage.reedemInApp',
    atTill: 'loyaltyRewardsPage.reedemInRestaurant',
    inAppTitle: 'loyaltyRewardsPage.useRewardsInApp',
    inAppMessage: 'loyaltyRewardsPage.useRewardMessageNew',
  },
  deals: {
    wanted: 'loyaltyRewardsPage.notNearStoreOffer',
    inApp: 'loyaltyRewardsPage.useDealApp',
    atTill: 'loyaltyRewardsPage.useDealInRestaurant',
    inAppTitle: 'loyaltyRewardsPage.useDealApp',
    inAppMessage: 'loyaltyRewardsPage.useDealMessageNew',
  },
} as const;
