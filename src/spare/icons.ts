/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import { MapStarIcon, PomelinEmptyCartIcon } from '@/art/emptyMarks';
import { WarningClientIcon } from '@/art/marks';
import { DollarIcon } from '@/art/marksMoney';
import { BigBell, NotificationBellPepper, OnboardingSun } from '@/art/onboarding';
import { ApplePayLargeIcon } from '@/art/payment';
import { FeatureUpdate, ForceUpdate, UnderMaintenance, WifiIssue } from '@/art/statusMarks';
import { PomelinConfirmationPickupIcon } from '@/art/statusOrder';
import { GroupLeftIcon, GroupRightIcon, PomelinProgressBarFive, Progressbar5 } from '@/art/statusSteps';
import { ConfirmationOrder } from '@/art/statusWords';
import { screenNames } from '@/config/appConstants';
import * as arrows from '@/icons/arrows';
import * as controls from '@/icons/controls';
import type { Drawing, IconTable } from '@/icons/drawing';
import { always, branded, sized, varied, white } from '@/icons/glyph';
import * as goods from '@/icons/goods';
import * as notices from '@/icons/notices';
import * as people from '@/icons/people';
import * as places from '@/icons/places';
import * as scenes from '@/icons/scenes';
import {
  AlertCancelMember,
  AppUpdate,
  Diamond,
  ExploreMenu,
  ProductFotter,
  StoreBuildingImage,
  Texture,
  TextureBottom,
  TimeUpdate,
  tabbuttonbg,
  UnderConstruction,
  WayIcon,
  WelcomeIcon,
} from './art';
import { screenNames as spareScreens } from './constants';
import * as drawings from './drawings';
import * as strips from './strips';
import * as symbols from './symbols';

/**
 * Icons by name. The names are lookup keys, so odd spellings such as `product-fotter` and
 * `star-Selected` have to stay as they are: under a corrected key the old name would find nothing.
 * None of these keys occurs in `doviks` or `pomelin`, so the three tables can be spread together
 * without losing an entry from this one. Several names share a drawing, as `qelwelcometop` and
 * `qelwelcomebottom` do with `WelcomeIcon`, and a change to that drawing shows under each of them.
 */
export const common: IconTable = {
  chevron: symbols.Chevron,
  'down-arrow-icon': arrows.DropDownIcon,
  linkicon: arrows.LinkOut,
  'triangle-icon': symbols.TriangleIcon,
  'active-page-icon': symbols.ActivePageIcon,
  'filter-list-icon': symbols.FilterList,
  'checkmark-circle-white': symbols.CheckMarkCircleWhite,
  'checkbox-unselected': symbols.CheckBoxUnselected,
  'star-Selected': symbols.StarIconFilled,
  'add-product': symbols.AddProduct,
  'last-pickup-location': symbols.LastPickupLocation,
  'last-pickup-timing': symbols.LastPickupTiming,
  'call-restaurant': symbols.CallIcon,
  'map-icon': symbols.MapIcon,
  'map-location': symbols.MapLocationIcon,
  'map-star': MapStarIcon,
  'store-building-image': StoreBuildingImage,
  'scan-primary': branded(people.ScanIcon),
  'info-green-icon': drawings.InfoGreenIcon,
  'pomelin-questionIcon': notices.PomelinQuestionIcon,
  'dummy-image': notices.ImageUnavailable,
  'dummy-image-2': notices.ImageUnavailable,
  'applepay-large-icon': ApplePayLargeIcon,
  'camera-outline-icon': symbols.CameraOutlineIcon,
  'almond-icon': symbols.AlmondIcon,
  'coconut-icon': symbols.CoconutIcon,
  'wheat-icon': symbols.WheatIcon,
  'soya-icon': symbols.SoyaIcon,
  'milk-icon': symbols.MilkIcon,
  'egg-icon': symbols.EggIcon,
  'birthday-icon': goods.BirthdayIcon,
  'brand-offers': symbols.OfferBrandIcon,
  'burst-icon': symbols.BurstIcon,
  'pay-dollar-icon': symbols.DollarPay,
  'way-icon': WayIcon,
  'status-bar-icon': strips.StatusBar,
  'group-left': GroupLeftIcon,
  'group-right': GroupRightIcon,
  'explore-menu': ExploreMenu,
  texture: Texture,
  'texture-bot': TextureBottom,
  'product-fotter': ProductFotter,
  qelwelcometop: WelcomeIcon,
  qelwelcomebottom: WelcomeIcon,
  qelwelcomesignin: people.AccountIcon,
  qelwelcomeCreateAnaccount: people.AccountIcon,
  qelwelcomeAsguest: people.SmileyIcon,
  qelwelcomemessage: drawings.WelcomeMessage,
  'obicon-one': drawings.ObIconOne,
  'obcup-icon': drawings.ObCupIcon,
  'obmobile-icon': drawings.ObMobileIcon,
};

/**
 * Each key of `pomelin` is present here too, usually with another drawing or another wrapper:
 * `add-circle` is made white here and is the bare symbol there, and `confirm-progress-five` is a
 * different picture. When both tables are spread into one object, the later one wins for these
 * shared keys, so their order matters. A renamed key has to change in both tables, including the
 * spelling `quatity`, or the two looks of one icon drift apart under different names.
 */
export const doviks: IconTable = {
  'close-icon': symbols.CloseIcon,
  'back-icon': symbols.BackIcon,
  'chevron-down': always(white, symbols.ChevronDown),
  'order-list-icon': symbols.FilterList,
  'tab-underline': strips.tabunderline,
  'checkbox-selected': controls.CheckboxSelected,
  'checkmark-circle-medium-black': controls.CheckMarkCircleBlack,
  'switch-tick': symbols.SwitchTick,
  'quatity-add-icon': controls.PlusIcon,
  'quatity-minus-icon': controls.MinusIcon,
  'add-circle': always(white, symbols.AddCircle),
  'pomelin-remove-icon': controls.RemoveIcon,
  'pomelin-location-icon': places.LocationIcon,
  'my-location': symbols.MyLocationIcon,
  'groupMember-icon': symbols.GroupIcon,
  'group-order-info': notices.InfoIIcon,
  'refresh-icon': symbols.refreshIcon,
  'bag-icon': symbols.BagIcon,
  'order-fill-icon': symbols.OrderFillIcon,
  'warningClient-icon': WarningClientIcon,
  'cancelorder-icon': AlertCancelMember,
  'Load-Icon': symbols.LoadIcon,
  'pomelin-empty-cart-icon': PomelinEmptyCartIcon,
  'underconstruction-icon': UnderConstruction,
  'app-update-icon': AppUpdate,
  'time-update-icon': TimeUpdate,
  'no-wifi-icon': WifiIssue,
  'under-maintenance': UnderMaintenance,
  'force-update': ForceUpdate,
  'feature-update': FeatureUpdate,
  'notification-bell-pepper': sized(NotificationBellPepper),
  'dollar-icon': DollarIcon,
  'pomelin-fees-icon': goods.PomelinFeesIcon,
  'statusTab-drink-icon': scenes.StatusTabDrinkIcon,
  'diamond-icon': Diamond,
  'ready-set-save': drawings.ReadySetSave,
  'confirm-progress-five': Progressbar5,
  'confirmation-order-type-icon': ConfirmationOrder,
  'pomelin-confirmation-pickup-icon': PomelinConfirmationPickupIcon,
  'order-overlay': strips.OrderOverlayImage,
  'logo-short-icon': drawings.LogoShortIcon,
  'grey-top-texture': Texture,
  'tab-buttom-bg': tabbuttonbg,
  'obline-icon': drawings.ObLineIcon,
  'burritobgtexture-icon': drawings.BurritoBgTexture,
};

/**
 * `varied` takes the general look first and then the looks for single screens. So `chevron-down`
 * is white but branded on the loyalty screen, and `checkbox-selected` is branded on the address
 * and signup screens alone. The bracketed keys take their text from `spareScreens`, so they follow
 * when a screen's name changes there. The two quantity icons are the same controls as in `doviks`,
 * with a size of 24 by 24 given here; to change their shape, edit the control, and to change only
 * this brand's size, edit these numbers.
 */
export const pomelin: IconTable = {
  'back-icon': branded(symbols.BackIcon),
  'chevron-down': varied(always(white, symbols.ChevronDown), { [spareScreens.loyalty]: branded(symbols.ChevronDown) }),
  'tab-underline': sized(always('#E04307', strips.tabunderline)),
  'checkbox-selected': varied(controls.CheckboxSelected, {
    [spareScreens.address]: branded(controls.CheckboxSelected),
    [spareScreens.signup]: branded(controls.CheckboxSelected),
  }),
  'checkmark-circle-medium-black': symbols.CheckMarkMediumBlack,
  'quatity-add-icon': sized(controls.PlusIcon, 24, 24),
  'quatity-minus-icon': sized(controls.MinusIcon, 24, 24),
  'notification-bell-pepper': sized(branded(BigBell)),
  'add-circle': symbols.AddCircle,
  'confirm-progress-five': PomelinProgressBarFive,
};

/**
 * An icon without shapes, 0 by 0 in size. It stands in for `location` on the `qellistGeolocation`
 * screen, so that nothing is drawn there, while the same icon measures 40 by 40 in the store
 * search header. Keep it out of the three tables above and out of the exports of the drawing
 * modules: the drawings test reports each drawing with an empty list of shapes as a fault.
 */
const nothing = sized({ shapes: [] }, 0, 0);

/** How icons of each brand look on single screens. */
export const pomelinScreens: Readonly<Record<string, Drawing['screens']>> = {
  'arrow-left': { [spareScreens.address]: branded(arrows.ArrowLeftIcon) },
  'arrow-right': {
    [spareScreens.address]: always(({ colors }) => colors.neutrals.subtleEnabled, arrows.ArrowRightIcon),
  },
  'checkbox-selected-icon': { [spareScreens.address]: branded(controls.CheckboxSelectedIcon) },
  'checkbox-empty': { [spareScreens.address]: branded(controls.CheckboxEmpty) },
  'cancel-icon': { [spareScreens.payment]: branded(symbols.BackIcon) },
  location: {
    [spareScreens.storeSearchHeader]: sized(places.LocationIcon, 40, 40),
    [spareScreens.qellistGeolocation]: nothing,
  },
  'get-directions': { [spareScreens.qelstoresearch]: branded(places.GetDirections) },
  'calling-icon': { [spareScreens.qelstoresearch]: branded(places.CallingIcon) },
  'order-type-change': { [spareScreens.confirmOrderType]: sized(branded(symbols.PomelinBagIcon), 48, 48) },
  favorite: { [spareScreens.qelfavorite]: branded(people.Favorite) },
  'favorite-selected': { [spareScreens.qelfavorite]: branded(people.FavoriteSelected) },
  'heart-icon': { [spareScreens.addToFavorite]: sized(branded(symbols.FavIcon), 48, 48) },
  notification: { [spareScreens.toast]: notices.NotificationIcon },
  'info-icon': { [spareScreens.personalInfo]: sized(notices.InfoIconSmall, 12, 12) },
  'info-small-icon': { [spareScreens.qelinformationproductcategory]: drawings.InfoGreenIcon },
  'obicon-one': { [screenNames.onboarding]: sized(drawings.OnboardingPomelinIcon) },
  'obcup-icon': { [screenNames.onboarding]: sized(branded(OnboardingSun)) },
  'obmobile-icon': { [screenNames.onboarding]: drawings.OnboardingBag },
  warning: { [spareScreens.personalInfo]: sized(branded(symbols.Warning), 48, 48) },
};
/**
 * Built like `pomelinScreens`: first the icon's name, then the screen's name, then the drawing.
 * `typeof` ties the two types together, so code that reads one table can read the other. An icon
 * or screen that is not listed yields undefined, which the reader has to expect. The colour is a
 * function and not a fixed value: it picks `offBlack` from the colours it is handed, so the icon
 * follows the palette in use.
 */
export const doviksScreens: typeof pomelinScreens = {
  reward: { [spareScreens.rewardCard]: always(({ colors }) => colors.neutrals.offBlack, controls.DealIcon) },
};
