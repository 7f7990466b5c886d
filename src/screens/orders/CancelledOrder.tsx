/*
 * Shows that an order was cancelled and opens a sheet over the page, from which the guest can
 * order the same products again or go home. A successful reorder closes the sheet and opens the
 * cart; a refusal is kept in state and shown in the sheet. If the guest has left the page before
 * the answer comes, a toast on the current screen tells the result instead.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Icon } from '@/components/Icon';
import { QELModal } from '@/components/QELModal';
import { QELText } from '@/components/QELText';
import { showToastOnCurrentScreen } from '@/components/QELToastMessage';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useCart } from '@/hooks/useCart';
import { useNavigations } from '@/hooks/useNavigations';
import { useTranslation } from '@/i18n/translate';
import { confirmationPageStyles } from '@/styles/confirmation';
import { look } from '@/styles/look';
import { stateStyles } from '@/styles/states';
import { useTheme } from '@/theme/ThemeProvider';
import type { OrderDetail } from '@/types/order';
import { QELOrderCancelModal } from './QELOrderCancelModal';

/** Says that an order was cancelled, and offers to order again. */
export const CancelledOrder = ({ order }: { order: OrderDetail }) => {
  const { theme } = useTheme();
  const styles = confirmationPageStyles(theme);
  const { texts, title, message } = stateStyles(theme);
  const { t } = useTranslation();
  const { reorder } = useCart();
  const { navigateTo, popTo, navigation } = useNavigations();
  const [isBusy, run] = useBusyButton();

  // an update of the order opens the sheet again
  const [closedOrder, setClosedOrder] = useState<OrderDetail>();
  // Stores the order object itself, and the sheet is visible while that differs from the current
  // one. It starts undefined, so the sheet is open at first.
  const close = () => setClosedOrder(order);
  const [refusal, setRefusal] = useState('');

  const orderAgain = async () => {
    // Joins the order's own products with those of each participant: 2 products and participants
    // with 1 and 3 items make 6.
    const products = [...order.products, ...order.participants.flatMap(({ cartItems }) => cartItems)];
    // Clears the reason of an earlier attempt, so that it doesn't stay on the sheet during the new
    // one.
    setRefusal('');
    const outcome = await reorder({ locationId: order.locationId, products });
    // if the user has left meanwhile, stay there
    if (!navigation.isFocused())
      return showToastOnCurrentScreen(
        outcome.ok
          ? { message: t('reorderToast.success') }
          : { type: 'error', message: outcome.message, timeout: 6000 },
      );
    if (outcome.ok) {
      close();
      return navigateTo('QELCart', outcome.value);
    }
    // the sheet offers to try again, also if it was closed before the answer came
    setRefusal(outcome.message);
    // Undefined never equals the order, so this opens the sheet.
    setClosedOrder(undefined);
  };
  return (
    <>
      <View style={styles.cancelled}>
        <View style={styles.cancelledMark}>
          <Icon name="cross-color" width={44} height={44} fill={look(theme).sign} />
        </View>
        <View style={texts}>
          <QELText accessibilityRole="header" style={title}>
            {t('confirmation.sorryYourOrderCancel')}
          </QELText>
          <QELText style={message}>{t('confirmation.weAplogize')}</QELText>
        </View>
      </View>
      <QELModal
        isVisible={closedOrder !== order}
        onClose={close}
        Content={
          <QELOrderCancelModal
            onCloseModal={close}
            onReorderPress={() => run(orderAgain)}
            onReturnToHome={() => {
              // Closed before leaving, so that the sheet doesn't stay open over the home tab.
              close();
              popTo('QELMenu', { screen: 'home' });
            }}
            isBusy={isBusy}
            refusal={refusal}
          />
        }
      />
    </>
  );
};
