/** The answers of the content service. */
import type { OrderProduct } from './order.ts';
import type { SuggestedProduct } from './product.ts';
import type { Deal, Reward } from './rewards.ts';

export interface HomeTemplate {
  id: string;
  name: string;
  slug: string[];
  createdAt: string;
  updatedAt: string;
  modules: HomeModule[];
}

/** A module of a page. `ui` is its layout. */
export type HomeModule =
  | SingleCardModule
  | FooterPromotionModule
  | CampaignModule
  | RewardsModule
  | SuggestionsModule
  | ReordersModule
  | GroupOrderModule
  | HeroPromoModule;

export interface Picture {
  file: { url: string; contentType: string; details: { image: { width: number; height: number } } };
}

export interface CallToAction {
  text: string;
  /** A path in the app, such as "/deals", or an "https:" address. */
  deeplink: string;
}

interface ModuleBase<Ui extends string> {
  id: string;
  ui: Ui;
  title: string;
  updatedAt: string;
  ctas: CallToAction[];
  /** The terms in short, and the address of the full text. */
  tac: string;
  tacLink: string;
}

export type ColourVariant = 'primary' | 'secondary' | 'tertiary' | 'quaternary';

/** "{$Deal.Name}" in `title` stands for the first deal. */
export interface SingleCardModule extends ModuleBase<'single_card_module'> {
  description: string;
  /** Without it, `heading` and `celebration` are shown. */
  icon?: Picture;
  style: ColourVariant | 'deals-style' | 'rewards-style';
  expiry?: string;
  heading?: string;
  celebration?: boolean;
  entity: Deal[];
}

export interface FooterPromotionModule extends ModuleBase<'hero_shotGlasses'> {
  description: string;
  image: Picture;
  badge: string[];
}

/** Opens automatically, once for each `updatedAt`. */
export interface CampaignModule extends ModuleBase<'modal'> {
  fullScreenTitle: string;
  description: string;
  buttonLabel: string;
  backgroundImage: Picture;
  backgroundTakeoverImage: Picture;
  /** Shown as it is. */
  expirationDate: string;
}

export interface RewardsModule extends ModuleBase<'2_square_carousel'> {
  /** If it is empty, the app loads the member's own list. */
  entity: Reward[];
}

export interface SuggestionsModule extends ModuleBase<'2_up_carousel'> {
  entity: SuggestedProduct[];
}

export interface ReorderProduct extends OrderProduct {
  subTitle?: string;
  secondCTA?: string;
}

export interface ReordersModule extends ModuleBase<'1_wide_carousel'> {
  /** `orderDate` is "YYYYMMDD HH:mm". */
  entity: { orderDate: string; products: ReorderProduct[] }[];
}

/** Invites to a group order. */
export interface GroupOrderModule extends ModuleBase<'articleModule'> {
  image: Picture;
}

/** On the menu, not on the home page. */
export interface HeroPromoModule extends ModuleBase<'heroPromoModule'> {
  image: Picture;
  backgroundImage: Picture;
  badge: string[];
  badgeLabel: string;
  badgeVariant: ColourVariant;
}

export type RichTextNode =
  { nodeType: 'text'; value: string } | { nodeType: 'document' | 'paragraph'; content: RichTextNode[] };

/** The explanation of the rewards programme. */
export interface HowItWorks {
  subtitle: string;
  description: RichTextNode;
  modules: HowItWorksModule[];
}

export interface HowItWorksModule {
  title: string;
  /** `badgeVariant` is "Primary" for the lower tier. */
  rewardsTierGroup: { badgeVariant: string; badgeLabel: string; description: RichTextNode }[];
  sections: { title: string; description: RichTextNode; ctas: CallToAction[] }[];
  termsConditionsTitle: string;
  termsConditionsText: RichTextNode;
  ctas: CallToAction[];
}
