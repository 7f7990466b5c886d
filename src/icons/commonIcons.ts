import { BurittoIcon, BurritoIcon } from '@/art/brand';
import { EmptyVehicles } from '@/art/empty';
import { norecents, nosaved } from '@/art/emptyMarks';
import {
  BrandOfferMediumIcon,
  CartMediumIcon,
  CheckMarkMediumIcon,
  LocationMediumIcon,
  RewardsMediumIcon,
} from '@/art/loyaltyMarks';
import { WarningCircle } from '@/art/marks';
import { CorrectIcon, CrossColorIcon } from '@/art/marksSigns';
import {
  ConfirmationAwaitIcon,
  ConfirmationCompleteIcon,
  ConfirmationOnTheWayIcon,
  OrderConfirmationIcon,
  PomelinConfirmationPickupIcon,
} from '@/art/statusOrder';
import {
  Await,
  ConfirmationOrder,
  ConfirmationYour,
  OrderText,
  SubmitedText,
  UpOrder,
  WayName,
} from '@/art/statusWords';
import * as arrows from './arrows';
import * as controls from './controls';
import type { IconTable } from './drawing';
import * as goods from './goods';
import * as notices from './notices';
import * as people from './people';
import * as places from './places';
import * as scenes from './scenes';

/** The icons that are the same in both brands. */
export const commonIcons = {
  'chevron-right': arrows.ChevronRight,
  'chevron-left': arrows.ChevronLeft,
  'dropdown-icon': arrows.DropDownIcon,
  'dropup-icon': arrows.DropUpIcon,
  'link-out': arrows.LinkOut,
  openicon: arrows.LinkOut,
  'inverted-triangle': arrows.InvertedTriangleIcon,
  'menu-icon': arrows.MenuIcon,
  list: arrows.ListIcon,

  check: controls.Check,
  'checkmark-circle': controls.Check,
  'checkmark-circle-black': controls.CheckMarkCircleBlack,
  'green-tick': controls.GreenTick,
  'radio-button-active': controls.RadioButtonActive,
  'radio-button-Inactive': controls.RadioButtonInactive,
  'star-notSelected': controls.starIcon,
  deal: controls.DealIcon,
  'plus-icon': controls.PlusIcon,
  'minus-icon': controls.MinusIcon,
  'add-plus': controls.AddPlus,
  close: controls.Close,
  'close-circle': controls.CloseCircle,
  'close-without-fill': controls.CloseWithoutFill,
  close18x18: controls.Close18x18,
  cross: controls.CrossIcon,
  edit: controls.EditIcon,
  'remove-icon': controls.RemoveIcon,
  eye: controls.EyeIcon,
  'eye-without-stroke': controls.EyeIconWithoutStroke,
  'lock-outline': controls.LockOutline,
  'unlock-icon': goods.UnLockIcon,
  doticon: controls.DotIcon,

  'location-solid': places.LocationSolidIcon,
  delivery: places.Delivery,
  'pickup-icon': places.PickUpIcon,
  'drive-thru': places.DriveThru,
  'delivery-icon': places.DeliveryIcon,
  'calender-icon': places.CalenderIcon,
  bookmark: places.BookmarkIcon,
  search: places.Search,
  nosaved: nosaved,
  'empty-vehicles': EmptyVehicles,
  'no-recents': norecents,

  home: people.HomeIcon,
  order: people.OrderIcon,
  scan: people.ScanIcon,
  rewards: people.RewardsIcon,
  cart: people.Cart,
  user: people.User,
  vehicle: people.VehicleIcon,

  error: notices.ErrorIcon,
  'info-iicon': notices.InfoIIcon,
  'notification-small': notices.NotificationSmallIcon,
  'badge-icon': notices.BadgeIcon,
  'warning-circle': WarningCircle,
  'correct-icon': CorrectIcon,
  'cross-color': CrossColorIcon,
  'image-unavailable': notices.ImageUnavailable,
  'facebook-icon': notices.FacebookIcon,
  'apple-icon': notices.AppleIcon,
  'face-id-scan': notices.FaceIdScan,
  'touch-id-scan': notices.TouchIdScan,
  camera: notices.CameraIcon,
  'camera-error': notices.CameraErrorIcon,

  'allergen-icon': goods.AllergenIcon,
  'peanut-icon': goods.PeanutIcon,
  'birthday-reward-icon': goods.BirthdayIcon,
  'get-reward-icon': goods.GiftIcon,
  'signupreward-icon': goods.GiftIcon,
  'money-icon': goods.MoneyIcon,
  'juices-icon': scenes.JuicesIcon,
  'smoothies-icon': scenes.JuicesIcon,
  'rewards-medium': RewardsMediumIcon,
  'checkmark-medium': CheckMarkMediumIcon,
  'brandoffer-medium': BrandOfferMediumIcon,
  'location-medium': LocationMediumIcon,
  'cart-medium': CartMediumIcon,

  Await: Await,
  uporder: UpOrder,
  'way-name': WayName,
  'order-text': OrderText,
  'submited-text': SubmitedText,
  'confirmation-your': ConfirmationYour,
  'confirmation-order': ConfirmationOrder,
  'order-confirmation-icon': OrderConfirmationIcon,
  'confirmation-await-icon': ConfirmationAwaitIcon,
  'confirmation-pickup-icon': PomelinConfirmationPickupIcon,
  'confirmation-onthe-way-icon': ConfirmationOnTheWayIcon,
  'confirmation-complete-icon': ConfirmationCompleteIcon,
  'burrito-icon': BurritoIcon,
  'buritto-icon': BurittoIcon,
} satisfies IconTable;
