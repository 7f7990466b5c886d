import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { QELWelcome } from '@/screens/welcome/QELWelcome';
import type { RouteName, RouteParams } from '@/types/routes';
import { lazyScreen } from './lazyScreen';
import { QELMaintenance } from './QELMaintenance';
import { QELNetworkOffline } from './QELNetworkOffline';
import { QELSplash } from './QELSplash';
import { QELUpdateApp } from './QELUpdateApp';

const BottomNavigationRoute = lazyScreen(() => import('./BottomNavigationRoute').then((m) => m.BottomNavigationRoute));

const QELSignIn = lazyScreen(() => import('@/screens/signIn/QELSignIn').then((m) => m.QELSignIn));

/** One screen for whatever is ordered: it goes by the product, of which a link tells only the id. */
const QELProductDetails = lazyScreen(() =>
  import('@/screens/product/QELProductDetails').then((m) => m.QELProductDetails),
);

/** The screen under each route of the live navigator. */
export const screens: Record<RouteName, ComponentType> = {
  QELSplash,
  // the first screen of a newcomer comes with the first load
  QELWelcome,
  InitialScreen: QELSignIn,
  QELSignIn,
  QELResetPassword: lazyScreen(() => import('@/screens/signIn/QELResetPassword').then((m) => m.QELResetPassword)),
  QELStoreSearch: lazyScreen(() => import('@/screens/stores/QELStoreSearch').then((m) => m.QELStoreSearch)),
  QELOutOfRangeStoreClosedModal: lazyScreen(() =>
    import('@/screens/stores/QELStoreClosed').then((m) => m.QELOutOfRangeStoreClosedModal),
  ),
  QELOutOfRangeStoreClosedForPickupModal: lazyScreen(() =>
    import('@/screens/stores/QELStoreClosed').then((m) => m.QELOutOfRangeStoreClosedForPickupModal),
  ),
  QELMenu: BottomNavigationRoute,
  Menu: BottomNavigationRoute,
  Home: BottomNavigationRoute,
  QELRewards: BottomNavigationRoute,
  QELMenuCategory: lazyScreen(() => import('@/screens/menu/QELMenuCategory').then((m) => m.QELMenuCategory)),
  QELCart: lazyScreen(() => import('@/screens/cart/QELCart').then((m) => m.QELCart)),
  EditCartItem: lazyScreen(() => import('@/screens/cart/EditCartItem').then((m) => m.EditCartItem)),
  QELCheckout: lazyScreen(() => import('@/screens/checkout/QELCheckout').then((m) => m.QELCheckout)),
  QELProductDetails,
  QELMenuDetails: QELProductDetails,
  QELTacoReview: lazyScreen(() => import('@/screens/product/tacos/QELTacoReview').then((m) => m.QELTacoReview)),
  QELSubIngredientView: lazyScreen(() =>
    import('@/screens/product/swaps/QELSubIngredientView').then((m) => m.QELSubIngredientView),
  ),
  QELUpdateIngredientView: lazyScreen(() =>
    import('@/screens/product/swaps/QELUpdateIngredientView').then((m) => m.QELUpdateIngredientView),
  ),
  QELAddOnProductModal: lazyScreen(() =>
    import('@/screens/product/suggestions/QELAddOnProductModal').then((m) => m.QELAddOnProductModal),
  ),
  QELPaymentInfo: lazyScreen(() => import('@/screens/payment/QELPaymentInfo').then((m) => m.QELPaymentInfo)),
  QELAddGiftCard: lazyScreen(() => import('@/screens/payment/QELAddGiftCard').then((m) => m.QELAddGiftCard)),
  QELAddCardModal: lazyScreen(() => import('@/screens/payment/QELAddCardModal').then((m) => m.QELAddCardModal)),
  QELConfirmation: lazyScreen(() => import('@/screens/orders/QELConfirmation').then((m) => m.QELConfirmation)),
  QELOrderHistory: lazyScreen(() => import('@/screens/orders/QELOrderHistory').then((m) => m.QELOrderHistory)),
  QELOrderInfo: lazyScreen(() => import('@/screens/orders/QELOrderInfo').then((m) => m.QELOrderInfo)),
  QELReOrderScreen: lazyScreen(() => import('@/screens/orders/QELReOrderScreen').then((m) => m.QELReOrderScreen)),
  QELSignUp: lazyScreen(() => import('@/screens/signUp/QELSignUp').then((m) => m.QELSignUp)),
  QELLetsGetStarted: lazyScreen(() => import('@/screens/signUp/QELLetsGetStarted').then((m) => m.QELLetsGetStarted)),
  QELScoreExclusivePerks: lazyScreen(() =>
    import('@/screens/signUp/QELScoreExclusivePerks').then((m) => m.QELScoreExclusivePerks),
  ),
  QELOneLastThing: lazyScreen(() => import('@/screens/signUp/QELOneLastThing').then((m) => m.QELOneLastThing)),
  QELOnboarding: lazyScreen(() => import('@/screens/onboarding/QELOnboarding').then((m) => m.QELOnboarding)),
  QELEnableNotification: lazyScreen(() =>
    import('@/screens/onboarding/QELEnableNotification').then((m) => m.QELEnableNotification),
  ),
  QELConfirmPersonal: lazyScreen(() =>
    import('@/screens/account/QELConfirmPersonal').then((m) => m.QELConfirmPersonal),
  ),
  QELHamburgerMenu: lazyScreen(() => import('@/screens/account/QELHamburgerMenu').then((m) => m.QELHamburgerMenu)),
  QELAccountLanding: lazyScreen(() => import('@/screens/account/QELAccountLanding').then((m) => m.QELAccountLanding)),
  QELAccountNotification: lazyScreen(() =>
    import('@/screens/account/QELAccountNotification').then((m) => m.QELAccountNotification),
  ),
  QELAllergens: lazyScreen(() => import('@/screens/account/QELAllergens').then((m) => m.QELAllergens)),
  QELPayment: lazyScreen(() => import('@/screens/payment/account/QELPayment').then((m) => m.QELPayment)),
  QELUpdateCardModal: lazyScreen(() =>
    import('@/screens/payment/account/QELUpdateCardModal').then((m) => m.QELUpdateCardModal),
  ),
  QELAddress: lazyScreen(() => import('@/screens/addressBook/QELAddress').then((m) => m.QELAddress)),
  QELAddAddressModal: lazyScreen(() =>
    import('@/screens/addressBook/QELAddAddressModal').then((m) => m.QELAddAddressModal),
  ),
  QELSelectAddressModal: lazyScreen(() =>
    import('@/screens/addressBook/QELSelectAddressModal').then((m) => m.QELSelectAddressModal),
  ),
  QELVehicleDetails: lazyScreen(() =>
    import('@/screens/addressBook/QELVehicleDetails').then((m) => m.QELVehicleDetails),
  ),
  QELAddVehicle: lazyScreen(() => import('@/screens/addressBook/QELAddVehicle').then((m) => m.QELAddVehicle)),
  QELOrderDetails: lazyScreen(() => import('@/screens/addressBook/QELOrderDetails').then((m) => m.QELOrderDetails)),
  QELDevMenu: lazyScreen(() => import('@/screens/devTools/QelDevMenu').then((m) => m.QelDevMenu)),
  QELEnvSwitch: lazyScreen(() => import('@/screens/devTools/QELEnvSwitch').then((m) => m.QELEnvSwitch)),
  QELNetworkLogger: lazyScreen(() => import('@/screens/devTools/QELNetworkLogger').then((m) => m.QELNetworkLogger)),
  QELPersonalInfo: lazyScreen(() => import('@/screens/account/QELPersonalInfo').then((m) => m.QELPersonalInfo)),
  QELPrefilledSignup: lazyScreen(() => import('@/screens/signIn/QELPrefilledSignup').then((m) => m.QELPrefilledSignup)),
  QELCampaignPromotionalBaner: lazyScreen(() =>
    import('@/screens/home/QELCampaignPromotionalBaner').then((m) => m.QELCampaignPromotionalBaner),
  ),
  QELScanCamera: lazyScreen(() => import('@/screens/scan/QELScanCamera').then((m) => m.QELScanCamera)),
  QELRewardsProgram: lazyScreen(() => import('@/screens/programme/QELRewardsProgram').then((m) => m.QELRewardsProgram)),
  QELHowItWorks: lazyScreen(() => import('@/screens/programme/QELHowItWorks').then((m) => m.QELHowItWorks)),
  QELTermsAndConditions: lazyScreen(() =>
    import('@/screens/programme/QELTermsAndConditions').then((m) => m.QELTermsAndConditions),
  ),
  QELHost: lazyScreen(() => import('@/screens/group/QELHost').then((m) => m.QELHost)),
  QELMember: lazyScreen(() => import('@/screens/group/QELMember').then((m) => m.QELMember)),
  QELGroupOrderWelcome: lazyScreen(() =>
    import('@/screens/group/QELGroupOrderWelcome').then((m) => m.QELGroupOrderWelcome),
  ),
  QELGroupOrderConfirmation: lazyScreen(() =>
    import('@/screens/group/QELGroupOrderConfirmation').then((m) => m.QELGroupOrderConfirmation),
  ),
  QELUpdateApp,
  QELMaintenance,
  QELNetworkOffline,
};

const sheet: NativeStackNavigationOptions = { presentation: 'modal', animation: 'fade_from_bottom' };
const developerSheet: NativeStackNavigationOptions = { presentation: 'modal' };
const noWayBack: NativeStackNavigationOptions = { gestureEnabled: false };

/** How a route is shown, where it differs from the navigator's own way. */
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
  QELRewards: noWayBack,
  QELOneLastThing: noWayBack,
  QELConfirmPersonal: noWayBack,
  QELOnboarding: noWayBack,
  QELEnableNotification: noWayBack,
  QELUpdateApp: noWayBack,
  QELMaintenance: noWayBack,
  QELNetworkOffline: noWayBack,
};

/** Each dish, and each line of the cart that is changed, has a page of its own: one opened later leaves it as it is. */
const dishId = ({ params }: { params?: object }) => {
  const { productId, editProduct, product } = params as RouteParams['QELProductDetails'];
  return `${productId} ${editProduct ? product.id : ''}`;
};

/** What tells two pages of one route apart; without it there is one at most. */
export const pageIds: Partial<Record<RouteName, typeof dishId>> = {
  QELProductDetails: dishId,
  QELMenuDetails: dishId,
};

export const initialParams: Partial<RouteParams> = {
  QELStoreSearch: { isAuthenticated: true, isFirstTime: true, isGuest: false, isSelectLocationClick: false },
};
