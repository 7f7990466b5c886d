/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import { OfferAtTill } from '@/components/offers/OfferAtTill';
import { OfferDetail } from '@/components/offers/OfferDetail';
import { Prompt } from '@/components/Prompt';
import { QELModal } from '@/components/QELModal';
import { legalLinks } from '@/config/links';
import { useSheet } from '@/hooks/useSheet';
import { openExternal } from '@/platform/browser';
import type { DealCard } from '@/types/rewards';
import { tID } from '@/utils/testId';
import { useTranslation } from '../translate';

interface Shown {
  card: DealCard;
  page: 'detail' | 'inApp' | 'atTill';
}

/** The sheets of a deal: its details, how to use it in the app, and its code for the till. */
export const useBankedDeals = () => {
  const { shown, show, close, isOpen, modal } = useSheet<Shown>();
  const leave = async (next: () => unknown) => {
    if (!isOpen.current) return;
    await close();
    next();
  };
  const content = ({ card, page }: Shown) => {
    const turnTo = (next: Shown['page']) => void leave(() => show({ card, page: next }));
    const onClose = () => void close();
    const readTerms = () => void leave(() => openExternal(legalLinks().diraveDovuvozTerms));
    const offer = { kind: 'deals', card } as const;
    if (page === 'atTill') return <OfferAtTill offer={offer} onDetails={() => turnTo('detail')} onClose={onClose} />;
    if (page === 'inApp') return <QELUseDealModal onCloseModal={onClose} />;
    return <Detail card={card} turnTo={turnTo} readTerms={readTerms} onClose={onClose} />;
  };
  return {
    openDeal: (card: DealCard) => void show({ card, page: 'detail' }),
    sheets: shown && <QELModal {...modal} Content={content(shown)} />,
  };
};

interface DetailProps {
  card: DealCard;
  turnTo: (page: Shown['page']) => void;
  readTerms: () => void;
  onClose: () => void;
}

const Detail = ({ card, turnTo, readTerms, onClose }: DetailProps) => {
  const { t } = useTranslation();
  const ways = [
    { title: t('Rewards.useDealApp'), onPress: () => turnTo('inApp'), testID: id('useDealApp') },
    {
      kind: 'second',
      title: t('loyaltyRewardsPage.useDealInRestaurant'),
      onPress: () => turnTo('atTill'),
      testID: id('useDealInRestaurant'),
    },
    { kind: 'link', title: t('deals.termsAndCondition'), onPress: readTerms, testID: id('termsandcondition') },
  ] as const;
  return <OfferDetail offer={{ kind: 'deals', card }} ways={ways} onClose={onClose} />;
};

const QELUseDealModal = ({ onCloseModal }: { onCloseModal: () => void }) => {
  const { t } = useTranslation();
  return (
    <Prompt
      title={t('Rewards.useDealApp')}
      message={t('Rewards.useDealMessage')}
      buttons={[{ title: t('Rewards.okGotIt'), onPress: onCloseModal, testID: tID('qeluseddealmodal/okgotit') }]}
      onClose={onCloseModal}
      closeTestID={tID('qeluseddealmodal/close')}
    />
  );
};

const id = (name: string) => tID(`qeldealdetailmodal/${name}`);
