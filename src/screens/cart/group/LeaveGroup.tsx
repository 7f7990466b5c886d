import { useRef, useState } from 'react';
import { Prompt } from '@/components/Prompt';
import { QELButton } from '@/components/QELButton';
import type { ToastHandle } from '@/components/QELToastMessage';
import { QELToastModal } from '@/components/QELToastModal';
import { navigateToTab } from '@/hooks/rootNavigation';
import { busyAs, useBusy } from '@/hooks/useBusy';
import { useCart } from '@/hooks/useCart';
import { useCartContents } from '@/hooks/useCartContents';
import { useNavigations } from '@/hooks/useNavigations';
import { useTranslation } from '@/i18n/translate';
import { analyticsLeaveGroupOrder } from '@/services/analytics';
import type { Outcome } from '@/types/outcome';
import { tID } from '@/utils/testId';
import { capitalizeFirstLetter } from '@/utils/text';
import type { GroupView } from './groupView';

/** Lets the host cancel the group order, and a member leave it with or without their dishes. */
export const LeaveGroup = ({ group }: { group: GroupView }) => {
  const { t } = useTranslation();
  const { leaveGroupOrder, deleteGroupOrder } = useCart();
  const { dishes } = useCartContents();
  const { navigation } = useNavigations();
  const [isAsking, setAsking] = useState(false);
  const [isBusy, run, pressed] = useBusy();
  const toast = useRef<ToastHandle>(null);
  const { isHost, name } = group;

  const finish = async (leave: () => Promise<Outcome<unknown>>, next: () => void) => {
    const left = await leave();
    if (!left.ok) return toast.current?.toast({ type: 'error', message: left.message, timeout: 6000 });
    setAsking(false);
    next();
  };
  const toHome = () =>
    navigateToTab('home', {
      message: isHost
        ? t('groupOrder.groupOrderToastMessage')
        : capitalizeFirstLetter(t('groupOrder.leftGroupOrder', { title: name })),
    });
  const leave = () => {
    if (!isHost && dishes.length) analyticsLeaveGroupOrder('leave_order');
    run(() => finish(isHost ? deleteGroupOrder : () => leaveGroupOrder({ moveItems: false }), toHome), 'leave');
  };
  const move = () => {
    analyticsLeaveGroupOrder('move_to_my_cart');
    run(
      () =>
        finish(
          () => leaveGroupOrder({ moveItems: true }),
          () => navigation.setParams({ isMoved: true }),
        ),
      'move',
    );
  };
  const close = () => setAsking(false);

  const hasDishes = !isHost && dishes.length > 0;
  const buttons = hasDishes
    ? [
        { title: t('groupOrder.moveItemsToCart'), onPress: move, ...busyAs('move', pressed) },
        { title: t('groupOrder.soloLeaveGroup'), onPress: leave, ...busyAs('leave', pressed) },
      ]
    : [
        {
          title: t(isHost ? 'groupOrder.cancelGroupOrder' : 'groupOrder.yesLeaveOrder').trim(),
          onPress: leave,
          ...busyAs('leave', pressed),
        },
        { title: t('loyaltyCarousel.cancel'), onPress: close, disabled: isBusy },
      ];
  return (
    <>
      <QELButton
        kind="link"
        title={t(isHost ? 'groupOrder.cancelGroup' : 'groupOrder.leaveGroup')}
        onPress={() => setAsking(true)}
      />
      <QELToastModal
        isVisible={isAsking}
        onClose={close}
        toast={toast}
        Content={
          <Prompt
            iconName="warning"
            title={
              isHost
                ? t('groupOrder.cancelGroupOrderTitle')
                : t(hasDishes ? 'groupOrder.goSolo' : 'groupOrder.leaveGroupOrder', { title: name })
            }
            hasName={!isHost && !hasDishes}
            message={hasDishes ? t('groupOrder.goSoloSubText') : undefined}
            buttons={buttons}
            onClose={close}
            testID={tID('qelcancelordermodal/view')}
            titleTestID={tID('qelcancelgroupmodal/title')}
            closeTestID="closeIconTestID"
          />
        }
      />
    </>
  );
};
