/*
 * Builds the smoothie brand's table of icons by name. The common icons come first and the brand's
 * entries after them, so that `allergen-icon` here replaces the common one. The wrappers decide
 * what a caller can still change: `branded` takes the colour from the theme, `sized` fixes the
 * size, and `varied` adds other drawings for single screens. A drawing given for a screen has its
 * own wrappers, so `location` is branded on the account screen and follows the caller elsewhere.
 * `confirm-delivery-text` is written as two lines of text, so code that reads this table must
 * handle entries without shapes.
 */
import { PomelinLogo } from '@/art/brandLogos';
import {
  FavHeartIcon,
  MapStarIcon,
  NoFavItemIcon,
  NoOrderHistory,
  NoPlaceMark,
  PlaceMark,
  PlateMark,
  PomelinEmptyCartIcon,
} from '@/art/emptyMarks';
import { WarningClientIcon } from '@/art/marks';
import { DollarIcon } from '@/art/marksMoney';
import { HeartIcon } from '@/art/marksSigns';
import { OnboardingSun, OnboardingTick } from '@/art/onboarding';
import { Invite } from '@/art/places';
import { BrokenTortilla, TomatoSplatIcon, TuneUpApplication } from '@/art/statusApp';
import { Failed, FeatureUpdate, ForceUpdate, UnderMaintenance, WifiIssue } from '@/art/statusMarks';
import {
  PomelinProgressBarFive,
  PomelinProgressBarFour,
  PomelinProgressBarOne,
  PomelinProgressBarThree,
  PomelinProgressBarTwo,
} from '@/art/statusSteps';
import { screenNames } from '@/config/appConstants';
import { colorConstants } from '@/theme/palettes';
import * as arrows from './arrows';
import { commonIcons } from './commonIcons';
import * as controls from './controls';
import type { IconTable } from './drawing';
import { always, branded, sized, textIcon, varied } from './glyph';
import * as goods from './goods';
import * as notices from './notices';
import * as people from './people';
import * as places from './places';
import * as scenes from './scenes';

/**
 * Read from the palette once, when the module loads, whereas `branded` passes a function that gets
 * its colour from the theme. It therefore stays the same if the theme changes. `eco`, `stop` and
 * the onboarding form of `obcheck-icon` use it. The order of wrappers in `sized(always(green,
 * goods.Eco), 12, 12)` does not matter, since each copies the drawing and sets different fields:
 * the result has the green fill, `fixed` and a size of 12 by 12. For `obcheck-icon` they wrap just
 * the onboarding drawing, so on other screens the plain check keeps the caller's colour and size.
 */
const green = colorConstants.overlayHighlight;

/** The smoothie brand's icons. */
export const IconConfig = {
  ...commonIcons,

  'arrow-left': arrows.ArrowLeftIcon,
  'arrow-right': arrows.ArrowRightIcon,
  'chevron-right-small': branded(arrows.ChevronRightSmall),
  'checkbox-selected-icon': controls.CheckboxSelectedIcon,
  'checkbox-empty': controls.CheckboxEmpty,
  'add-button': branded(controls.AddIcon),
  'cancel-icon': controls.CancelIcon,

  location: varied(places.LocationIcon, { [screenNames.account]: branded(places.LocationIcon) }),
  'find-my-location': branded(places.FindMyLocation),
  'get-directions': places.GetDirections,
  'calling-icon': places.CallingIcon,
  'time-icon': varied(places.TimeIcon, { [screenNames.account]: branded(places.TimeIcon) }),
  'order-type-change': places.OrdertypeChange,
  catering: branded(places.Catering),
  'locations-map': PlaceMark,
  'location-not-available': NoPlaceMark,
  'map-no-icon': branded(places.MapNo),
  pepper: NoPlaceMark,
  'delivery-address-check': sized(branded(places.MapAddress), 48, 48),
  'deliverytruck-unavailable': places.DeliveryTruckUnavailableIcon,

  account: branded(people.AccountIcon),
  smiley: branded(people.AccountIcon),
  payment: branded(people.PaymentIcon),
  address: branded(people.AddressIcon),
  bell: branded(people.BellIcon),
  'allergen-icon': varied(goods.AllergenIcon, { [screenNames.account]: branded(goods.AllergenIcon) }),
  favorite: people.Favorite,
  'favorite-selected': people.FavoriteSelected,
  'heart-icon': HeartIcon,
  faqicon: branded(people.FaqIcon),
  'give-feedback': branded(people.GiveFeedback),

  notification: sized(notices.NotificationSmallIcon, 12, 12),
  'info-icon': notices.InfoIcon,
  'info-small-icon': notices.InfoIconSmall,
  'invite-icon': Invite,
  'info-image': sized(FeatureUpdate, 48, 48),
  warning: WarningClientIcon,
  'warning-modal': WarningClientIcon,
  'question-icon': notices.PomelinQuestionIcon,
  'missing-icon': scenes.MissingIcon,
  'scan-guest-image': PomelinLogo,

  'empty-plate': PlateMark,
  'empty-cart': PomelinEmptyCartIcon,
  'empty-recent': NoOrderHistory,
  'empty-fav': MapStarIcon,
  'fav-heart-item': FavHeartIcon,
  'no-fav-item': sized(NoFavItemIcon, 48, 48),
  'no-order-icon': NoOrderHistory,

  'tomato-splat': varied(TomatoSplatIcon, { [screenNames.somethingWrong]: Failed }),
  'tune-up-image': varied(TuneUpApplication, {
    [screenNames.maintenance]: UnderMaintenance,
    [screenNames.forceUpdate]: ForceUpdate,
  }),
  'broken-tortilla': varied(BrokenTortilla, { [screenNames.offline]: WifiIssue }),

  eco: sized(always(green, goods.Eco), 12, 12),
  stop: sized(always(green, goods.Stop), 12, 12),
  offer: goods.PomelinFeesIcon,
  'add-tip-icon': DollarIcon,
  'dollar-vector-icon': DollarIcon,
  'gift-icon': goods.GiftIcon,
  reward: controls.DealIcon,
  'reward-container': scenes.PomelinRewardCard,
  'loyalty-level-1-icon': scenes.StatusTabDrinkIcon,
  'loyalty-level-2-icon': scenes.StatusTabDrink2,
  'loyalty-level-3-icon': scenes.StatusTabDrink3,

  Progressbar1: PomelinProgressBarOne,
  Progressbar2: PomelinProgressBarTwo,
  Progressbar3: PomelinProgressBarThree,
  Progressbar4: PomelinProgressBarFour,
  Progressbar5: PomelinProgressBarFive,
  'confirm-delivery-text': textIcon(['confirmation.order', 'headLine1'], ['confirmation.complete', 'headLine1']),
  /** A sun. */
  'meal-to-remember': branded(OnboardingSun),

  'obcheck-icon': varied(controls.Check, { [screenNames.onboarding]: sized(always(green, OnboardingTick), 22, 22) }),

  'logo-big-icon': sized(PomelinLogo, 101, 36),
} satisfies IconTable;
