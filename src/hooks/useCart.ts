import { getBillingSchemes } from '@/store/cart/billingSchemes';
import { sendFreeItems } from '@/store/cart/freeItems';
import {
  confirmMember,
  createGroupOrder,
  deleteGroupOrder,
  endGroupOrder,
  endGroupOrderIfFinished,
  getGroupOrder,
  joinGroupOrder,
  leaveGroupOrder,
  updateGroupOrder,
} from '@/store/cart/groupOperations';
import {
  addProduct,
  addTip,
  changeQuantity,
  deleteProduct,
  onHandoffUpdate,
  quickAdd,
  refreshCartQuietly,
  reloadCart,
  selectVehicle,
} from '@/store/cart/operations';
import { resetPastTime } from '@/store/cart/setUpOrder';
import { orderAgain } from '@/store/order/orderAgain';
import { reorder } from '@/store/order/reorder';
import { useOperations } from './useOperations';

/** The cart's operations for screens. */
export const useCart = () =>
  useOperations({
    reloadCart,
    refreshCartQuietly,
    addProduct,
    quickAdd,
    orderAgain,
    reorder,
    changeQuantity,
    deleteProduct,
    addTip,
    sendFreeItems,
    getBillingSchemes,

    onHandoffUpdate,
    selectVehicle,
    resetPastTime,

    createGroupOrder,
    updateGroupOrder,
    joinGroupOrder,
    getGroupOrder,
    confirmMember,
    leaveGroupOrder,
    endGroupOrder,
    endGroupOrderIfFinished,
    deleteGroupOrder,
  });
