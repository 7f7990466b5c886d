import * as group from '@/store/cart/groupOperations';
import * as cart from '@/store/cart/operations';
import { useBindOperation } from './useBindOperation';

/** The cart's operations for screens. Each returns an `Outcome`. */
export const useCart = () => {
  const bind = useBindOperation();
  return {
    reloadCart: bind(cart.reloadCart),
    refreshCartQuietly: bind(cart.refreshCartQuietly),
    addProduct: bind(cart.addProduct),
    quickAdd: bind(cart.quickAdd),
    changeQuantity: bind(cart.changeQuantity),
    deleteProduct: bind(cart.deleteProduct),
    addTip: bind(cart.addTip),

    onHandoffUpdate: bind(cart.onHandoffUpdate),

    createGroupOrder: bind(group.createGroupOrder),
    updateGroupOrder: bind(group.updateGroupOrder),
    joinGroupOrder: bind(group.joinGroupOrder),
    getGroupOrder: bind(group.getGroupOrder),
    confirmMember: bind(group.confirmMember),
    leaveGroupOrder: bind(group.leaveGroupOrder),
    endGroupOrder: bind(group.endGroupOrder),
    deleteGroupOrder: bind(group.deleteGroupOrder),
  };
};
