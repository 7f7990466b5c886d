/*
 * Shows a sheet from which the link to a group order can be shared. Sharing builds the message and
 * the link from the cart in the store, hands them to the platform and closes the sheet. The parent
 * owns the visibility, so each way out of the sheet goes through `onClose`.
 */
import { Prompt } from '@/components/Prompt';
import { QELModal } from '@/components/QELModal';
import { useAppSelector } from '@/hooks/store';
import { useTranslation } from '@/i18n/translate';
import { shareText } from '@/platform/share';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { groupMemberLink } from '@/services/endpoints';
import { eventsConstants } from '@/services/eventsConstants';
import { getSelectedStore } from '@/utils/storeSelection';
import { tID } from '@/utils/testId';

interface Props {
  isVisible: boolean;
  onClose: () => void;
  /** The group order is new, and the host may want to choose first. */
  isNew: boolean;
}

/** Shares the invitation to a group order. */
export const InviteGroup = ({ isVisible, onClose, isNew }: Props) => {
  const { t } = useTranslation();
  const cart = useAppSelector(({ cartReducer }) => cartReducer);
  const { groupOrder } = cart;
  // The link carries the id of the group order, so this is meant for an order that already has
  // one. The names fall back to empty strings, which keeps `undefined` out of the message.
  const share = () => {
    analyticsClick(clickName('referFriendModal.share'), eventsConstants.screenName.rewards);
    const message = t('groupOrder.inviteMessage', {
      name: groupOrder.userName ?? '',
      restaurant: getSelectedStore(cart)?.locationName ?? '',
    });
    // Not awaited: the sheet closes at once, whether the invitation is then sent or dismissed.
    void shareText({
      message,
      url: groupMemberLink(groupOrder.groupOrderId ?? ''),
      subject: t('referFriendModal.shareSubject'),
    });
    onClose();
  };
  return (
    <QELModal
      isVisible={isVisible}
      onClose={onClose}
      Content={
        <Prompt
          iconName="invite-icon"
          title={t('groupOrder.inviteGroup')}
          message={t('groupOrder.inviteGroupDesc')}
          buttons={[
            { title: t('groupOrder.shareorderlink'), onPress: share, testID: tID('qelreferfriend/share') },
            ...(isNew ? [{ title: t('Rewards.startOrder'), onPress: onClose }] : []),
          ]}
          onClose={onClose}
          testID={tID('loyaltyRewardsPage/close')}
        />
      }
    />
  );
};
