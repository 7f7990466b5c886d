import { initAvailableBillingSchemeThunk } from '@/store/cart/billingSchemes';
import { sendFreeExtras } from '@/store/cart/freeExtras';
import {
  confirmMemberGroupOrderThunk,
  createGroupOrderCartThunk,
  deleteGroupOrderById,
  getGroupOrderById,
  joinGroupOrderThunk,
  leaveGroupOrder,
  returnFromGroupOrder,
  returnFromGroupOrderIfDone,
  updateGroupOrderCartThunk,
} from '@/store/cart/groupOperations';
import {
  addDuplicateProductToCartThunk,
  addTip,
  changeQuantityBy,
  deleteProductFromCartThunk,
  getCartData,
  onHandoffUpdate,
  quickAdd,
  refreshCartQuietly,
  selectVehicle,
} from '@/store/cart/operations';
import { resetPastOrderTime } from '@/store/cart/setUpOrder';
import { addPastDish } from '@/store/order/addPastDish';
import { reorder } from '@/store/order/reorder';
import { useOperations } from './useOperations';

/** The cart's operations for screens. */
export const useCart = () =>
  useOperations({
    getCartData,
    refreshCartQuietly,
    addDuplicateProductToCartThunk,
    quickAdd,
    addPastDish,
    reorder,
    changeQuantityBy,
    deleteProductFromCartThunk,
    addTip,
    sendFreeExtras,
    initAvailableBillingSchemeThunk,

    onHandoffUpdate,
    selectVehicle,
    resetPastOrderTime,

    createGroupOrderCartThunk,
    updateGroupOrderCartThunk,
    joinGroupOrderThunk,
    getGroupOrderById,
    confirmMemberGroupOrderThunk,
    leaveGroupOrder,
    returnFromGroupOrder,
    returnFromGroupOrderIfDone,
    deleteGroupOrderById,
  });
