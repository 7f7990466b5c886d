import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { removedItemsMessage } from '@/components/order/removedItemsMessage';
import { serviceConstants } from '@/config/serviceConstants';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useCart } from '@/hooks/useCart';
import { useNavigations } from '@/hooks/useNavigations';
import { useOnChange } from '@/hooks/useOnChange';
import { t } from '@/i18n/translate';
import { unlockGroup } from '@/store/cart/groupLock';
import { isRefused } from '@/store/operation';
import type { RouteParams } from '@/types/routes';
import { vxltId } from '@/utils/storeSelection';
import { explainRefusal, resetOrRefusePastTime } from './checkCart';
import type { CheckResult } from './reactions';
import type { CartMessages } from './useCartMessages';

interface Options {
  messages: CartMessages;
  /** Receives a problem that is already known. */
  showResult: (checkResult: CheckResult) => void;
}

/** Updates the cart when its screen opens, and shows the messages that other screens pass along. */
export const useCartOpening = ({ messages: { showSuccess, showRefusal }, showResult }: Options) => {
  const dispatch = useAppDispatch();
  const { getCartData: reloadCart } = useCart();
  const { params } = useRoute<RouteProp<RouteParams, 'QELCart'>>();
  const { navigation } = useNavigations();
  const cart = useAppSelector(({ cartReducer }) => cartReducer);
  // a dish may still be on its way into the cart
  const [wasLoading] = useState(cart.isLoading);
  const [loadState, setLoadState] = useState<'waiting' | 'failed' | ''>('');
  const [invitationKind, setInvitationKind] = useState<'first' | 'more' | ''>('');

  const load = async () => {
    const outcome = await reloadCart();
    // without a restaurant, a member who has no cart gets this answer
    const hasNoCart = !outcome.ok && !vxltId(cart) && outcome.code === serviceConstants.cart.errorCode404;
    setLoadState(outcome.ok || hasNoCart ? '' : 'failed');
    if (hasNoCart) return;
    // after a lost answer the known dishes stay, and the next press reads the cart again
    if (!outcome.ok) return isRefused(outcome) ? showRefusal(outcome) : undefined;
    const checkResult = await dispatch(resetOrRefusePastTime());
    if (checkResult) showResult(checkResult);
  };
  useOnChange([], () => {
    // a member may have a cart that this phone does not know; a group order that has just begun is known
    if ((cart.cartId || cart.user.token) && !params?.isFromGroupOrder) void load();
  });
  // the app may have ended at the checkout, or the lock took effect only after the host had left it
  useOnChange([cart.groupOrder.orderStatus], () => {
    if (navigation.isFocused()) dispatch(unlockGroup());
  });

  useOnChange([params], () => {
    const { isFromEdit, isBanked, missing = [], why, validateCartFailedInCheckout: code, ...rest } = params ?? {};
    const { isFromGroupOrder, isMoved, isCartChanged } = rest;
    if (isFromGroupOrder) setInvitationKind('first');
    // the host may have removed them first
    if (isMoved && cart.products.length > 0) showSuccess(t('groupOrder.movedProduct'));
    if (isFromEdit) showSuccess(t('orderinfooverlay.itemUpdated'));
    if (isCartChanged) showRefusal({ code: '', message: t('groupOrder.memberCartUpdated') });
    if (isBanked) showSuccess(t('cart.bankedSuccess'));
    if (missing.length) showRefusal({ code: '', message: removedItemsMessage(missing, why) });
    if (code) void dispatch(explainRefusal(code, rest.validateCartFailedInCheckoutMessage ?? '')).then(showResult);
    if (isFromEdit || isBanked || missing.length || code || isFromGroupOrder || isMoved || isCartChanged)
      navigation.setParams(clearedParams);
  });

  return {
    /** It is unknown whether the cart has anything. */
    isWaiting: loadState === 'waiting' || (cart.isLoading && (wasLoading || !cart.cartId)),
    /** The cart could not be read, and none has come since. */
    hasFailed: loadState === 'failed' && cart.unsettled,
    /** The sheet for inviting others to a group order. */
    invitation: {
      isVisible: invitationKind !== '',
      isNew: invitationKind === 'first',
      show: (isNew: boolean) => setInvitationKind(isNew ? 'first' : 'more'),
      onClose: () => setInvitationKind(''),
    },
    reload: () => {
      setLoadState('waiting');
      void load();
    },
  };
};

const clearedParams = {
  isFromEdit: undefined,
  isCartChanged: undefined,
  isBanked: undefined,
  missing: undefined,
  why: undefined,
  isFromGroupOrder: undefined,
  isMoved: undefined,
  validateCartFailedInCheckout: undefined,
  validateCartFailedInCheckoutMessage: undefined,
};
