import { taco } from '@/art/pantry';
import { area, line, put, shade, shadow, shine } from '@/art/strokes';
import { Check } from './controls';
import type { Drawing } from './drawing';
import { always, lines, solid, white } from './glyph';
import { GiftIcon, OfferBrandIcon } from './goods';
import { lettering, outline } from './lettering';
import { Cart, RewardsIcon } from './people';
import { LocationIcon } from './places';
import { scene, starry } from './scenes';
import { box, moved } from './shapes';
import { edge, spotted } from './strips';

/** The scenes, marks and logos that icon names stand for, each from where it is drawn. */

export {
  EmptyCart,
  EmptyFavorites,
  EmptyPlate,
  EmptyRecent,
  LocationNotAvailableIcon,
  LocationsMap,
  NoOrderIcon,
} from '@/art/empty';
export {
  FavHeartIcon,
  MapStarIcon,
  NoFavItemIcon,
  NoOrderHistory,
  norecents,
  nosaved,
  PomelinEmptyCartIcon,
} from '@/art/emptyMarks';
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
  BigBell,
  GuestScanImage,
  NotificationBellPepper,
  OnboardingBag,
  OnboardingSun,
  OnboardingTick,
  WelcomeIcon,
} from '@/art/onboarding';
export { ApplePayLargeIcon } from '@/art/payment';
export { DeliveryTruck, HomeArt, Invite } from '@/art/places';
export { BrokenTortilla, TomatoSplatIcon, TuneUpApplication } from '@/art/statusApp';
export {
  AppUpdate,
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

const [red, teal, gold, green, paper] = ['#D54107', '#20CBD4', '#F5C65D', '#10725B', '#F4F1EC'];

export const DoviksLogo: Drawing = { ...lettering('DOVIK', red), size: [84, 24] };
export const PomelinLogo: Drawing = {
  box: '0 0 103 36',
  fill: green,
  shapes: [
    {
      d: 'M3 13.5V31M3 19.5a5.5 5.5 0 1 0 11 0a5.5 5.5 0 1 0-11 0M20.5 19.5a5.5 5.5 0 1 0 11 0a5.5 5.5 0 1 0-11 0M38 14V25M38 18a4 4 0 0 1 8 0V25M46 18a4 4 0 0 1 8 0V25M60.5 19.5H71.5A5.5 5.5 0 1 0 69.7 23.6M78.5 6V25M85.5 14V25M85.5 7.5V7.6M92.5 14V25M92.5 18a3.8 3.8 0 0 1 7.6 0V25',
      line: 3.8,
    },
  ],
};
export const OnboardingPomelinIcon = PomelinLogo;

export const Pepper = scene(
  shadow(60, 106, 40),
  area('M28 34C34 24 48 26 54 36C66 58 82 82 106 92C78 106 24 90 24 46A18 18 0 0 1 28 34Z', red),
  shade('M54 36C66 58 82 82 106 92C96 97 84 98 74 95C56 82 46 60 44 28Q50 30 54 36Z'),
  line('M38 30C36 22 30 17 22 16', 6, '#4E9F4B'),
  shine('M33 44C32 58 38 70 48 78'),
);
export const ExploreMenu = solid(`${box(0, 4, 24, 16, 8)}${moved(outline('MENU').d, 4.4, 10, 0.042)}`);
export const StoreBuildingImage = scene(
  shadow(60, 106, 50),
  area(box(18, 40, 84, 64, 3), paper),
  area(`${box(28, 62, 30, 26, 2)}${box(70, 62, 22, 42, 2)}`, teal),
  area('M14 20H106L112 46H8Z', red),
  area('M30 20H48L46 46H26ZM66 20H84L92 46H70Z', white, 0.85),
);
export const BurritoIcon = lines(
  'M7 11V7.5A5 5 0 0 1 17 7.5V11M10.5 7H10.6M13.5 8.5H13.6M5.5 12.5L8.8 10.5L12 13L15.2 10.5L18.5 12.5L17 21.5H7Z',
);
export const BurittoIcon = BurritoIcon;

export const Texture = edge(paper);
export const ProductFotter = edge(white);
export const CartWavePatternTop = edge(gold);
export const CartWavePatternBottom = edge(gold, 180);
export const ConfirmationRectangleTexture = edge(white);
export const TextureBottom = spotted;
export const tabbuttonbg = spotted;
export const ConfirmationTexture = spotted;
export const RewardContainerHeader = spotted;

export const RightCrownIcon = solid('M3 18.5L1.5 7L7.5 11L12 3.5L16.5 11L22.5 7L21 18.5Z');
export const Diamond = always(gold, solid('M12 2L20.5 12L12 22L3.5 12Z'));
export const GiftBox = GiftIcon;

const step = (drawing: Drawing): Drawing => ({ ...always(teal, drawing), size: [32, 32] });
export const RewardsMediumIcon = step(RewardsIcon);
export const CheckMarkMediumIcon = step(Check);
export const BrandOfferMediumIcon = step(OfferBrandIcon);
export const LocationMediumIcon = step(LocationIcon);
export const CartMediumIcon = step(Cart);

const rank = (...stars: Parameters<typeof starry>): Drawing => ({
  ...scene(shadow(60, 104, 46), ...put(taco, 60, 68, 1), starry(...stars)),
  size: [167, 167],
});
export const LoyaltyLevel1 = rank([60, 14]);
export const LoyaltyLevel2 = rank([40, 16], [80, 16]);
export const LoyaltyLevel3 = rank([24, 24], [60, 12], [96, 24]);
