import { useRef, useState } from 'react';
import { Prompt } from '@/components/Prompt';
import type { ToastHandle } from '@/components/QELToastMessage';
import { QELToastModal } from '@/components/QELToastModal';
import { navigate, navigateToTab, rootNavigation } from '@/hooks/rootNavigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { busyAs, useBusy } from '@/hooks/useBusy';
import { useCart } from '@/hooks/useCart';
import { useOnChange } from '@/hooks/useOnChange';
import { useTranslation } from '@/i18n/translate';
import { analyticsLeaveGroupOrder } from '@/services/analytics';
import { setGroupOrderStatus } from '@/store/cart/slice';
import type { GroupOrderEnd } from '@/store/cart/state';
import type { Outcome } from '@/types/outcome';
import { tID } from '@/utils/testId';
import { endTitles } from './GroupOrderOver';

/** How the group order ended. */
interface Notice {
  end: GroupOrderEnd;
  groupName: string;
  /** The member has dishes to take along. */
  hasDishes: boolean;
}

/**
 * Tells a member on any screen, once, that their group order takes no more dishes. They can go on alone, with their
 * dishes.
 */
export const QELGOModal = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { leaveGroupOrder, endGroupOrder } = useCart();
  const { groupOrderStatus: end, groupOrder, products } = useAppSelector(({ cartReducer }) => cartReducer);
  const [notice, setNotice] = useState<Notice>();
  const [isVisible, setVisible] = useState(false);
  const [, run, pressed] = useBusy();
  const toast = useRef<ToastHandle>(null);

  useOnChange([end], () => {
    if (!end) return;
    dispatch(setGroupOrderStatus(''));
    // the invitation page shows this itself
    if (rootNavigation.getCurrentRoute()?.name === 'QELMember') return;
    setNotice({ end, groupName: groupOrder.groupName ?? '', hasDishes: products.length > 0 });
    setVisible(true);
  });

  if (!notice) return null;
  const finish = async (leave: () => Promise<Outcome<unknown>>, next: () => void) => {
    const left = await leave();
    if (!left.ok) return toast.current?.toast({ type: 'error', message: left.message, timeout: 6000 });
    setVisible(false);
    next();
  };
  const moveItems = () => {
    analyticsLeaveGroupOrder('move_to_my_cart');
    run(
      () =>
        finish(
          () => leaveGroupOrder({ moveItems: true }),
          () => navigate('QELCart', { isMoved: true }),
        ),
      'move',
    );
  };
  const leave = () => {
    analyticsLeaveGroupOrder('leave_order');
    // a group order that still exists must be told that the member leaves
    const goAway = notice.end === 'LOCKED' ? () => leaveGroupOrder({ moveItems: false }) : endGroupOrder;
    run(() => finish(goAway, () => navigateToTab('home')), 'leave');
  };

  const byHost = notice.end === 'LOCKED' || notice.end === 'CANCELLED';
  const canMove = notice.hasDishes && byHost;
  const leaveButton = {
    title: t('groupOrder.leaveGroup'),
    onPress: leave,
    ...busyAs('leave', pressed),
    testID: tID(canMove ? 'qelcancelgroupmodal/button2' : 'qelcancelgroupmodal/button1'),
  };
  // if the group order is over and there is nothing to keep, closing the sheet leaves it
  const close = () => (notice.end === 'LOCKED' || canMove ? setVisible(false) : leave());
  return (
    <QELToastModal
      isVisible={isVisible}
      onClose={close}
      toast={toast}
      Content={
        <Prompt
          iconName="warning"
          title={
            byHost
              ? t('groupOrder.groupOrderCancelledByHost', {
                  title: notice.groupName,
                  type: notice.end.toLowerCase(),
                })
              : t(endTitles[notice.end])
          }
          hasName={byHost}
          message={t(canMove ? 'groupOrder.groupOrderCancelledWithNotes' : 'groupOrder.personalOrder')}
          buttons={[
            ...(canMove
              ? [
                  {
                    title: t('groupOrder.moveItemsToCart'),
                    onPress: moveItems,
                    ...busyAs('move', pressed),
                    testID: tID('qelcancelgroupmodal/button1'),
                  },
                ]
              : []),
            leaveButton,
          ]}
          onClose={close}
          testID={tID('qelcancelordermodal/view')}
          titleTestID={tID('qelcancelgroupmodal/title')}
          messageTestID={tID('qelcancelgroupmodal/description')}
          closeTestID="closeIconTestID"
        />
      }
    />
  );
};
