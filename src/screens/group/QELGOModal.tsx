import { useState } from 'react';
import { Prompt } from '@/components/Prompt';
import { showToastOnCurrentScreen } from '@/components/QELToastMessage';
import { QELToastModal } from '@/components/QELToastModal';
import { useBusySheet } from '@/components/useBusySheet';
import { closeOpenSheets } from '@/hooks/openSheets';
import { navigate, navigateToTab } from '@/hooks/rootNavigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { busyButtonProps } from '@/hooks/useBusyButton';
import { useCart } from '@/hooks/useCart';
import { useOnChange } from '@/hooks/useOnChange';
import { useTranslation } from '@/i18n/translate';
import { analyticsLeaveGroupOrder } from '@/services/analytics';
import { setGroupOrderStatus } from '@/store/cart/slice';
import type { GroupOrderEnd } from '@/store/cart/state';
import { tID } from '@/utils/testId';
import { capitalizeFirstLetter } from '@/utils/text';
import { endTitles } from './EndedGroupOrder';
import { findOpenInvitation } from './openInvitation';

/** How the group order ended. */
interface EndNotice {
  end: GroupOrderEnd;
  groupName: string;
  /** The user is the host. */
  isOwn: boolean;
  /** The user has dishes in it. */
  hasDishes: boolean;
}

/**
 * Tells a member, and a host who did not end it on this phone, that their group order takes no more dishes. They can go
 * on alone, and take their dishes along unless these are ordered or gone.
 */
export const QELGOModal = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { leaveGroupOrder, switchToOwnCart } = useCart();
  const { groupOrderStatus: end, groupOrder, products } = useAppSelector(({ cartReducer }) => cartReducer);
  const [notice, setNotice] = useState<EndNotice>();
  const { isVisible, toast, busyButton, open, close: hide, work } = useBusySheet();

  const { groupOrderId, groupName = '' } = groupOrder;
  const markSeen = () => void dispatch(setGroupOrderStatus(''));
  useOnChange([end], () => {
    if (!end) return;
    // the page of its own invitation shows this itself
    if (findOpenInvitation() === groupOrderId) return markSeen();
    setNotice({ end, groupName, isOwn: !groupOrder.isGOMember, hasDishes: products.length > 0 });
    // an iPhone shows one sheet at a time. But closing this one could leave the group order
    if (!isVisible) void closeOpenSheets().then(open);
  });

  if (!notice) return null;
  /** Calls `next`, unless the member has opened the invitation to another group order: then they stay there. */
  const goOn = (next: () => void, message: string) => {
    const invitation = findOpenInvitation();
    if (invitation && invitation !== groupOrderId) showToastOnCurrentScreen({ message });
    else next();
  };
  const moveItems = () => {
    analyticsLeaveGroupOrder('move_to_my_cart');
    const message = t('groupOrder.movedProduct');
    const next = () => goOn(() => navigate('QELCart', { isMoved: true }), message);
    work('move', () => leaveGroupOrder({ moveItems: true }), { next, message });
  };
  const leave = () => {
    analyticsLeaveGroupOrder('leave_order');
    const message = capitalizeFirstLetter(t('groupOrder.leftGroupOrder', { title: notice.groupName }));
    let leaveMessage = '';
    const leaveGroup = async () => {
      const outcome = await leaveGroupOrder({ moveItems: false });
      if (outcome.ok) leaveMessage = outcome.value;
      return outcome;
    };
    const next = () => goOn(() => navigateToTab('home', { message: leaveMessage }), leaveMessage || message);
    // if the group order still exists, its service must know that the member leaves
    work('leave', notice.end === 'LOCKED' ? leaveGroup : switchToOwnCart, { next, message });
  };

  const isEndedByHost = notice.end === 'LOCKED' || notice.end === 'CANCELLED';
  const canMove = notice.hasDishes && isEndedByHost;
  const isFoodOrdered = notice.end === 'COMPLETED' && notice.hasDishes && !notice.isOwn;
  const message = canMove
    ? 'groupOrder.groupOrderCancelledWithNotes'
    : isFoodOrdered
      ? 'groupOrder.submittedWithItems'
      : 'groupOrder.personalOrder';
  const hostEndTitle = notice.isOwn
    ? t('groupOrder.groupOrderToastMessage')
    : t('groupOrder.groupOrderCancelledByHost', { title: notice.groupName, type: notice.end.toLowerCase() });
  const leaveButton = {
    title: t(isFoodOrdered ? 'confirmation.returnToHome' : 'groupOrder.leaveGroup'),
    onPress: leave,
    ...busyButtonProps('leave', busyButton),
    testID: tID(canMove ? 'qelcancelgroupmodal/button2' : 'qelcancelgroupmodal/button1'),
  };
  // if the group order is over and there is nothing to keep, closing the sheet leaves it
  const close = () => {
    if (notice.end !== 'LOCKED' && !canMove) return leave();
    markSeen();
    hide();
  };
  return (
    <QELToastModal
      isVisible={isVisible}
      onClose={close}
      toast={toast}
      Content={
        <Prompt
          iconName="warning"
          title={isEndedByHost ? hostEndTitle : t(endTitles[notice.end])}
          hasName={isEndedByHost && !notice.isOwn}
          message={t(message)}
          buttons={[
            ...(canMove
              ? [
                  {
                    title: t('groupOrder.moveItemsToCart'),
                    onPress: moveItems,
                    ...busyButtonProps('move', busyButton),
                    testID: tID('qelcancelgroupmodal/button1'),
                  },
                ]
              : []),
            leaveButton,
          ]}
          onClose={close}
          testID={tID('qelcancelordermodal/view')}
          testIDs={{
            title: tID('qelcancelgroupmodal/title'),
            message: tID('qelcancelgroupmodal/description'),
            close: 'closeIconTestID',
          }}
        />
      }
    />
  );
};
