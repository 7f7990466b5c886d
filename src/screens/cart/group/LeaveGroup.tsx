/*
 * Ends somebody's part in a group order after a confirmation in a sheet. `useBusySheet` holds the
 * visibility, the toast and the running action, and `work` gets the name of a button, the request
 * and what follows its success. A host deletes the whole order. A member leaves it, and if they
 * have dishes they choose between taking them along and giving them up.
 */
import { Prompt } from '@/components/Prompt';
import { QELButton } from '@/components/QELButton';
import { QELToastModal } from '@/components/QELToastModal';
import { useBusySheet } from '@/components/useBusySheet';
import { navigateToTab } from '@/hooks/rootNavigation';
import { busyButtonProps } from '@/hooks/useBusyButton';
import { useCart } from '@/hooks/useCart';
import { useCartContents } from '@/hooks/useCartContents';
import { useNavigations } from '@/hooks/useNavigations';
import { useTranslation } from '@/i18n/translate';
import { analyticsLeaveGroupOrder } from '@/services/analytics';
import { tID } from '@/utils/testId';
import { capitalizeFirstLetter } from '@/utils/text';
import type { GroupView } from './groupView';

/** Lets the host cancel the group order, and a member leave it with or without their dishes. */
export const LeaveGroup = ({ group }: { group: GroupView }) => {
  const { t } = useTranslation();
  const { leaveGroupOrder, deleteGroupOrderById: deleteGroupOrder } = useCart();
  const { dishes } = useCartContents();
  const { navigation } = useNavigations();
  const { isVisible, toast, isBusy, busyButton, open, close, work } = useBusySheet();
  const { isHost, name } = group;

  const leave = () => {
    // Counted only for a member who gives up dishes; `move` reports the other choice.
    if (!isHost && dishes.length) analyticsLeaveGroupOrder('leave_order');
    // `next` reads `message` when it is called, not when it is created. A text that `leaveGroup`
    // has put there by then is therefore the one shown on the home tab.
    const afterSuccess = {
      message: isHost
        ? t('groupOrder.groupOrderToastMessage')
        : capitalizeFirstLetter(t('groupOrder.leftGroupOrder', { title: name })),
      next: () => navigateToTab('home', { message: afterSuccess.message }),
    };
    // Wraps the request to pick up its text. An empty or absent value keeps the translated
    // default, and the outcome is passed on unchanged so that `work` can still tell success from
    // failure.
    const leaveGroup = async () => {
      const outcome = await leaveGroupOrder({ moveItems: false });
      if (outcome.ok && outcome.value) afterSuccess.message = outcome.value;
      return outcome;
    };
    work('leave', isHost ? deleteGroupOrder : leaveGroup, afterSuccess);
  };
  const move = () => {
    analyticsLeaveGroupOrder('move_to_my_cart');
    // Moving the dishes does not lead to the home tab. The current screen stays and learns of the
    // move through its `isMoved` parameter.
    const next = () => navigation.setParams({ isMoved: true });
    work('move', () => leaveGroupOrder({ moveItems: true }), { next, message: t('groupOrder.movedProduct') });
  };

  // False for a host even if they have dishes of their own, because cancelling offers no choice
  // about them.
  const hasDishes = !isHost && dishes.length > 0;
  // The names 'move' and 'leave' must match those given to `work`, so that the pressed button is
  // the one shown as busy. With dishes both buttons leave the group, and the way to stay is to
  // close the sheet. Without dishes there is a cancel button, which is disabled while a request
  // runs.
  const buttons = hasDishes
    ? [
        { title: t('groupOrder.moveItemsToCart'), onPress: move, ...busyButtonProps('move', busyButton) },
        { title: t('groupOrder.soloLeaveGroup'), onPress: leave, ...busyButtonProps('leave', busyButton) },
      ]
    : [
        {
          title: t(isHost ? 'groupOrder.cancelGroupOrder' : 'groupOrder.yesLeaveOrder').trim(),
          onPress: leave,
          ...busyButtonProps('leave', busyButton),
        },
        { title: t('loyaltyCarousel.cancel'), onPress: close, disabled: isBusy },
      ];
  return (
    <>
      <QELButton kind="link" title={t(isHost ? 'groupOrder.cancelGroup' : 'groupOrder.leaveGroup')} onPress={open} />
      <QELToastModal
        isVisible={isVisible}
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
            testIDs={{ title: tID('qelcancelgroupmodal/title'), close: 'closeIconTestID' }}
          />
        }
      />
    </>
  );
};
