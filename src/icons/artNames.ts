/** The scenes, marks and logos that icon names stand for, each from where it is drawn. */

export * from '@/art/brand';
export { DoviksLogo, PomelinLogo } from '@/art/brandLogos';
export {
  EmptyCart,
  EmptyFavorites,
  EmptyPlate,
  EmptyRecent,
  EmptyVehicles,
  LocationNotAvailableIcon,
  LocationsMap,
  NoOrderIcon,
} from '@/art/empty';
export {
  FavHeartIcon,
  MapStarIcon,
  NoFavItemIcon,
  NoOrderHistory,
  NoPlaceMark,
  norecents,
  nosaved,
  PlaceMark,
  PlateMark,
  PomelinEmptyCartIcon,
} from '@/art/emptyMarks';
export { Diamond, GiftBox, RightCrownIcon } from '@/art/loyalty';
export {
  BrandOfferMediumIcon,
  CartMediumIcon,
  CheckMarkMediumIcon,
  LocationMediumIcon,
  RewardsMediumIcon,
} from '@/art/loyaltyMarks';
export * from '@/art/loyaltyRanks';
export {
  AlertCancelMember,
  Info,
  QuestionIcon,
  WarningBig,
  WarningCircle,
  WarningClientIcon,
  WarningIcon,
} from '@/art/marks';
export { AddTipIcon, DollarIcon, DollarVector, OffersIcon } from '@/art/marksMoney';
export { CorrectIcon, CrossColorIcon, HeartIcon } from '@/art/marksSigns';
export {
  GuestScanImage,
  OnboardingSun,
  OnboardingTick,
  WelcomeIcon,
} from '@/art/onboarding';
export { ApplePayLargeIcon } from '@/art/payment';
export { DeliveryTruck, HomeArt, Invite } from '@/art/places';
export { BrokenTortilla, TomatoSplatIcon, TuneUpApplication } from '@/art/statusApp';
export {
  AppUpdate,
  Failed,
  FeatureUpdate,
  ForceUpdate,
  TimeUpdate,
  UnderConstruction,
  UnderMaintenance,
  WifiIssue,
} from '@/art/statusMarks';
export {
  ConfirmationAwaitIcon,
  ConfirmationCompleteIcon,
  ConfirmationOnTheWayIcon,
  OrderConfirmationIcon,
  PomelinConfirmationPickupIcon,
} from '@/art/statusOrder';
export * from '@/art/statusSteps';
export * from '@/art/statusWords';
export {
  CartWavePatternBottom,
  CartWavePatternTop,
  ConfirmationRectangleTexture,
  ProductFotter,
  Texture,
} from '@/art/textures';
export * from '@/art/texturesScattered';
