import { StatePanel } from '@/components/StatePanel';
import { useTranslation } from '@/i18n/translate';
import type { GroupOrderEnd } from '@/store/cart/state';
import { tID } from '@/utils/testId';

/** What a person reads of a group order that takes no dishes any more. */
export const endTitles = {
  CANCELLED: 'groupOrder.cancelOrder',
  LOCKED: 'groupOrder.locked',
  COMPLETED: 'groupOrder.submitted',
  ABANDONED: 'groupOrder.orderNotExist',
} as const satisfies Record<GroupOrderEnd, string>;

interface Props {
  end: GroupOrderEnd;
  onStartOrder: () => void;
  /** Looks again: a host locks the order only while they are at the checkout. */
  onTryAgain: () => void;
}

/** Stands in the place of such an order, and leads to one of one's own. */
export const GroupOrderOver = ({ end, onStartOrder, onTryAgain }: Props) => {
  const { t } = useTranslation();
  const start = {
    title: t('loyaltyRewardsPage.startOrder'),
    onPress: onStartOrder,
    testID: tID('qeluseddealmodal/startorder'),
  };
  const buttons =
    end === 'LOCKED'
      ? { button: { title: t('networkError.tryAgain'), onPress: onTryAgain }, second: start }
      : { button: start };
  return (
    <StatePanel
      iconName="invite-icon"
      title={t(endTitles[end])}
      message={`${t('groupOrder.wantGoSolo')} ${t('groupOrder.personalOrder')}`}
      {...buttons}
    />
  );
};
