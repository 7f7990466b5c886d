import { Footer } from '@/components/Footer';
import { QELButton } from '@/components/QELButton';
import { useAppDispatch } from '@/hooks/store';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useCart } from '@/hooks/useCart';
import { useCartContents } from '@/hooks/useCartContents';
import { useNavigations } from '@/hooks/useNavigations';
import { useTranslation } from '@/i18n/translate';
import { cartChangedRefusal } from '@/store/cart/cartRefusals';
import type { AppDispatch, RootState } from '@/store/state';
import { cartContents } from '@/utils/cartContents';
import type { CartMessages } from '../useCartMessages';

/** The button with which a member finishes choosing. Only the host goes on to the checkout. */
export const DoneAddingButton = ({ messages }: { messages: CartMessages }) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { replaceTo, navigateTo, navigation } = useNavigations();
  const { sendChosenUtensils, getCartData: reloadCart, confirmMemberGroupOrderThunk: confirmMember } = useCart();
  const { dishes } = useCartContents();
  const [isSending, run] = useBusyButton();
  const send = async () => {
    // first: the host may have removed the last dish, or one may have come late, and sending utensils tells neither
    const refreshed = await reloadCart();
    if (refreshed.ok && !dispatch(hasGroupDishes)) return messages.showRefusal(cartChangedRefusal());
    // utensils belong to one's own dishes
    const refusal = await sendChosenUtensils();
    if (refusal) return messages.showRefusal(refusal);
    const confirmation = await confirmMember('COMPLETED');
    if (!confirmation.ok) return messages.showRefusal(confirmation);
    // if the member has opened another screen meanwhile, stay there
    if (navigation.isFocused()) replaceTo('QELGroupOrderConfirmation');
    else navigateTo('QELGroupOrderConfirmation');
  };
  return (
    <Footer>
      <QELButton
        title={t('cart.doneAddingItem')}
        onPress={() => run(send)}
        busy={isSending}
        disabled={dishes.length === 0}
        testID="qelwelcome/signin"
      />
    </Footer>
  );
};

/** Whether the member still takes part, and has dishes. */
const hasGroupDishes = (_: AppDispatch, getState: () => RootState) => {
  const { cartReducer, menuReducer } = getState();
  const { dishes } = cartContents(cartReducer, menuReducer.categories.utensils);
  return cartReducer.groupOrder.isGOMember && dishes.length > 0;
};
