import { navigate } from '@/hooks/rootNavigation';
import { t } from '@/i18n/translate';
import { hasOwnParticipantFinished, ownParticipant } from '@/store/cart/groupCart';
import type { AnyCart } from '@/store/cart/state';
import { globalToastArea } from '../QELToastMessage';

/** If this is the cart of a group order in which the member is done, says that it has their dishes, with a link. */
export const showGroupOrderToast = (cart: AnyCart) => {
  if (!('groupOrderId' in cart) || !hasOwnParticipantFinished(cart) || !ownParticipant(cart)?.cartItems.length) return;
  const { groupOrderId, name } = cart;
  const update = () => {
    globalToastArea.current?.hide();
    navigate('QELMember', { groupOrderId });
  };
  globalToastArea.current?.toast({
    message: `${t('groupOrder.confimationText')} ${t('groupOrder.confimationDesc', { title: name })}`,
    // also long enough after a slow start
    timeout: 20_000,
    links: [{ text: t('groupOrder.updateGroupButton'), onPress: update }],
  });
};
