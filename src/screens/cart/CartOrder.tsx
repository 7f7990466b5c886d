import { useEffect, useRef } from 'react';
import { ScrollView, type ScrollViewInstance, View } from 'react-native';
import { priceOfCart } from '@/components/price/priceRows';
import { QELPrice } from '@/components/price/QELPrice';
import { QELButton } from '@/components/QELButton';
import { QELModal } from '@/components/QELModal';
import { QELText } from '@/components/QELText';
import { navigateToTab } from '@/hooks/rootNavigation';
import { useAppSelector } from '@/hooks/store';
import { useCartContents } from '@/hooks/useCartContents';
import { useTranslation } from '@/i18n/translate';
import { cartstyles } from '@/styles/cart';
import { useTheme } from '@/theme/ThemeProvider';
import { checkAppBrandName } from '@/utils/brand';
import { tID } from '@/utils/testId';
import { CartSuggestions } from './CartSuggestions';
import { FoodCardInfo } from './FoodCardInfo';
import { LeaveGroup } from './group/GroupFoot';
import { GroupMembers } from './group/GroupMembers';
import { OwnSubTotal } from './group/OwnSubTotal';
import { useGroup } from './group/useGroup';
import { CartOffers } from './offers/CartOffers';
import type { useCartOffer } from './offers/useCartOffer';
import { QELIncludeInCart } from './QELIncludeInCart';
import { QELRemoveItemModal } from './QELRemoveItemModal';
import { type Finding, isAboutOffer, isConcerned } from './reactions';
import { useRemoval } from './useRemoval';
import type { Teller } from './useTeller';

interface Props {
  /** What the last check has found. */
  finding?: Finding;
  teller: Teller;
  offer: ReturnType<typeof useCartOffer>;
}

/** The lines of the cart, what can come with them, and what it all costs. */
export const CartOrder = ({ finding, teller, offer }: Props) => {
  const { theme } = useTheme();
  const styles = cartstyles(theme);
  const { t } = useTranslation();
  const cart = useAppSelector(({ cartReducer }) => cartReducer.Cart);
  const isLoading = useAppSelector(({ cartReducer }) => cartReducer.isLoading);
  const rewards = useAppSelector(({ loyaltyReducer }) => loyaltyReducer.rewards);
  const { dishes, count } = useCartContents();
  const { asked, leaving, ask, dismiss, confirm } = useRemoval(teller);
  const group = useGroup();

  const list = useRef<ScrollViewInstance>(null);
  /** How far down each line begins. */
  const places = useRef(new Map<number, number>());
  // biome-ignore lint/correctness/useExhaustiveDependencies: after each check anew
  useEffect(() => {
    const place = finding ? dishes.findIndex((line) => isConcerned(line, finding.errors)) : -1;
    const id = dishes[place]?.id;
    // above the first line stands the heading
    if (id) list.current?.scrollTo({ y: place > 0 ? (places.current.get(id) ?? 0) - 12 : 0, animated: true });
  }, [finding]);

  return (
    <ScrollView ref={list} style={styles.list} contentContainerStyle={styles.listContent}>
      <QELText accessibilityRole="header" style={styles.titleStyle} testID={tID('qellastpickup/your-Order-Heading')}>
        {t('cart.title')}
      </QELText>
      {dishes.map((line) => (
        <View key={line.id} onLayout={({ nativeEvent }) => places.current.set(line.id, nativeEvent.layout.y)}>
          <FoodCardInfo
            line={line}
            finding={finding}
            isLeaving={leaving.includes(line.id)}
            onRemove={ask}
            teller={teller}
          />
        </View>
      ))}
      <QELButton kind="link" iconName="add-plus" title={t('cart.addMoreItems')} onPress={() => navigateToTab('menu')} />
      {group.isActive && (
        <GroupMembers group={group} finding={finding} teller={teller} leaving={leaving} onRemove={ask} />
      )}
      {checkAppBrandName('pomelin') && <QELIncludeInCart />}
      <CartSuggestions teller={teller} />
      {group.isMember ? (
        <OwnSubTotal group={group} />
      ) : (
        <>
          <CartOffers offer={offer} />
          <QELPrice
            price={priceOfCart(cart, rewards)}
            length={count}
            hasTotal={false}
            isUpdating={isLoading}
            isOfferRefused={finding && isAboutOffer(finding)}
            onRemoveOffer={offer.remove}
            onAddCode={checkAppBrandName('pomelin') ? offer.askForCode : undefined}
          />
        </>
      )}
      {group.isActive && <LeaveGroup group={group} />}
      <QELModal
        isVisible={!!asked}
        onClose={dismiss}
        Content={<QELRemoveItemModal itemName={asked?.name ?? ''} onConfirm={confirm} onClose={dismiss} />}
      />
    </ScrollView>
  );
};
