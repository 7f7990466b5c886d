/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import { PomelinLogo } from '@/art/brandLogos';
import { cup, phone, star, taco, wrench } from '@/art/pantry';
import { area, line, put, shadow } from '@/art/strokes';
import { ConfirmationRectangleTexture, strip, tear } from '@/art/textures';
import { grill, ground, scatterOver } from '@/art/texturesScattered';
import type { Drawing } from '@/icons/drawing';
import { always, nearBlack, solid, textIcon, white } from '@/icons/glyph';
import { AllergenIcon } from '@/icons/goods';
import { outline } from '@/icons/lettering';
import { InfoIIcon } from '@/icons/notices';
import { box, ellipse } from '@/icons/shapes';

export { LocationNotAvailableIcon as LocationNotAvailableArt } from '@/art/empty';
export { Dollar as Symbol, Number1 as ObIconOne } from '@/art/lettering';
export { RightCrownIcon as RightSubHeadGraphics } from '@/art/loyalty';
export { WarningClientIcon as WarningModalIcon } from '@/art/marks';
export { PomelinConfirmationPickupIcon as ConfirmationPickupIcon } from '@/art/statusOrder';
export { Progressbar5 as ConfirmProgressFive } from '@/art/statusSteps';
export { DropDownIcon as DownArrow, LinkOut as LinkIcon, LinkOut as OpenIcon } from '@/icons/arrows';
export {
  AddPlus as AddPlusIcon,
  Check as CheckmarkCircle,
  Check as ObCheckIcon,
  CheckMarkCircleBlack as CheckMarkMediumBlackArt,
  DealIcon as RewardIcon,
  MinusIcon as QuantityMinusIcon,
  PlusIcon as QuantityAddIcon,
  RemoveIcon as PomelinRemoveIcon,
} from '@/icons/controls';
export {
  BirthdayIcon as BirthdayRewardIcon,
  GiftIcon as GetRewardsIcon,
  GiftIcon as SignUpRewardIconpomelin,
  PeanutIcon as PeanutAllergen,
} from '@/icons/goods';
export {
  ImageUnavailable as DummyImage,
  ImageUnavailable as DummyImage2,
  InfoIIcon as GroupOrderInfo,
} from '@/icons/notices';
export {
  AccountIcon as WelcomeCreateAnAccount,
  AccountIcon as WelcomeSignIn,
  ScanIcon as ScanPrimary,
  SmileyIcon as WelcomeAsGuest,
} from '@/icons/people';
export { LocationIcon as PomelinLocationIcon, LocationIcon as StoreSearchLocationIcon } from '@/icons/places';
export {
  JuicesIcon as SmoothiesIcon,
  StatusTabDrink2 as StatusDrink2,
  StatusTabDrink3 as StatusDrink3,
  StatusTabDrinkIcon as StatusTabDrink,
} from '@/icons/scenes';
export { Texture as GrayTopTexture, WelcomeIcon as WelcomeIconbelow } from './art';
export {
  AlmondIcon as AlmondAllergen,
  CoconutIcon as CoconutAllergen,
  EggIcon as EggAllergen,
  LoadIcon as ActivityIndicatorIcon,
  MilkIcon as MilkAllergen,
  SoyaIcon as SoyAllergen,
  WheatIcon as WheatAllergen,
} from './symbols';

/**
 * Shared by the info icon, the green crown and the leaf on the bag, so a new value recolours all
 * three.
 */
const green = '#10725B';

/**
 * Also used by the icon tables, as `info-green-icon` and as the look of `info-small-icon` on one
 * pomelin screen.
 */
export const InfoGreenIcon = always(green, InfoIIcon);

/** A switch that is on, with the allergen icon as its knob. */
export const AllergenSwitch: Drawing = {
  box: '0 0 44 24',
  size: [44, 24],
  shapes: [line(box(1, 1, 42, 22, 11), 2), ...put(AllergenIcon.shapes, 21.6, 1.2, 0.9)],
};

/**
 * The path runs from the lower left over three tips, the middle one highest at y 3.5, and `Z`
 * closes the flat base. It is symmetric about x 12: opposite points add up to 24, as 1.5 and 22.5
 * do, so a change on one side needs its mirror on the other.
 */
const crown = solid('M4 19.5L1.5 6.5L7.5 11L12 3.5L16.5 11L22.5 6.5L20 19.5Z');
/**
 * The three crowns share one outline and differ only in colour.
 */
export const BlueCrown = always('#20CBD4', crown);
export const GreenCrown = always(green, crown);
export const WhiteCrown = always(white, crown);

/** A black medal. */
export const LoyaltyBlack: Drawing = {
  box: '0 0 120 150',
  size: [120, 150],
  shapes: [
    area('M34 84L22 144L44 132L60 96L76 132L98 144L86 84z', '#D54107'),
    area(ellipse(60, 56, 50), nearBlack),
    ...put([area(star(30), '#F5C65D')], 60, 58),
  ],
};

/** A medal and a wrench. */
export const LoyaltyMaintenance: Drawing = {
  box: '0 0 150 150',
  size: [150, 150],
  shapes: [...put(LoyaltyBlack.shapes, 4, 0), ...put(wrench('#A9B3B8'), 112, 96, 1.05, 20)],
};

/**
 * The shadow stands first in the list so that the taco is painted over it.
 */
export const TacoImage: Drawing = {
  box: '0 0 120 100',
  size: [120, 100],
  shapes: [shadow(60, 90, 44), ...put(taco, 62, 50)],
};

/** A word in the grill brand's display font. */
const lettering = (word: string, fill?: string): Drawing => {
  // The width of the outlined word goes into the box while the height stays 100, so a longer word
  // gets a wider box and not smaller letters.
  const { width, d } = outline(word);
  return { box: `0 0 ${width} 100`, fill, shapes: [{ d }] };
};
/**
 * Without a second argument `fill` is undefined, so this drawing names no colour of its own,
 * unlike the logo below.
 */
export const ReadySetSave = lettering('READY SET SAVE');
export const LogoShortIcon = lettering('D', '#D54107');

/**
 * Each pair joins a text key with the name of a text style. The words are not written here, so new
 * wording belongs to the texts behind the keys.
 */
export const WelcomeMessage = textIcon(
  ['onboarding.welcomeBigText', 'headLine1'],
  ['onboarding.welcomeSmallText', 'body2'],
);

/**
 * The size comes after the spread and so replaces the logo's own. Shapes and box are shared, so a
 * change to the logo shows here too.
 */
export const OnboardingPomelinIcon: Drawing = { ...PomelinLogo, size: [164, 60] };

/** A bag in the icon's colour with a leaf on it. */
export const OnboardingBag: Drawing = {
  box: '0 0 100 160',
  size: [100, 160],
  shapes: [
    line('M28 44V26a13 13 0 0 1 26 0v18M46 44V26a13 13 0 0 1 26 0v18', 3),
    line('M6 44h74v112h-74zM80 44l14 12v88l-14 12', 3),
    area('M43 128C16 112 20 84 43 70C66 84 70 112 43 128z', green),
    line('M43 128C16 112 20 84 43 70C66 84 70 112 43 128zM43 118V88', 3, '#F5592C'),
  ],
};

/**
 * The offset 60, 60 is the middle of the 120 by 120 box. Another box needs another offset, as the
 * phone below has 70 for 140.
 */
export const ObCupIcon: Drawing = { box: '0 0 120 120', shapes: put(cup('#F7B144', '#F5804B'), 60, 60) };
export const ObMobileIcon: Drawing = { box: '0 0 140 140', shapes: put(phone('#20CBD4'), 70, 70) };
/**
 * A stroke 4 wide around y 3 covers y 1 to 5, inside the height of 6. Both ends stay 3 short of
 * the box, since 192 is 195 - 3.
 */
export const ObLineIcon: Drawing = { box: '0 0 195 6', size: [195, 6], shapes: [line('M3 3H192', 4)] };

/** Waves above and below a list, in the icon's colour. */
export const IntersectTopTertiary: Drawing = { ...ConfirmationRectangleTexture, defaultFill: '#9CA023' };
/**
 * Turning by 180 degrees moves the waves to negative coordinates, and the offset brings them back:
 * a point x, y lands at 375 - x, 6 - y. Box and default colour come from the top drawing, so the
 * two stay a pair.
 */
export const IntersectBottomTertiary: Drawing = {
  ...IntersectTopTertiary,
  shapes: put(IntersectTopTertiary.shapes, 375, 6, 1, 180),
};

/**
 * The box and the torn shape repeat 375 and 8 and must change together. The width follows the
 * container, while the height stays 8.
 */
export const BlackTopTexture = strip('0 0 375 8', ['100%', 8], tear(375, 8, nearBlack));
export const BlueTopTexture = strip('0 0 375 8', ['100%', 8], tear(375, 8, '#20CBD4'));

/**
 * Drawn around x 0, from -8 to 8. The first part is the filling; the second is the wrap, whose
 * sides end at y 10, where an arc of radius 8 rounds the bottom down to y 18.
 */
const burrito = 'M-8-7C-13-13-6-18-3-13C-3-19 3-19 3-13C6-18 13-13 8-7zM-8-4L8-6V10A8 8 0 0 1-8 10z';
/**
 * The head spans y -13 to -1 and the shoulders peak near y 1.75, so a small gap parts them. The
 * whole is centred on 0, 0.
 */
const person = `${ellipse(0, -7, 6)}M-11 13C-11-2 11-2 11 13z`;
/**
 * Comes first in each `ground` call that uses it, so that the pattern lies on top.
 */
const grey = area(box(0, 0, 375, 208), '#DCD9D4');

/** For a coloured background. */
export const BurritoBgTexture = ground(...scatterOver([burrito], false));
/**
 * `grill` is a ready list of shapes, so it is spread as it is, while the single paths around it go
 * through `scatterOver` first.
 */
export const BgGrayTexture = ground(grey, ...grill);
export const GrayDotBgTexture = ground(grey, ...scatterOver([ellipse(0, 0, 8)], false));
export const MemberNotAvailableBgTexture = ground(grey, ...scatterOver([person], false));
