import { screenNames } from '@/config/appConstants';
import * as arrows from './arrows';
import * as art from './artNames';
import { commonIcons } from './commonIcons';
import * as controls from './controls';
import type { IconTable } from './drawing';
import { always, sized, white } from './glyph';
import * as goods from './goods';
import { lettering } from './lettering';
import * as notices from './notices';
import * as people from './people';
import * as places from './places';
import * as scenes from './scenes';
import * as strips from './strips';

const [teal, red] = ['#20CBD4', '#D54107'];

/** The grill brand's icons. */
export const IconConfig = {
  ...commonIcons,

  'arrow-left': arrows.ArrowLeftIcon,
  'arrow-right': arrows.ArrowRightIcon,
  'back-icon': arrows.BackIcon,
  'chevron-right-small': arrows.ChevronRightSmall,
  'chevron-down': always(white, arrows.ChevronDown),
  'order-list-icon': arrows.FilterList,
  'tab-underline': strips.tabunderline,

  'checkbox-selected': controls.CheckboxSelected,
  'checkbox-selected-icon': controls.CheckboxSelectedIcon,
  'checkbox-empty': controls.CheckboxEmpty,
  'checkmark-circle-medium-black': controls.CheckMarkCircleBlack,
  'switch-tick': controls.SwitchTick,
  'quatity-add-icon': controls.PlusIcon,
  'quatity-minus-icon': controls.MinusIcon,
  'add-button': controls.AddIcon,
  'add-circle': always(white, controls.AddCircle),
  'close-icon': controls.CloseIcon,
  'cancel-icon': controls.CancelIcon,
  'pomelin-remove-icon': controls.RemoveIcon,

  location: places.LocationIcon,
  'pomelin-location-icon': places.LocationIcon,
  'my-location': places.MyLocationIcon,
  'find-my-location': places.FindMyLocation,
  'get-directions': places.GetDirections,
  'calling-icon': places.CallingIcon,
  'time-icon': places.TimeIcon,
  'order-type-change': places.OrdertypeChange,
  catering: places.Catering,
  'locations-map': art.LocationsMap,
  'map-no-icon': places.MapNo,
  'location-not-available': art.LocationNotAvailableIcon,
  nosaved: art.LocationsMap,
  'no-recents': art.LocationsMap,
  'deliverytruck-unavailable': sized(art.DeliveryTruck),
  'delivery-address-check': sized(art.HomeArt),

  account: people.AccountIcon,
  smiley: people.SmileyIcon,
  payment: people.PaymentIcon,
  address: people.AddressIcon,
  bell: people.BellIcon,
  favorite: people.Favorite,
  'favorite-selected': people.FavoriteSelected,
  'heart-icon': art.HeartIcon,
  'groupMember-icon': people.GroupIcon,
  'group-order': people.GroupOrderIcon,
  'group-order-info': notices.InfoIIcon,
  'refresh-icon': people.refreshIcon,
  'invite-icon': art.Invite,
  faqicon: people.FaqIcon,
  'give-feedback': people.GiveFeedback,
  'bag-icon': people.BagIcon,
  'order-fill-icon': people.OrderFillIcon,

  notification: notices.NotificationIcon,
  'info-icon': notices.InfoIcon,
  'info-small-icon': notices.InfoIconSmall,
  'info-image': sized(art.Info),
  warning: art.WarningIcon,
  'warning-modal': sized(art.WarningBig),
  'warningClient-icon': art.WarningClientIcon,
  'cancelorder-icon': art.AlertCancelMember,
  'question-icon': art.QuestionIcon,
  'missing-icon': scenes.MissingPomelinIcon,
  'scan-guest-image': sized(art.GuestScanImage),
  'Load-Icon': notices.LoadIcon,

  'empty-cart': art.EmptyCart,
  'pomelin-empty-cart-icon': art.PomelinEmptyCartIcon,
  'empty-plate': art.EmptyPlate,
  'empty-recent': art.EmptyRecent,
  'empty-fav': art.EmptyFavorites,
  'fav-heart-item': art.EmptyFavorites,
  'no-fav-item': art.WarningIcon,
  'no-order-icon': art.NoOrderIcon,
  pepper: art.Pepper,

  'tomato-splat': sized(art.TomatoSplatIcon),
  'tune-up-image': art.TuneUpApplication,
  'broken-tortilla': art.BrokenTortilla,
  'underconstruction-icon': art.UnderConstruction,
  'app-update-icon': art.AppUpdate,
  'time-update-icon': art.TimeUpdate,
  'no-wifi-icon': art.WifiIssue,
  'under-maintenance': art.UnderMaintenance,
  'force-update': art.ForceUpdate,
  'feature-update': art.FeatureUpdate,

  offer: art.OffersIcon,
  'add-tip-icon': art.AddTipIcon,
  'dollar-icon': art.DollarIcon,
  'dollar-vector-icon': art.DollarVector,
  'pomelin-fees-icon': goods.PomelinFeesIcon,

  'loyalty-level-1-icon': sized(art.LoyaltyLevel1),
  'loyalty-level-2-icon': sized(art.LoyaltyLevel2),
  'loyalty-level-3-icon': sized(art.LoyaltyLevel3),
  'statusTab-drink-icon': scenes.StatusTabDrinkIcon,
  'rightcrown-icon': art.RightCrownIcon,
  'diamond-icon': art.Diamond,
  'gift-icon': art.GiftBox,
  reward: {
    ...controls.DealIcon,
    screens: { [screenNames.rewardCard]: always(({ colors }) => colors.neutrals.offBlack, controls.DealIcon) },
  },
  'reward-container': scenes.RewardContainer,
  'reward-contener-header': art.RewardContainerHeader,
  'reward-left-icon': scenes.RewardLeftIcon,
  'reward-right-icon': scenes.RewardRightIcon,
  'ready-set-save': lettering('READY SET SAVE'),

  Progressbar1: art.Progressbar1,
  Progressbar2: art.Progressbar2,
  Progressbar3: art.ProgressbarThird,
  Progressbar4: art.Progressbar4,
  Progressbar5: art.Progressbar5,
  'confirm-progress-five': art.Progressbar5,
  'confirm-orders-text': art.ConfirmOrdersIcon,
  'confirm-delivery-text': art.ConfirmDeliveryTextIcon,
  'confirmation-order-type-icon': art.ConfirmationOrder,
  'pomelin-confirmation-pickup-icon': art.PomelinConfirmationPickupIcon,
  'meal-to-remember': art.MealToRemember,
  'order-overlay': strips.OrderOverlayImage,

  'obcheck-icon': always(teal, controls.Check),

  'logo-big-icon': sized(art.DoviksLogo),
  'logo-short-icon': lettering('D', red),
  'grey-top-texture': art.Texture,
  'tab-buttom-bg': art.tabbuttonbg,
  'order-confirmation-texture': art.ConfirmationTexture,
  'confirmation-rect-texture': art.ConfirmationRectangleTexture,
  'cart-wave-pattern-top': art.CartWavePatternTop,
  'cart-wave-pattern-bottom': art.CartWavePatternBottom,
  'burritobgtexture-icon': strips.spotted,
} satisfies IconTable;
