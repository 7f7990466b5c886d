import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { QELProductsList } from '@/components/order/QELProductsList';
import { QELLastPickup } from '@/components/orderSetup/QELLastPickup';
import type { OrderSetupHandle } from '@/components/orderSetup/QELOverlayTab';
import { PhoneEdge } from '@/components/PhoneEdge';
import { QELButton } from '@/components/QELButton';
import { QELCheckBox } from '@/components/QELCheckBox';
import { QELModal } from '@/components/QELModal';
import { QELToastMessage, type ToastHandle, toastAt } from '@/components/QELToastMessage';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { ConfirmorderModal } from '@/components/stores/ConfirmorderModal';
import { navigate } from '@/hooks/rootNavigation';
import { useAppDispatch } from '@/hooks/store';
import { useBusy } from '@/hooks/useBusy';
import { useNavigations } from '@/hooks/useNavigations';
import { useSheet } from '@/hooks/useSheet';
import { useUtensils } from '@/hooks/useUtensils';
import { useTranslation } from '@/i18n/translate';
import { reorder } from '@/store/order/reorder';
import { qelorderdetailsstyle } from '@/styles/history';
import { useTheme } from '@/theme/ThemeProvider';
import type { OrderProduct } from '@/types/order';
import type { RouteParams } from '@/types/routes';
import { dishesOf } from '@/utils/cartCount';
import { selectCheckbox } from '@/utils/lists';
import { tID } from '@/utils/testId';

/** The dishes of a past order. The selected ones are added to the cart again. */
export const QELReOrderScreen = () => {
  const { products = [], participants = [] } =
    useRoute<RouteProp<RouteParams, 'QELReOrderScreen'>>().params?.itemProduct ?? {};
  const lines = [...products, ...participants.flatMap(({ cartItems }) => cartItems)];
  return <DishesToTick products={dishesOf(lines, useUtensils())} />;
};

export const DishesToTick = ({ products }: { products: readonly OrderProduct[] }) => {
  const { theme } = useTheme();
  const styles = qelorderdetailsstyle(theme);
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { backHandler } = useNavigations();
  const [ticked, setTicked] = useState(() => products.filter(({ isAvailable }) => isAvailable));
  const [isAdding, run] = useBusy();
  const { show, close, modal } = useSheet<true>();
  const toasts = useRef<ToastHandle>(null);
  const setup = useRef<OrderSetupHandle>(null);

  const toggle = (product: OrderProduct) => setTicked(selectCheckbox(product, ticked));
  /** Adds one of each, at the restaurant named in the question. */
  const add = async () => {
    await close();
    const added = await dispatch(reorder({ products: ticked.map((product) => ({ ...product, itemQuantity: 1 })) }));
    if (!added.ok) toastAt(toasts, { type: 'error', message: added.message, timeout: 6000 });
    else if (added.value.missing.length > 0) navigate('QELCart', added.value);
    else navigate('QELOrderHistory', { added: ticked.length });
  };
  return (
    <View style={styles.page}>
      <QELTopNavigation
        title={t('cart.reoder')}
        titleAccessibilityTestID={tID('qelreorder/reorderText')}
        leftIcon="arrow-left"
        leftAccessibilityTestID={tID('qelreorder/reorderbackbutton')}
        onIconClick={backHandler}
      />
      <QELLastPickup ref={setup} />
      <ScrollView contentContainerStyle={styles.parts}>
        {products.map((product) => (
          <View key={product.id} style={styles.card}>
            <QELCheckBox
              isChecked={ticked.includes(product)}
              disabled={!product.isAvailable}
              accessibilityLabel={product.itemName}
              onPress={() => toggle(product)}
              testID={tID('qelreorder/food-item-checkbox')}
            />
            <View style={styles.cardTexts}>
              <QELProductsList product={product} />
            </View>
          </View>
        ))}
        <QELButton
          title={t('menuCategories.addtocart')}
          disabled={ticked.length === 0}
          busy={isAdding}
          onPress={() => void show(true)}
          testID={tID('qelreorder/add-to-cart-button')}
        />
        <PhoneEdge />
      </ScrollView>
      <QELModal
        {...modal}
        Content={
          <ConfirmorderModal
            onConfirmPress={() => run(add)}
            onChangePress={() => void close().then(() => setup.current?.change())}
            onCloseModal={() => void close()}
          />
        }
      />
      <QELToastMessage ref={toasts} />
    </View>
  );
};
