/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import { View } from 'react-native';
import { OfferCodeSheet } from '@/components/offers/OfferCodeSheet';
import { OfferDetail } from '@/components/offers/OfferDetail';
import { QELDealCard } from '@/components/offers/QELDealCard';
import { Prompt } from '@/components/Prompt';
import { QELButton } from '@/components/QELButton';
import { QELModal } from '@/components/QELModal';
import { legalLinks } from '@/config/links';
import { useSheet } from '@/hooks/useSheet';
import { openExternal } from '@/platform/browser';
import type { DealCard } from '@/types/rewards';
import { tID } from '@/utils/testId';
import { useTranslation } from '../translate';

/**
 * One value holds both the deal and the page, so going to another page means showing a new value
 * with the same card.
 */
interface OpenDeal {
  card: DealCard;
  page: 'detail' | 'inApp' | 'atTill';
}

/** The row of a deal, and its sheets: its details, how to use it in the app, and its code for the till. */
export const useBankedDeals = () => {
  // `isOpen` is a ref, so a callback from an earlier render still reads its current value.
  const { shown, show, close, isOpen, modal } = useSheet<OpenDeal>();
  // Runs the next step only after closing has finished, so that a new sheet or the browser does
  // not open while this one is still closing. A press that comes when the sheet is no longer open
  // does nothing.
  const closeThen = async (next: () => unknown) => {
    if (!isOpen.current) return;
    await close();
    next();
  };
  // Picks the sheet for the page; the details are what remains after the other two. From the code
  // for the till, `openPage('detail')` closes the sheet and then shows the same card with its
  // details.
  const content = ({ card, page }: OpenDeal) => {
    const openPage = (next: OpenDeal['page']) => void closeThen(() => show({ card, page: next }));
    const onClose = () => void close();
    const readTerms = () => void closeThen(() => openExternal(legalLinks().diraveDovuvozTerms));
    const offer = { kind: 'deals', card } as const;
    if (page === 'atTill')
      return <OfferCodeSheet offer={offer} onDetails={() => openPage('detail')} onClose={onClose} />;
    if (page === 'inApp') return <QELUseDealModal onCloseModal={onClose} />;
    return <Detail card={card} openPage={openPage} readTerms={readTerms} onClose={onClose} />;
  };
  // A row shows its page directly, without closing anything first, unlike the buttons inside a
  // sheet. While nothing is shown, no modal is rendered and no content is built.
  return {
    dealRow: (card: DealCard) => <Row card={card} open={(page) => void show({ card, page })} />,
    sheets: shown && <QELModal {...modal} Content={content(shown)} />,
  };
};

/**
 * Pressing the card opens the details, while the two buttons go straight to their pages. In a
 * list, every row has the same two titles, so the label for screen readers adds the deal's title
 * to tell them apart.
 */
const Row = ({ card, open }: { card: DealCard; open: (page: OpenDeal['page']) => void }) => {
  const { t } = useTranslation();
  // `as const` keeps each `page` as its literal, which `open` requires; as a plain string it would
  // not compile. The pages are also the React keys, so each may occur only once.
  const options = [
    { title: t('rewardsPage.reedemInStore'), page: 'atTill', testID: tID('qelrewardstab/redeem-store') },
    { title: t('rewardsPage.reedemInApp'), page: 'inApp', testID: tID('qelrewardstab/redeem-app') },
  ] as const;
  return (
    <View style={{ gap: 8 }}>
      <QELDealCard item={card} onPress={() => open('detail')} testIDs={{ button: tID('qeldeals/dealsItem-button') }} />
      {options.map(({ title, page, testID }) => (
        <QELButton
          key={page}
          title={title}
          accessibilityLabel={`${title}, ${card.dealTitle}`}
          onPress={() => open(page)}
          testID={testID}
        />
      ))}
    </View>
  );
};

interface DetailProps {
  card: DealCard;
  openPage: (page: OpenDeal['page']) => void;
  readTerms: () => void;
  onClose: () => void;
}

/**
 * Holds no state of its own: each button calls back to the hook, which closes this sheet before
 * anything else opens.
 */
const Detail = ({ card, openPage, readTerms, onClose }: DetailProps) => {
  const { t } = useTranslation();
  const options = [
    { title: t('Rewards.useDealApp'), onPress: () => openPage('inApp'), testID: tID('qeldealdetailmodal/useDealApp') },
    {
      kind: 'second',
      title: t('loyaltyRewardsPage.useDealInRestaurant'),
      onPress: () => openPage('atTill'),
      testID: tID('qeldealdetailmodal/useDealInRestaurant'),
    },
    {
      kind: 'link',
      title: t('deals.termsAndCondition'),
      onPress: readTerms,
      testID: tID('qeldealdetailmodal/termsandcondition'),
    },
  ] as const;
  return (
    <OfferDetail
      offer={{ kind: 'deals', card }}
      buttons={options}
      onClose={onClose}
      testIDs={{ more: tID('qeldealdetailmodal/show-less-more') }}
    />
  );
};

/**
 * Only explains how to use the deal. It sends no request and changes no cart, and both ways out
 * just close it.
 */
const QELUseDealModal = ({ onCloseModal }: { onCloseModal: () => void }) => {
  const { t } = useTranslation();
  return (
    <Prompt
      title={t('Rewards.useDealApp')}
      message={t('Rewards.useDealMessage')}
      buttons={[{ title: t('Rewards.okGotIt'), onPress: onCloseModal, testID: tID('qeluseddealmodal/okgotit') }]}
      onClose={onCloseModal}
      testIDs={{ close: tID('qeluseddealmodal/close') }}
    />
  );
};
