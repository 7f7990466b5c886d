import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Cart } from '@/types/cart';
import type { CurrentUser } from '@/types/session';
import { createFieldSetters } from '../createFieldSetters';
import { isGroupOrderBeingSetUp } from './groupCart';
import { setReceivedCart } from './setReceivedCart';
import { type CartState, cartFieldsResetAfterOrder, initialCartState } from './state';

const { set } = createFieldSetters<CartState>();

/** Copies these fields from a cart that the service sent. */
const updateCart =
  <Field extends keyof Cart>(...fields: Field[]) =>
  (state: CartState, { payload }: PayloadAction<Pick<Cart, Field>>) => {
    const cart: Cart = state.Cart;
    for (const field of fields) cart[field] = payload[field];
  };

const dropOrder = (state: CartState) => {
  Object.assign(state, cartFieldsResetAfterOrder);
};

const cart = createSlice({
  name: 'cart',
  initialState: initialCartState,
  reducers: {
    onUpdateCarts: setReceivedCart,
    setCartMoving: set('isCartMoving'),
    setCartStale: set('isCartStale'),
    onUpdateCartTips: updateCart('tip', 'total', 'taxesAndFees'),
    resetCartData: dropOrder,
    setIsLoading: (state, { payload }: PayloadAction<boolean>) => {
      state.isLoading = payload;
      state.isTotalDue &&= payload;
    },

    /** Use `selection.ts` instead. */
    onStoreChange: set('store'),
    forgetUnsentSetup: (state) => {
      state.unsentSetup = null;
    },
    setIsSelectionForNextCart: set('isSelectionForNextCart'),

    onLogin: (state, { payload }: PayloadAction<CurrentUser>) => {
      state.user = payload;
      state.isLoggedIn = payload.isLoggedIn ?? false;
    },
    /** Renewed tokens replace those of the current member. A sign-in sets its own through `onLogin`. */
    onLoginSessionUpdate: (
      { user },
      { payload: { accessToken, refreshToken } }: PayloadAction<{ accessToken: string; refreshToken: string }>,
    ) => {
      if (user.isLoggedIn) Object.assign(user, { token: accessToken, refresh_token: refreshToken });
    },
    onUpdateUserDetails: set('user'),

    resetGroupOrderData: (state) => {
      // the host's own cart was used to ask for the delivery of the group order
      state.isSelectionForNextCart ||= isGroupOrderBeingSetUp(state) || state.groupOrder.isHost === true;
      state.groupOrder = {};
      state.beforeGroup = {};
    },
    /** The host starts to set up a group order. Until it exists, their own cart and selection wait. */
    storeGroupSetupStart: (state) => {
      state.beforeGroup = state.store;
    },
    storeGroupOrderAttempt: set('groupOrderAttempt'),
    setGroupOrderStatus: set('groupOrderStatus'),
    setReloadHomePage: set('reloadHomePage'),

    ontipAdd: set('tipAmountReducer'),
    updateGuestContact: set('guestContact'),
    setIncludeBags: set('isIncludeBags'),
    setIncludeStraws: set('isIncludeStraws'),
    setIncludeUtensils: set('isIncludeUtensils'),
    totalStraws: set('strawsCount'),
    setIsSmoothie: ({ isSmoothie }, { payload }: PayloadAction<CartState['isSmoothie'][number]>) => {
      isSmoothie.push(payload);
    },
    removeSmoothie: ({ isSmoothie }, { payload }: PayloadAction<{ productId: string }>) => {
      const index = isSmoothie.findIndex(({ productId }) => productId === payload.productId);
      if (index >= 0) isSmoothie.splice(index, 1);
    },
    applyAllergens: set('allergens'),

    onStartOrder: set('isStartOrder'),
    onProductClickFetchCategoryName: set('productClickFetchCategoryName'),
  },
});

export const {
  onUpdateCarts,
  setCartMoving,
  setCartStale,
  onUpdateCartTips,
  resetCartData,
  setIsLoading,
  onStoreChange,
  forgetUnsentSetup,
  setIsSelectionForNextCart,
  onLogin,
  onLoginSessionUpdate,
  onUpdateUserDetails,
  resetGroupOrderData,
  storeGroupSetupStart,
  storeGroupOrderAttempt,
  setGroupOrderStatus,
  setReloadHomePage,
  ontipAdd,
  updateGuestContact,
  setIncludeBags,
  setIncludeStraws,
  setIncludeUtensils,
  totalStraws,
  setIsSmoothie,
  removeSmoothie,
  applyAllergens,
  onStartOrder,
  onProductClickFetchCategoryName,
} = cart.actions;
export const cartReducer = cart.reducer;
