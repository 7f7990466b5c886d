/*
 * Builds the table in which the grill brand looks up a drawing by its icon name. The common icons
 * are spread first and the brand's own entries follow, so an entry here replaces a common one of
 * the same name: `nosaved` and `no-recents` both become `LocationsMap`. Putting the spread last
 * would undo these replacements. `sized` without numbers fixes a picture at the size it already
 * has, whatever size the caller asks for. `satisfies` checks each entry against `IconTable` but
 * keeps the exact keys, from which `IconName` is derived, so renaming a key here also changes that
 * type.
 */
import { Pepper } from '@/art/brand';
import { DoviksLogo } from '@/art/brandLogos';
import {
  EmptyCart,
  EmptyFavorites,
  EmptyPlate,
  EmptyRecent,
  LocationNotAvailableIcon,
  LocationsMap,
  NoOrderIcon,
} from '@/art/empty';
import { GiftBox, RightCrownIcon } from '@/art/loyalty';
import { LoyaltyLevel1, LoyaltyLevel2, LoyaltyLevel3 } from '@/art/loyaltyRanks';
import { Info, QuestionIcon, WarningBig, WarningIcon } from '@/art/marks';
import { AddTipIcon, DollarVector, OffersIcon } from '@/art/marksMoney';
import { HeartIcon } from '@/art/marksSigns';
import { GuestScanImage } from '@/art/onboarding';
import { DeliveryTruck, HomeArt, Invite } from '@/art/places';
import { BrokenTortilla, TomatoSplatIcon, TuneUpApplication } from '@/art/statusApp';
import {
  MealToRemember,
  Progressbar1,
  Progressbar2,
  Progressbar4,
  Progressbar5,
  ProgressbarThird,
} from '@/art/statusSteps';
import { ConfirmDeliveryTextIcon, ConfirmOrdersIcon } from '@/art/statusWords';
import { CartWavePatternBottom, CartWavePatternTop, ConfirmationRectangleTexture } from '@/art/textures';
import { ConfirmationTexture, RewardContainerHeader } from '@/art/texturesScattered';
import * as arrows from './arrows';
import { commonIcons } from './commonIcons';
import * as controls from './controls';
import type { IconTable } from './drawing';
import { always, sized } from './glyph';
import * as notices from './notices';
import * as people from './people';
import * as places from './places';
import * as scenes from './scenes';

/**
 * Colours the tick of `obcheck-icon` through `always`, which returns a copy of `controls.Check`
 * with a fixed fill. The shared drawing stays as it was, so `check` and `checkmark-circle` in the
 * same table still follow the caller's colour. Since the tick is cut out of the disc, the teal
 * goes to the disc and the tick has no colour of its own. The pictures in `scenes.ts` have a
 * constant with the same value, but the two are not linked: a new shade has to be entered in both
 * places if they are to match.
 */
const teal = '#20CBD4';

/** The grill brand's icons. */
export const IconConfig = {
  ...commonIcons,

  'arrow-left': arrows.ArrowLeftIcon,
  'arrow-right': arrows.ArrowRightIcon,
  'chevron-right-small': arrows.ChevronRightSmall,
  'checkbox-selected-icon': controls.CheckboxSelectedIcon,
  'checkbox-empty': controls.CheckboxEmpty,
  'add-button': controls.AddIcon,
  'cancel-icon': controls.CancelIcon,

  location: places.LocationIcon,
  'find-my-location': places.FindMyLocation,
  'get-directions': places.GetDirections,
  'calling-icon': places.CallingIcon,
  'time-icon': places.TimeIcon,
  'order-type-change': places.OrdertypeChange,
  catering: places.Catering,
  'locations-map': LocationsMap,
  'map-no-icon': places.MapNo,
  'location-not-available': LocationNotAvailableIcon,
  nosaved: LocationsMap,
  'no-recents': LocationsMap,
  'deliverytruck-unavailable': sized(DeliveryTruck),
  'delivery-address-check': sized(HomeArt),

  account: people.AccountIcon,
  smiley: people.SmileyIcon,
  payment: people.PaymentIcon,
  address: people.AddressIcon,
  bell: people.BellIcon,
  favorite: people.Favorite,
  'favorite-selected': people.FavoriteSelected,
  'heart-icon': HeartIcon,
  'group-order': people.GroupOrderIcon,
  'invite-icon': Invite,
  faqicon: people.FaqIcon,
  'give-feedback': people.GiveFeedback,

  notification: notices.NotificationIcon,
  'info-icon': notices.InfoIcon,
  'info-small-icon': notices.InfoIconSmall,
  'info-image': sized(Info),
  warning: WarningIcon,
  'warning-modal': sized(WarningBig),
  'question-icon': QuestionIcon,
  'missing-icon': scenes.MissingPomelinIcon,
  'scan-guest-image': sized(GuestScanImage),

  'empty-cart': EmptyCart,
  'empty-plate': EmptyPlate,
  'empty-recent': EmptyRecent,
  'empty-fav': EmptyFavorites,
  'fav-heart-item': EmptyFavorites,
  'no-fav-item': WarningIcon,
  'no-order-icon': NoOrderIcon,
  pepper: Pepper,

  'tomato-splat': sized(TomatoSplatIcon),
  'tune-up-image': TuneUpApplication,
  'broken-tortilla': BrokenTortilla,

  offer: OffersIcon,
  'add-tip-icon': AddTipIcon,
  'dollar-vector-icon': DollarVector,

  'loyalty-level-1-icon': sized(LoyaltyLevel1),
  'loyalty-level-2-icon': sized(LoyaltyLevel2),
  'loyalty-level-3-icon': sized(LoyaltyLevel3),
  'rightcrown-icon': RightCrownIcon,
  'gift-icon': GiftBox,
  reward: controls.DealIcon,
  'reward-container': scenes.RewardContainer,
  'reward-contener-header': RewardContainerHeader,
  'reward-left-icon': scenes.RewardLeftIcon,
  'reward-right-icon': scenes.RewardRightIcon,

  Progressbar1: Progressbar1,
  Progressbar2: Progressbar2,
  Progressbar3: ProgressbarThird,
  Progressbar4: Progressbar4,
  Progressbar5: Progressbar5,
  'confirm-orders-text': ConfirmOrdersIcon,
  'confirm-delivery-text': ConfirmDeliveryTextIcon,
  'meal-to-remember': MealToRemember,

  'obcheck-icon': always(teal, controls.Check),

  'logo-big-icon': sized(DoviksLogo),
  'order-confirmation-texture': ConfirmationTexture,
  'confirmation-rect-texture': ConfirmationRectangleTexture,
  'cart-wave-pattern-top': CartWavePatternTop,
  'cart-wave-pattern-bottom': CartWavePatternBottom,
} satisfies IconTable;
