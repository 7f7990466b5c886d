import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Cart } from '@/types/cart';
import type { CurrentUser } from '@/types/session';
import type { StoreSelection } from '@/utils/storeSelection';
import { createFieldSetters } from '../createFieldSetters';
import { putOwnOrderAside, takeOwnOrderBack } from './groupCart';
import { setReceivedCart } from './setReceivedCart';
import { type CartState, type ChosenUtensils, cartFieldsResetAfterOrder, initialCartState } from './state';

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
    /** Use `storeCart` for a cart that the service sent. An empty list removes the cart. */
    onUpdateCarts: setReceivedCart,
    /** The cart may differ from `Cart`. */
    setUnsettled: (state) => {
      state.unsettled = true;
    },
    setLostChangeAt: set('lostChangeAt'),
    /** The cart may change before this phone has an answer: presses then read it first. */
    expectUnseenChange: (state) => {
      state.lostChangeAt ??= 0;
    },
    setLostPress: set('lostPress'),
    setLostTip: set('lostTip'),
    setCartLoss: set('cartLoss'),
    /** The order is not what this phone showed. `unread`: the names of lost dishes, if the person does not know it. */
    noteFoundChange: (state, { payload: unread }: PayloadAction<string[] | undefined>) => {
      state.foundChanges += 1;
      if (unread) state.unreadChange = [...(state.unreadChange ?? []), ...unread];
    },
    /** The person has read that the order has changed. */
    markChangeRead: (state) => {
      state.unreadChange = null;
    },
    /** Stores the tip from the service's answer. */
    onUpdateCartTips: updateCart('tip', 'total', 'taxesAndFees'),
    resetCartData: dropOrder,
    setIsLoading: (state, { payload }: PayloadAction<boolean>) => {
      state.isLoading = payload;
      state.isTotalDue &&= payload;
    },

    /** Use `selection.ts` instead. */
    onStoreChange: set('store'),

    /** Stores the signed-in user. The ways to sign in are in `store/user/signIn.ts`. */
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
    /** Stores the user with a changed profile. */
    onUpdateUserDetails: set('user'),

    /** One's own order was placed while it waited. The next one starts with this selection. */
    emptyOwnOrder: ({ ownOrder }, { payload: store }: PayloadAction<StoreSelection>) => {
      if (ownOrder) Object.assign(ownOrder, cartFieldsResetAfterOrder, { store });
    },
    /** Use `beginGroupSetup`. */
    storeGroupSetupStart: putOwnOrderAside,
    /** Use `resetGroupOrder`. */
    restoreOwnOrder: takeOwnOrderBack,
    storeGroupOrderAttempt: set('groupOrderAttempt'),
    setGroupOrderStatus: set('groupOrderStatus'),
    setReloadHomePage: set('reloadHomePage'),

    /** Stores the chosen tip. `addTip` sends it. */
    ontipAdd: set('tipAmountReducer'),
    /** Stores the checkout's contact details, also a member's. */
    updateGuestContact: set('guestContact'),
    /** Another person uses the phone: forgets the contact details, also those of an order that waits. */
    forgetGuestContact: (state) => {
      state.guestContact = {};
      if (state.ownOrder) state.ownOrder.guestContact = {};
    },
    /** Stores what the guest changes in the instructions for the driver to this address. */
    setDriverNote: (state, { payload }: PayloadAction<NonNullable<CartState['driverNote']>>) => {
      const isSameAddress = state.driverNote?.address === payload.address;
      state.driverNote = { ...(isSameAddress && state.driverNote), ...payload };
    },
    setIncludeBags: set('isIncludeBags'),
    setIncludeStraws: set('isIncludeStraws'),
    setIncludeUtensils: set('isIncludeUtensils'),
    /** Sets how many straws are wanted. */
    totalStraws: set('strawsCount'),
    /** More dishes come into the cart, with these utensils. */
    includeMoreUtensils: (state, { payload: more }: PayloadAction<ChosenUtensils>) => {
      if (more.isIncludeStraws) state.strawsCount = more.strawsCount + (state.isIncludeStraws ? state.strawsCount : 0);
      state.isIncludeStraws ||= more.isIncludeStraws;
      state.isIncludeBags ||= more.isIncludeBags;
      state.isIncludeUtensils ||= more.isIncludeUtensils;
    },
    /** Notes that one more line comes with a straw. */
    setIsSmoothie: ({ isSmoothie }, { payload }: PayloadAction<CartState['isSmoothie'][number]>) => {
      isSmoothie.push(payload);
    },
    /** Without a smoothie, no straws are wanted. */
    removeSmoothie: (state, { payload }: PayloadAction<{ productId: string }>) => {
      const isRemoved = ({ productId }: { productId: string }) => productId === payload.productId;
      // a line that came from another phone may have no entry
      if (state.isSmoothie.filter(isRemoved).length <= state.products.filter(isRemoved).length) return;
      state.isSmoothie.splice(state.isSmoothie.findIndex(isRemoved), 1);
      if (state.isSmoothie.length === 0) state.isIncludeStraws = false;
    },
    /** Stores the allergens by which the menu is filtered. */
    applyAllergens: set('allergens'),

    /** Sets whether the handoff must be confirmed before anything is added. */
    onStartOrder: set('isStartOrder'),
    /** Stores from which category each product was opened, for analytics. */
    onProductClickFetchCategoryName: set('productClickFetchCategoryName'),
  },
});

export const {
  onUpdateCarts,
  setUnsettled,
  setLostChangeAt,
  expectUnseenChange,
  setLostPress,
  setLostTip,
  setCartLoss,
  noteFoundChange,
  markChangeRead,
  onUpdateCartTips,
  resetCartData,
  setIsLoading,
  onStoreChange,
  onLogin,
  onLoginSessionUpdate,
  onUpdateUserDetails,
  emptyOwnOrder,
  restoreOwnOrder,
  storeGroupSetupStart,
  storeGroupOrderAttempt,
  setGroupOrderStatus,
  setReloadHomePage,
  ontipAdd,
  updateGuestContact,
  forgetGuestContact,
  setDriverNote,
  setIncludeBags,
  setIncludeStraws,
  setIncludeUtensils,
  totalStraws,
  includeMoreUtensils,
  setIsSmoothie,
  removeSmoothie,
  applyAllergens,
  onStartOrder,
  onProductClickFetchCategoryName,
} = cart.actions;
export const cartReducer = cart.reducer;
