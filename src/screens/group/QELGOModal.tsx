import { useEffect, useRef, useState } from 'react';
import { Prompt } from '@/components/Prompt';
import type { ToastHandle } from '@/components/QELToastMessage';
import { QELToastModal } from '@/components/QELToastModal';
import { navigate, navigateToTab, rootNavigation } from '@/hooks/rootNavigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { busyAs, useBusy } from '@/hooks/useBusy';
import { useCart } from '@/hooks/useCart';
import { useTranslation } from '@/i18n/translate';
import { analyticsLeaveGroupOrder } from '@/services/analytics';
import { setGroupOrderStatus } from '@/store/cart/slice';
import type { GroupOrderEnd } from '@/store/cart/state';
import type { Outcome } from '@/types/outcome';
import { tID } from '@/utils/testId';
import { endTitles } from './GroupOrderOver';

/** What has become of the group order, as the person is told. */
interface Notice {
  end: GroupOrderEnd;
  groupName: string;
  /** They have chosen something that can come along. */
  hasDishes: boolean;
}

/**
 * Tells, wherever somebody is in the app, that their group order takes no dishes any more, once; and lets them go on by
 * themselves, with what they have chosen.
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

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each news
  useEffect(() => {
    if (!end) return;
    dispatch(setGroupOrderStatus(''));
    // the page of an invitation tells it itself
    if (rootNavigation.getCurrentRoute()?.name === 'QELMember') return;
    setNotice({ end, groupName: groupOrder.groupName ?? '', hasDishes: products.length > 0 });
    setVisible(true);
  }, [end]);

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
    // of one that is still there the host is told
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
  // of a group order that is over nothing remains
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
