import * as group from '@/store/cart/groupOperations';
import * as cart from '@/store/cart/operations';
import { useOutcomes } from './useOutcomes';

/** The cart's operations for screens. Each returns an `Outcome`. */
export const useCart = () => {
  const outcome = useOutcomes();
  return {
    getCartData: outcome(cart.getCartListWithoutCartId),
    followCart: outcome(cart.followCart),
    addProduct: outcome(cart.addDuplicateProductToCartThunk),
    quickAdd: outcome(cart.quickAdd),
    changeQuantity: outcome(cart.changeQuantity),
    deleteProduct: outcome(cart.deleteProductFromCartThunk),
    addTip: outcome(cart.addTip),

    onHandoffUpdate: outcome(cart.onHandoffUpdate),

    createGroupOrder: outcome(group.createGroupOrderCartThunk),
    updateGroupOrder: outcome(group.updateGroupOrderCartThunk),
    joinGroupOrder: outcome(group.joinGroupOrderThunk),
    getGroupOrder: outcome(group.getGroupOrderById),
    confirmMember: outcome(group.confirmMemberGroupOrderThunk),
    leaveGroupOrder: outcome(group.leaveGroupOrderThunk),
    endGroupOrder: outcome(group.endGroupOrder),
    deleteGroupOrder: outcome(group.deleteGroupOrderById),
  };
};
