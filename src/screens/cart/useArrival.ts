import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { removedNote } from '@/components/order/removedNote';
import { serviceConstants } from '@/config/serviceConstants';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useCart } from '@/hooks/useCart';
import { useNavigations } from '@/hooks/useNavigations';
import { useOnChange } from '@/hooks/useOnChange';
import { t } from '@/i18n/translate';
import { unlockGroup } from '@/store/cart/groupLock';
import { isAnswered } from '@/store/operation';
import type { RouteParams } from '@/types/routes';
import { vxltId } from '@/utils/storeSelection';
import { checkTime, explain } from './checkCart';
import type { Finding } from './reactions';
import type { Teller } from './useTeller';

interface Options {
  teller: Teller;
  /** Receives a problem that is already known. */
  follow: (finding: Finding) => void;
}

/** Updates the cart when its screen opens, and shows the messages that other screens pass along. */
export const useArrival = ({ teller: { succeed, refuse }, follow }: Options) => {
  const dispatch = useAppDispatch();
  const { getCartData } = useCart();
  const { params } = useRoute<RouteProp<RouteParams, 'QELCart'>>();
  const { navigation } = useNavigations();
  const cart = useAppSelector(({ cartReducer }) => cartReducer);
  // a dish may still be on its way into the cart
  const [isAhead] = useState(cart.isLoading);
  const [state, setState] = useState<'waiting' | 'failed' | ''>('');
  const [invites, setInvites] = useState<'first' | 'more' | ''>('');

  const load = async () => {
    const loaded = await getCartData();
    // without a restaurant, a member who has no cart gets this answer
    const isNone = !loaded.ok && !vxltId(cart) && loaded.code === serviceConstants.cart.errorCode404;
    setState(loaded.ok || isNone ? '' : 'failed');
    if (isNone) return;
    // after a lost answer the known dishes stay, and the next press reads the cart again
    if (!loaded.ok) return isAnswered(loaded) ? refuse(loaded) : undefined;
    const finding = await dispatch(checkTime());
    if (finding) follow(finding);
  };
  useOnChange([], () => {
    // a member may have a cart that this phone does not know
    if (cart.cartId || cart.user.token) void load();
  });
  // the app may have ended at the checkout, or the lock took effect only after the host had left it
  useOnChange([cart.groupOrder.orderStatus], () => {
    if (navigation.isFocused()) dispatch(unlockGroup());
  });

  useOnChange([params], () => {
    const { isFromEdit, isBanked, missing = [], why, validateCartFailedInCheckout: code, ...rest } = params ?? {};
    const { isFromGroupOrder, isMoved, isOvertaken } = rest;
    if (isFromGroupOrder) setInvites('first');
    // the host may have removed them first
    if (isMoved && cart.products.length > 0) succeed(t('groupOrder.movedProduct'));
    if (isFromEdit) succeed(t('orderinfooverlay.itemUpdated'));
    if (isOvertaken) refuse({ code: '', message: t('groupOrder.memberCartUpdated') });
    if (isBanked) succeed(t('cart.bankedSuccess'));
    if (missing.length) refuse({ code: '', message: removedNote(missing, why) });
    if (code) void dispatch(explain(code, rest.validateCartFailedInCheckoutMessage ?? '')).then(follow);
    if (isFromEdit || isBanked || missing.length || code || isFromGroupOrder || isMoved || isOvertaken)
      navigation.setParams(nothingToTell);
  });

  return {
    /** It is unknown whether the cart has anything. */
    isWaiting: state === 'waiting' || (cart.isLoading && (isAhead || !cart.cartId)),
    hasFailed: state === 'failed',
    /** The sheet for inviting others to a group order. */
    invitation: {
      isVisible: invites !== '',
      isNew: invites === 'first',
      show: (isNew: boolean) => setInvites(isNew ? 'first' : 'more'),
      onClose: () => setInvites(''),
    },
    reload: () => {
      setState('waiting');
      void load();
    },
  };
};

const nothingToTell = {
  isFromEdit: undefined,
  isOvertaken: undefined,
  isBanked: undefined,
  missing: undefined,
  why: undefined,
  isFromGroupOrder: undefined,
  isMoved: undefined,
  validateCartFailedInCheckout: undefined,
  validateCartFailedInCheckoutMessage: undefined,
};
