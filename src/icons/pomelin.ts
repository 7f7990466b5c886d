import { screenNames } from '@/config/appConstants';
import { colorConstants } from '@/theme/palettes';
import * as arrows from './arrows';
import * as art from './artNames';
import { commonIcons } from './commonIcons';
import * as controls from './controls';
import type { Drawing, IconTable } from './drawing';
import { always, branded, sized, white } from './glyph';
import * as goods from './goods';
import * as notices from './notices';
import * as people from './people';
import * as places from './places';
import * as scenes from './scenes';
import * as strips from './strips';

/** A drawing that some screens have another form of, each screen under one of `screenNames`. */
const varied = (drawing: Drawing, screens: Drawing['screens']): Drawing => ({ ...drawing, screens });

const nothing = sized({ shapes: [] }, 0, 0);
const green = colorConstants.overlayHighlight;

/** The smoothie brand's icons. */
export const IconConfig = {
  ...commonIcons,

  'arrow-left': varied(arrows.ArrowLeftIcon, { [screenNames.address]: branded(arrows.ArrowLeftIcon) }),
  'arrow-right': varied(arrows.ArrowRightIcon, {
    [screenNames.address]: always(({ colors }) => colors.neutrals.subtleEnabled, arrows.ArrowRightIcon),
  }),
  'back-icon': branded(arrows.BackIcon),
  'chevron-right-small': branded(arrows.ChevronRightSmall),
  'chevron-down': varied(always(white, arrows.ChevronDown), { [screenNames.loyalty]: branded(arrows.ChevronDown) }),
  'tab-underline': sized(always(colorConstants.primary, strips.tabunderline)),

  'checkbox-selected': varied(controls.CheckboxSelected, {
    [screenNames.address]: branded(controls.CheckboxSelected),
    [screenNames.signup]: branded(controls.CheckboxSelected),
  }),
  'checkbox-selected-icon': varied(controls.CheckboxSelectedIcon, {
    [screenNames.address]: branded(controls.CheckboxSelectedIcon),
  }),
  'checkbox-empty': varied(controls.CheckboxEmpty, { [screenNames.address]: branded(controls.CheckboxEmpty) }),
  'checkmark-circle-medium-black': controls.CheckMarkMediumBlack,
  'quatity-add-icon': sized(controls.PlusIcon, 24, 24),
  'quatity-minus-icon': sized(controls.MinusIcon, 24, 24),
  'add-button': branded(controls.AddIcon),
  'add-circle': controls.AddCircle,
  'cancel-icon': varied(controls.CancelIcon, { [screenNames.payment]: branded(arrows.BackIcon) }),

  location: varied(places.LocationIcon, {
    [screenNames.storeSearchHeader]: sized(places.LocationIcon, 40, 40),
    [screenNames.qellistGeolocation]: nothing,
    [screenNames.account]: branded(places.LocationIcon),
  }),
  'find-my-location': branded(places.FindMyLocation),
  'get-directions': varied(places.GetDirections, { [screenNames.qelstoresearch]: branded(places.GetDirections) }),
  'calling-icon': varied(places.CallingIcon, { [screenNames.qelstoresearch]: branded(places.CallingIcon) }),
  'time-icon': varied(places.TimeIcon, { [screenNames.account]: branded(places.TimeIcon) }),
  'order-type-change': varied(places.OrdertypeChange, {
    [screenNames.confirmOrderType]: sized(branded(places.PomelinBagIcon), 48, 48),
  }),
  catering: branded(places.Catering),
  'locations-map': art.PlaceMark,
  'location-not-available': art.NoPlaceMark,
  'map-no-icon': branded(places.MapNo),
  pepper: art.NoPlaceMark,
  'delivery-address-check': sized(branded(places.MapAddress), 48, 48),
  'deliverytruck-unavailable': places.DeliveryTruckUnavailableIcon,

  account: branded(people.AccountIcon),
  smiley: branded(people.AccountIcon),
  payment: branded(people.PaymentIcon),
  address: branded(people.AddressIcon),
  bell: branded(people.BellIcon),
  'allergen-icon': varied(goods.AllergenIcon, { [screenNames.account]: branded(goods.AllergenIcon) }),
  favorite: varied(people.Favorite, { [screenNames.qelfavorite]: branded(people.Favorite) }),
  'favorite-selected': varied(people.FavoriteSelected, { [screenNames.qelfavorite]: branded(people.FavoriteSelected) }),
  'heart-icon': varied(art.HeartIcon, { [screenNames.addToFavorite]: sized(branded(people.FavIcon), 48, 48) }),
  faqicon: branded(people.FaqIcon),
  'give-feedback': branded(people.GiveFeedback),

  notification: varied(sized(notices.NotificationSmallIcon, 12, 12), {
    [screenNames.toast]: notices.NotificationIcon,
  }),
  'info-icon': varied(notices.InfoIcon, { [screenNames.personalInfo]: sized(notices.InfoIconSmall, 12, 12) }),
  'info-small-icon': varied(notices.InfoIconSmall, {
    [screenNames.qelinformationproductcategory]: always(green, notices.InfoIconSmall),
  }),
  'invite-icon': art.Invite,
  'info-image': sized(art.FeatureUpdate, 48, 48),
  warning: varied(art.WarningClientIcon, { [screenNames.personalInfo]: sized(branded(notices.Warning), 48, 48) }),
  'warning-modal': art.WarningClientIcon,
  'question-icon': notices.PomelinQuestionIcon,
  'missing-icon': scenes.MissingIcon,
  'scan-guest-image': art.PomelinLogo,

  'empty-plate': art.PlateMark,
  'empty-cart': art.PomelinEmptyCartIcon,
  'empty-recent': art.NoOrderHistory,
  'empty-fav': art.MapStarIcon,
  'fav-heart-item': art.FavHeartIcon,
  'no-fav-item': sized(art.NoFavItemIcon, 48, 48),
  'no-order-icon': art.NoOrderHistory,

  'tomato-splat': varied(art.TomatoSplatIcon, { [screenNames.somethingWrong]: art.Failed }),
  'tune-up-image': varied(art.TuneUpApplication, {
    [screenNames.maintenance]: art.UnderMaintenance,
    [screenNames.forceUpdate]: art.ForceUpdate,
  }),
  'broken-tortilla': varied(art.BrokenTortilla, { [screenNames.offline]: art.WifiIssue }),

  eco: sized(always(green, goods.Eco), 12, 12),
  stop: sized(always(green, goods.Stop), 12, 12),
  offer: goods.PomelinFeesIcon,
  'add-tip-icon': art.DollarIcon,
  'dollar-vector-icon': art.DollarIcon,
  'gift-icon': goods.GiftIcon,
  reward: controls.DealIcon,
  'reward-container': scenes.PomelinRewardCard,
  'loyalty-level-1-icon': scenes.StatusTabDrinkIcon,
  'loyalty-level-2-icon': scenes.StatusTabDrink2,
  'loyalty-level-3-icon': scenes.StatusTabDrink3,

  Progressbar1: art.PomelinProgressBarOne,
  Progressbar2: art.PomelinProgressBarTwo,
  Progressbar3: art.PomelinProgressBarThree,
  Progressbar4: art.PomelinProgressBarFour,
  Progressbar5: art.PomelinProgressBarFive,
  'confirm-progress-five': art.PomelinProgressBarFive,
  'confirm-delivery-text': {
    words: [
      ['confirmation.order', 'headLine1'],
      ['confirmation.complete', 'headLine1'],
    ],
  },
  /** A little brightness. */
  'meal-to-remember': branded(art.OnboardingSun),

  'obcheck-icon': varied(controls.Check, {
    [screenNames.onboarding]: sized(always(green, art.OnboardingTick), 22, 22),
  }),

  'logo-big-icon': sized(art.PomelinLogo, 101, 36),
} satisfies IconTable;
