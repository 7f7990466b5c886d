import { initAvailableBillingSchemeThunk } from '@/store/cart/billingSchemes';
import { sendChosenExtras } from '@/store/cart/freeExtras';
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
  changeQuantity,
  deleteProductFromCartThunk,
  getCartData,
  onHandoffUpdate,
  quickAdd,
  refreshCartQuietly,
  selectVehicle,
} from '@/store/cart/operations';
import { resetPastTime } from '@/store/cart/setUpOrder';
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
    changeQuantity,
    deleteProductFromCartThunk,
    addTip,
    sendChosenExtras,
    initAvailableBillingSchemeThunk,

    onHandoffUpdate,
    selectVehicle,
    resetPastTime,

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
