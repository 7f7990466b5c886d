/*
 * Lays out what follows the cart's lines and picks the parts by the member's role in a group and
 * by brand. With `group.isMember` set there is a subtotal of one's own; otherwise the offers and
 * the price rows appear. `messages` and `offer` come from the caller and are passed on, so the
 * parts share one state with the rest of the cart.
 */
import { View } from 'react-native';
import { priceAmountsOfCart } from '@/components/price/priceRows';
import { QELPrice } from '@/components/price/QELPrice';
import { checkAppBrandName } from '@/config/brand';
import { useAppSelector } from '@/hooks/store';
import { useCartContents } from '@/hooks/useCartContents';
import { cartstyles } from '@/styles/cart';
import { groupStyles } from '@/styles/group';
import { useTheme } from '@/theme/ThemeProvider';
import { CartSuggestions } from './CartSuggestions';
import type { GroupView } from './group/groupView';
import { HostLimits } from './group/HostLimits';
import { LeaveGroup } from './group/LeaveGroup';
import { OwnSubTotal } from './group/OwnSubTotal';
import { CartOffers } from './offers/CartOffers';
import type { useCartOffer } from './offers/useCartOffer';
import { QELIncludeInCart } from './QELIncludeInCart';
import { type CheckResult, isAboutOffer } from './reactions';
import type { CartMessages } from './useCartMessages';
import { useCartWithTip } from './useCartWithTip';

interface Props {
  group: GroupView;
  checkResult?: CheckResult;
  messages: CartMessages;
  /**
   * Derived from the hook, so the type follows any change to what it returns.
   */
  offer: ReturnType<typeof useCartOffer>;
}

/** Everything below the cart's lines: utensils, suggestions and prices. */
export const CartFooter = ({ group, checkResult, messages, offer }: Props) => {
  const { theme } = useTheme();
  const cart = useCartWithTip();
  const isLoading = useAppSelector(({ cartReducer }) => cartReducer.isLoading);
  const rewards = useAppSelector(({ loyaltyReducer }) => loyaltyReducer.rewards);
  const { count } = useCartContents();
  // `isOfferRefused` stays undefined until there is a check result. `onAddCode` is passed for the
  // pomelin brand alone. Leaving the group depends on `group.isActive` and so can follow either
  // the subtotal or the prices.
  return (
    <View style={cartstyles(theme).foot}>
      {group.isHost && (
        <View style={groupStyles(theme).wide}>
          <HostLimits messages={messages} />
        </View>
      )}
      {checkAppBrandName('pomelin') && <QELIncludeInCart />}
      <CartSuggestions messages={messages} />
      {group.isMember ? (
        <OwnSubTotal group={group} />
      ) : (
        <>
          <CartOffers offer={offer} />
          <QELPrice
            price={priceAmountsOfCart(cart, rewards)}
            length={count}
            hasTotal={false}
            isUpdating={isLoading}
            isOfferLeaving={offer.isRemoving}
            isOfferRefused={checkResult && isAboutOffer(checkResult)}
            onRemoveOffer={offer.remove}
            onAddCode={checkAppBrandName('pomelin') ? offer.openCodeSheet : undefined}
          />
        </>
      )}
      {group.isActive && <LeaveGroup group={group} />}
    </View>
  );
};
