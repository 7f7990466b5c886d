import { initAvailableBillingSchemeThunk } from '@/store/cart/billingSchemes';
import {
  beginGroupSetup,
  cancelGroupSetup,
  confirmMemberGroupOrderThunk,
  createGroupOrderCartThunk,
  deleteGroupOrderById,
  getGroupOrderById,
  joinGroupOrderThunk,
  leaveGroupIfMemberFinished,
  leaveGroupOrder,
  switchToOwnCart,
  updateGroupOrderCartThunk,
} from '@/store/cart/groupOperations';
import {
  addDishToCart,
  addDuplicateProductToCartThunk,
  addTip,
  changeQuantityBy,
  deleteProductFromCartThunk,
  getCartData,
  onHandoffUpdate,
  refreshCartQuietly,
  selectVehicle,
} from '@/store/cart/operations';
import { resetTimeIfPast } from '@/store/cart/setUpOrder';
import { sendChosenUtensils } from '@/store/cart/utensils';
import { addPastOrFavouriteDish } from '@/store/order/addPastOrFavouriteDish';
import { reorder } from '@/store/order/reorder';
import { useOperations } from './useOperations';

/** The cart's operations for screens. */
export const useCart = () =>
  useOperations({
    getCartData,
    refreshCartQuietly,
    addDuplicateProductToCartThunk,
    addDishToCart,
    addPastOrFavouriteDish,
    reorder,
    changeQuantityBy,
    deleteProductFromCartThunk,
    addTip,
    sendChosenUtensils,
    initAvailableBillingSchemeThunk,

    onHandoffUpdate,
    selectVehicle,
    resetTimeIfPast,

    beginGroupSetup,
    cancelGroupSetup,
    createGroupOrderCartThunk,
    updateGroupOrderCartThunk,
    joinGroupOrderThunk,
    getGroupOrderById,
    confirmMemberGroupOrderThunk,
    leaveGroupOrder,
    switchToOwnCart,
    leaveGroupIfMemberFinished,
    deleteGroupOrderById,
  });
