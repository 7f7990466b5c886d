import { Footer } from '@/components/Footer';
import { QELButton } from '@/components/QELButton';
import { useAppDispatch } from '@/hooks/store';
import { useBusy } from '@/hooks/useBusy';
import { useCart } from '@/hooks/useCart';
import { useCartContents } from '@/hooks/useCartContents';
import { useNavigations } from '@/hooks/useNavigations';
import { useTranslation } from '@/i18n/translate';
import { bringFreeItems } from '@/store/cart/freeItems';
import { overtaken } from '@/store/cart/openCart';
import type { AppDispatch, RootState } from '@/store/state';
import { cartContents } from '@/utils/cartCount';
import type { Teller } from '../useTeller';

/** The button with which a member finishes choosing. Only the host goes on to the checkout. */
export const DoneAdding = ({ teller }: { teller: Teller }) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { replaceTo, navigateTo, navigation } = useNavigations();
  const { getCartData, confirmMember } = useCart();
  const { dishes } = useCartContents();
  const [isSending, run] = useBusy();
  const send = async () => {
    // free extras belong to one's own dishes
    const gone = await dispatch(bringFreeItems());
    if (gone) return teller.refuse(gone);
    // the host may have removed the last dish
    const read = await getCartData();
    if (read.ok && !dispatch(hasDishes)) return teller.refuse(overtaken());
    const sent = await confirmMember('COMPLETED');
    if (!sent.ok) return teller.refuse(sent);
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
      />
    </Footer>
  );
};

const hasDishes = (_: AppDispatch, getState: () => RootState) => {
  const { cartReducer, menuReducer } = getState();
  return cartContents(cartReducer, menuReducer.categories.utensils).dishes.length > 0;
};
