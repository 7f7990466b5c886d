import { MessagePanel } from '@/components/MessagePanel';
import { useTranslation } from '@/i18n/translate';
import type { GroupOrderEnd } from '@/store/cart/state';
import { tID } from '@/utils/testId';

/** The titles for a group order that takes no more dishes. */
export const endTitles = {
  CANCELLED: 'groupOrder.cancelOrder',
  LOCKED: 'groupOrder.locked',
  COMPLETED: 'groupOrder.submitted',
  ABANDONED: 'groupOrder.orderNotExist',
} as const satisfies Record<GroupOrderEnd, string>;

interface Props {
  end: GroupOrderEnd;
  /** The user has dishes in it. */
  hasDishes: boolean;
  onStartOrder: () => void;
  /** Loads the group order again: a host locks it only while they are at the checkout. */
  onTryAgain: () => void;
}

/** Replaces a group order that takes no more dishes, and offers to order alone. */
export const EndedGroupOrder = ({ end, hasDishes, onStartOrder, onTryAgain }: Props) => {
  const { t } = useTranslation();
  const isFoodOrdered = end === 'COMPLETED' && hasDishes;
  const startButton = {
    title: t(isFoodOrdered ? 'confirmation.returnToHome' : 'loyaltyRewardsPage.startOrder'),
    onPress: onStartOrder,
    testID: tID('qeluseddealmodal/startorder'),
  };
  const buttons =
    end === 'LOCKED'
      ? { button: { title: t('networkError.tryAgain'), onPress: onTryAgain }, secondButton: startButton }
      : { button: startButton };
  return (
    <MessagePanel
      iconName="invite-icon"
      title={t(endTitles[end])}
      message={
        isFoodOrdered
          ? t('groupOrder.submittedWithItems')
          : `${t('groupOrder.wantGoSolo')} ${t('groupOrder.personalOrder')}`
      }
      {...buttons}
      testID="qelOrderCancellation"
    />
  );
};
