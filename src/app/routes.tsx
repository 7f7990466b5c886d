/*
 * Holds the tables that describe the root routes: which component each one shows, how it is
 * presented and how several pages of one route are told apart. The component table must be
 * complete, so a new route name without a component does not compile. The other two are partial,
 * and a route that is missing there keeps the defaults. Screens imported at the top are available
 * at once, while the others go through lazyScreen and a dynamic import of their feature's module.
 * Several names may share one component and still be separate routes with their own options.
 */
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { QELWelcome } from '@/screens/welcome/QELWelcome';
import type { RouteName, RouteParams } from '@/types/routes';
import { lazyScreen } from './lazyScreen';
import { QELMaintenance } from './QELMaintenance';
import { QELNetworkOffline } from './QELNetworkOffline';
import { QELSplash } from './QELSplash';
import { QELUpdateApp } from './QELUpdateApp';

/**
 * Shared by QELMenu, Menu, Home and QELRewards, so these four names lead to the same component.
 * Like the other lazy screens it is created once, when the module loads. Creating it during a
 * render would give React a new component type each time, and the page would be mounted again and
 * lose its state. The callback picks one named export from the module. Screens that import the
 * same feature share its module, which is evaluated only once.
 */
const BottomNavigationRoute = lazyScreen(() => import('./BottomNavigationRoute').then((m) => m.BottomNavigationRoute));

/**
 * A constant of its own because both InitialScreen and QELSignIn use it. They show the same
 * component but remain different routes, so an entry in the presentations or page ids for one of
 * them would not apply to the other.
 */
const QELSignIn = lazyScreen(() => import('./features/signIn').then((m) => m.QELSignIn));

/** All products use the same screen, because a link contains only the product's id. */
const QELProductDetails = lazyScreen(() => import('./features/menu').then((m) => m.QELProductDetails));

/** The component of each root route. */
export const screens: Record<RouteName, ComponentType> = {
  QELSplash,
  // most new users see this screen first
  QELWelcome,
  InitialScreen: QELSignIn,
  QELSignIn,
  QELResetPassword: lazyScreen(() => import('./features/signIn').then((m) => m.QELResetPassword)),
  QELStoreSearch: lazyScreen(() => import('./features/stores').then((m) => m.QELStoreSearch)),
  QELOutOfRangeStoreClosedModal: lazyScreen(() =>
    import('./features/stores').then((m) => m.QELOutOfRangeStoreClosedModal),
  ),
  QELOutOfRangeStoreClosedForPickupModal: lazyScreen(() =>
    import('./features/stores').then((m) => m.QELOutOfRangeStoreClosedForPickupModal),
  ),
  QELMenu: BottomNavigationRoute,
  Menu: BottomNavigationRoute,
  Home: BottomNavigationRoute,
  QELRewards: BottomNavigationRoute,
  QELMenuCategory: lazyScreen(() => import('./features/menu').then((m) => m.QELMenuCategory)),
  QELCart: lazyScreen(() => import('./features/order').then((m) => m.QELCart)),
  EditCartItem: lazyScreen(() => import('./features/order').then((m) => m.EditCartItem)),
  QELCheckout: lazyScreen(() => import('./features/order').then((m) => m.QELCheckout)),
  QELProductDetails,
  QELMenuDetails: QELProductDetails,
  QELTacoReview: lazyScreen(() => import('./features/menu').then((m) => m.QELTacoReview)),
  QELSubIngredientView: lazyScreen(() => import('./features/menu').then((m) => m.QELSubIngredientView)),
  QELUpdateIngredientView: lazyScreen(() => import('./features/menu').then((m) => m.QELUpdateIngredientView)),
  QELAddOnProductModal: lazyScreen(() => import('./features/menu').then((m) => m.QELAddOnProductModal)),
  QELPaymentInfo: lazyScreen(() => import('./features/order').then((m) => m.QELPaymentInfo)),
  QELAddGiftCard: lazyScreen(() => import('./features/order').then((m) => m.QELAddGiftCard)),
  QELAddCardModal: lazyScreen(() => import('./features/order').then((m) => m.QELAddCardModal)),
  QELConfirmation: lazyScreen(() => import('./features/order').then((m) => m.QELConfirmation)),
  QELOrderHistory: lazyScreen(() => import('./features/order').then((m) => m.QELOrderHistory)),
  QELOrderInfo: lazyScreen(() => import('./features/order').then((m) => m.QELOrderInfo)),
  QELReOrderScreen: lazyScreen(() => import('./features/order').then((m) => m.QELReOrderScreen)),
  QELSignUp: lazyScreen(() => import('./features/signIn').then((m) => m.QELSignUp)),
  QELLetsGetStarted: lazyScreen(() => import('./features/signIn').then((m) => m.QELLetsGetStarted)),
  QELScoreExclusivePerks: lazyScreen(() => import('./features/signIn').then((m) => m.QELScoreExclusivePerks)),
  QELOneLastThing: lazyScreen(() => import('./features/signIn').then((m) => m.QELOneLastThing)),
  QELOnboarding: lazyScreen(() => import('./features/signIn').then((m) => m.QELOnboarding)),
  QELEnableNotification: lazyScreen(() => import('./features/signIn').then((m) => m.QELEnableNotification)),
  QELConfirmPersonal: lazyScreen(() => import('./features/signIn').then((m) => m.QELConfirmPersonal)),
  QELHamburgerMenu: lazyScreen(() => import('./features/account').then((m) => m.QELHamburgerMenu)),
  QELAccountLanding: lazyScreen(() => import('./features/account').then((m) => m.QELAccountLanding)),
  QELAccountNotification: lazyScreen(() => import('./features/account').then((m) => m.QELAccountNotification)),
  QELAllergens: lazyScreen(() => import('./features/account').then((m) => m.QELAllergens)),
  QELPayment: lazyScreen(() => import('./features/account').then((m) => m.QELPayment)),
  QELUpdateCardModal: lazyScreen(() => import('./features/account').then((m) => m.QELUpdateCardModal)),
  QELAddress: lazyScreen(() => import('./features/account').then((m) => m.QELAddress)),
  QELAddAddressModal: lazyScreen(() => import('./features/account').then((m) => m.QELAddAddressModal)),
  QELSelectAddressModal: lazyScreen(() => import('./features/account').then((m) => m.QELSelectAddressModal)),
  QELVehicleDetails: lazyScreen(() => import('./features/account').then((m) => m.QELVehicleDetails)),
  QELAddVehicle: lazyScreen(() => import('./features/account').then((m) => m.QELAddVehicle)),
  QELOrderDetails: lazyScreen(() => import('./features/account').then((m) => m.QELOrderDetails)),
  QELDevMenu: lazyScreen(() => import('./features/devTools').then((m) => m.QelDevMenu)),
  QELEnvSwitch: lazyScreen(() => import('./features/devTools').then((m) => m.QELEnvSwitch)),
  QELNetworkLogger: lazyScreen(() => import('./features/devTools').then((m) => m.QELNetworkLogger)),
  QELPersonalInfo: lazyScreen(() => import('./features/signIn').then((m) => m.QELPersonalInfo)),
  QELPrefilledSignup: lazyScreen(() => import('./features/signIn').then((m) => m.QELPrefilledSignup)),
  QELCampaignPromotionalBaner: lazyScreen(() =>
    import('./features/rewards').then((m) => m.QELCampaignPromotionalBaner),
  ),
  QELScanCamera: lazyScreen(() => import('./features/rewards').then((m) => m.QELScanCamera)),
  QELRewardsProgram: lazyScreen(() => import('./features/rewards').then((m) => m.QELRewardsProgram)),
  QELHowItWorks: lazyScreen(() => import('./features/rewards').then((m) => m.QELHowItWorks)),
  QELTermsAndConditions: lazyScreen(() => import('./features/rewards').then((m) => m.QELTermsAndConditions)),
  QELHost: lazyScreen(() => import('./features/group').then((m) => m.QELHost)),
  QELMember: lazyScreen(() => import('./features/group').then((m) => m.QELMember)),
  QELGroupOrderWelcome: lazyScreen(() => import('./features/group').then((m) => m.QELGroupOrderWelcome)),
  QELGroupOrderConfirmation: lazyScreen(() => import('./features/group').then((m) => m.QELGroupOrderConfirmation)),
  QELUpdateApp,
  QELMaintenance,
  QELNetworkOffline,
};

/**
 * One object is shared by all the routes that list it below, so a change here alters each of them.
 * A route that needs something different should get its own object.
 */
const sheet: NativeStackNavigationOptions = { presentation: 'modal', animation: 'fade_from_bottom' };
/**
 * Sets no animation, so these pages open with the navigator's default one. Keeping it apart from
 * the other sheet means that a change to the customers' sheets does not affect the developer
 * pages.
 */
const developerSheet: NativeStackNavigationOptions = { presentation: 'modal' };
/**
 * Turns off the swipe that goes back on iOS. It does not cover Android's back button, so a page
 * that must not be left there needs its own handling of that button.
 */
const noBackGesture: NativeStackNavigationOptions = { gestureEnabled: false };

/** Presentation options that differ from the navigator's defaults. */
export const presentations: Partial<Record<RouteName, NativeStackNavigationOptions>> = {
  QELAddCardModal: sheet,
  QELUpdateCardModal: sheet,
  QELAddAddressModal: sheet,
  QELAddVehicle: sheet,
  QELSelectAddressModal: sheet,
  QELReOrderScreen: sheet,
  QELScanCamera: sheet,
  QELPaymentInfo: sheet,
  QELAddGiftCard: sheet,
  QELAddOnProductModal: sheet,
  QELHowItWorks: sheet,
  QELTermsAndConditions: sheet,
  QELEnvSwitch: developerSheet,
  QELNetworkLogger: developerSheet,
  QELDevMenu: developerSheet,
  QELHamburgerMenu: { animation: 'slide_from_left' },
  QELRewards: noBackGesture,
  QELOneLastThing: noBackGesture,
  QELConfirmPersonal: noBackGesture,
  QELOnboarding: noBackGesture,
  QELEnableNotification: noBackGesture,
  QELUpdateApp: noBackGesture,
  QELMaintenance: noBackGesture,
  QELNetworkOffline: noBackGesture,
};

/** Each product and each edited line has its own page. A page that opens later leaves the others as they are. */
const productPageId = ({ params }: { params?: object }) => {
  // The parameters are optional in the signature, but the cast relies on their being there:
  // opening a product route without any would throw here. Both routes that use this function
  // therefore have to be opened with at least a productId.
  const { productId, editProduct, product } = params as RouteParams['QELProductDetails'];
  // The product is read only when a line is edited, so a page for a new dish can do without it.
  // For example, productId "pro-221" alone gives "pro-221 " with a trailing space, while editing a
  // line whose product has the id "7" gives "pro-221 7". The same dish can thus be open once as
  // new and once for each edited line, and opening the same one again yields the same id.
  return `${productId} ${editProduct ? product.id : ''}`;
};

/** Distinguishes several pages of one route. Routes without an entry are open once at most. */
export const pageIds: Partial<Record<RouteName, typeof productPageId>> = {
  QELProductDetails: productPageId,
  QELMenuDetails: productPageId,
};
