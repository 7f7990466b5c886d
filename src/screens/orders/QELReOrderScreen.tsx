/*
 * Lets the member pick dishes from a past order and puts the selected ones into the cart. The
 * outer component gathers the dishes from the route's order; the inner one keeps the selection and
 * asks for confirmation of the restaurant in a sheet. Confirming closes the sheet, sends the
 * reorder and then leads to the cart or the order history. A member who has left the screen by
 * then gets a message instead of being moved.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { BottomInset } from '@/components/BottomInset';
import { QELProductsList } from '@/components/order/QELProductsList';
import { removedItemsMessage } from '@/components/order/removedItemsMessage';
import { QELLastPickup } from '@/components/orderSetup/QELLastPickup';
import type { OrderSetupHandle } from '@/components/orderSetup/QELOverlayTab';
import { QELButton } from '@/components/QELButton';
import { QELCheckBox } from '@/components/QELCheckBox';
import { QELModal } from '@/components/QELModal';
import {
  QELToastMessage,
  showToastInArea,
  showToastOnCurrentScreen,
  type ToastHandle,
} from '@/components/QELToastMessage';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { ConfirmorderModal } from '@/components/stores/ConfirmorderModal';
import { navigate } from '@/hooks/rootNavigation';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useCart } from '@/hooks/useCart';
import { useMenuUtensils } from '@/hooks/useMenuUtensils';
import { useNavigations } from '@/hooks/useNavigations';
import { useSheet } from '@/hooks/useSheet';
import { useTranslation } from '@/i18n/translate';
import { qelorderdetailsstyle } from '@/styles/history';
import { useTheme } from '@/theme/ThemeProvider';
import type { OrderProduct } from '@/types/order';
import type { RouteParams } from '@/types/routes';
import { dishesOf } from '@/utils/cartContents';
import { selectCheckbox } from '@/utils/lists';
import { tID } from '@/utils/testId';

/** The dishes of a past order. The selected ones are added to the cart again. */
export const QELReOrderScreen = () => {
  // Params, order, products and participants may each be missing, and the result is then an empty
  // list rather than an error.
  const { products = [], participants = [] } =
    useRoute<RouteProp<RouteParams, 'QELReOrderScreen'>>().params?.itemProduct ?? {};
  // In a group order the dishes sit with the participants, so their cart items are appended to the
  // order's own products in one flat list.
  const lines = [...products, ...participants.flatMap(({ cartItems }) => cartItems)];
  return <DishSelection products={dishesOf(lines, useMenuUtensils())} />;
};

/**
 * Works from a plain list of dishes and does not read the route's order, so it can be used
 * wherever such a list is at hand.
 */
export const DishSelection = ({ products }: { products: readonly OrderProduct[] }) => {
  const { theme } = useTheme();
  const styles = qelorderdetailsstyle(theme);
  const { t } = useTranslation();
  const { reorder } = useCart();
  const { backHandler, navigation } = useNavigations();
  // Starts with the available dishes; the others have a disabled checkbox and so cannot be added
  // by a press. The initializer runs once, so a later change of products does not reset the
  // choice. The checkboxes look dishes up with includes, which compares objects by identity: the
  // selection must hold the very objects from products, not copies.
  const [selected, setSelected] = useState(() => products.filter(({ isAvailable }) => isAvailable));
  // The flag covers the whole of add, from closing the sheet to the final message, and shows on
  // the button below the list.
  const [isAdding, run] = useBusyButton();
  // The sheet carries no data, just the fact of being open, so true is the one value it is shown
  // with.
  const { show, close, modal } = useSheet<true>();
  const toasts = useRef<ToastHandle>(null);
  // Gives access to the sheet for changing the order setup. The change button closes the question
  // first and calls openSheet after that has finished, so the two sheets do not overlap.
  const setup = useRef<OrderSetupHandle>(null);

  const toggle = (product: OrderProduct) => setSelected(selectCheckbox(product, selected));
  /** Adds one of each, at the restaurant named in the question. */
  const add = async () => {
    // The sheet is closed before the request starts, so the busy button and any error toast are
    // not hidden behind it.
    await close();
    // Copies each dish with a quantity of 1 whatever the past order had: a dish bought three times
    // goes in once. The copies leave the objects in the selection unchanged.
    const outcome = await reorder({ products: selected.map((product) => ({ ...product, itemQuantity: 1 })) });
    const showError = (message: string) => showToastInArea(toasts, { type: 'error', message, timeout: 6000 });
    // A refused reorder ends here with its message. The member stays on the screen with the
    // selection intact and can try again.
    if (!outcome.ok) return showError(outcome.message);
    // A successful outcome can still be partial: missing lists what could not be added, and why
    // goes into the message about it.
    const { missing, why } = outcome.value;
    // Focus is read after the request, not before, to catch a member who left while it ran. If
    // dishes are missing, the cart opens with the outcome as its params. Otherwise the history
    // opens with the count: two selected dishes give added: 2, which that screen turns into its
    // toast.
    if (navigation.isFocused())
      return missing.length > 0
        ? navigate('QELCart', outcome.value)
        : navigate('QELOrderHistory', { added: selected.length });
    // the user has gone on meanwhile and stays there
    if (missing.length > 0) showError(removedItemsMessage(missing, why));
    else showToastOnCurrentScreen({ message: t('reorderToast.success') });
  };
  return (
    <View style={styles.page} testID="qelreorder/Confirmordertype">
      <QELTopNavigation
        title={t('cart.reoder')}
        leftIcon="arrow-left"
        testIDs={{ back: tID('qelreorder/reorderbackbutton'), title: tID('qelreorder/reorderText') }}
        onIconClick={backHandler}
      />
      <QELLastPickup ref={setup} />
      <ScrollView contentContainerStyle={styles.parts} testID={tID('tIdAccessiblityLabel/reorderList')}>
        {products.map((product) => (
          <View key={product.id} style={styles.card}>
            <QELCheckBox
              isChecked={selected.includes(product)}
              disabled={!product.isAvailable}
              accessibilityLabel={product.itemName}
              onPress={() => toggle(product)}
              testID={tID('qelreorder/food-item-checkbox')}
              testIDs={{
                mark: tID(
                  selected.includes(product) ? 'qelreorder/food-item-checked' : 'qelreorder/food-item-unchecked',
                ),
              }}
            />
            <View style={styles.cardTexts}>
              <QELProductsList product={product} />
            </View>
          </View>
        ))}
        <QELButton
          title={t('menuCategories.addtocart')}
          disabled={selected.length === 0}
          busy={isAdding}
          onPress={() => void show(true)}
          testID={tID('qelreorder/add-to-cart-button')}
        />
        <BottomInset />
      </ScrollView>
      <QELModal
        {...modal}
        Content={
          <ConfirmorderModal
            onConfirmPress={() => run(add)}
            onChangePress={() => void close().then(() => setup.current?.openSheet())}
            onCloseModal={() => void close()}
          />
        }
      />
      <QELToastMessage ref={toasts} />
    </View>
  );
};
