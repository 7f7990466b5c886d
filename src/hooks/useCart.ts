import * as group from '@/store/cart/groupOperations';
import * as cart from '@/store/cart/operations';
import { useBindOperation } from './useBindOperation';

/** The cart's operations for screens. Each returns an `Outcome`. */
export const useCart = () => {
  const bind = useBindOperation();
  return {
    getCartData: bind(cart.getCartListWithoutCartId),
    refreshCartQuietly: bind(cart.refreshCartQuietly),
    addProduct: bind(cart.addDuplicateProductToCartThunk),
    quickAdd: bind(cart.quickAdd),
    changeQuantity: bind(cart.changeQuantity),
    deleteProduct: bind(cart.deleteProductFromCartThunk),
    addTip: bind(cart.addTip),

    onHandoffUpdate: bind(cart.onHandoffUpdate),

    createGroupOrder: bind(group.createGroupOrderCartThunk),
    updateGroupOrder: bind(group.updateGroupOrderCartThunk),
    joinGroupOrder: bind(group.joinGroupOrderThunk),
    getGroupOrder: bind(group.getGroupOrderById),
    confirmMember: bind(group.confirmMemberGroupOrderThunk),
    leaveGroupOrder: bind(group.leaveGroupOrderThunk),
    endGroupOrder: bind(group.endGroupOrder),
    deleteGroupOrder: bind(group.deleteGroupOrderById),
  };
};
