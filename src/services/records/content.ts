/*
 * Turns the home page and a page of rich text sections into typed values. The `ui` value of a home
 * module selects its reader, which adds its own fields to the common ones; deals, rewards and
 * products reuse the descriptions of the neighbouring records. Rich text is a tree, so its readers
 * call each other down to the text nodes.
 */
import type {
  CampaignModule,
  FooterPromotionModule,
  GroupOrderModule,
  HeroPromoModule,
  HomeModule,
  HomeTemplate,
  HowItWorks,
  Picture,
  ReordersModule,
  RewardsModule,
  RichTextNode,
  SingleCardModule,
  SuggestionsModule,
} from '@/types/content';
import { suggestedProduct } from './menu';
import { orderProduct } from './order';
import { type Fields, flag, list, oneOf, optional, record, text } from './read';
import { deal, reward } from './rewards';

/**
 * Everything has a default, so a picture without a file is read with an empty `url` and a size of
 * 0 by 0. `icon` wraps these fields in `record`, because `optional` takes a reader.
 */
const picture: Fields<Picture> = {
  file: { url: '', contentType: '', details: { image: { width: 0, height: 0 } } },
};

/**
 * The label of a button may be missing, but its `deeplink` has no default here, unlike in
 * `howItWorks`.
 */
const moduleFields = {
  id: '',
  title: '',
  updatedAt: '',
  ctas: [{ text: '', deeplink: text }],
  tac: '',
  tacLink: '',
} as const;

/** Modules that cannot be read are left out. */
const modules = list<HomeModule>(
  oneOf<HomeModule>('ui', {
    single_card_module: record<SingleCardModule>({
      ...moduleFields,
      ui: text,
      description: '',
      icon: optional(record(picture)),
      style: 'primary',
      expiry: optional(text),
      heading: optional(text),
      celebration: optional(flag),
      entity: [deal],
    }),
    hero_shotGlasses: record<FooterPromotionModule>({
      ...moduleFields,
      ui: text,
      description: '',
      image: picture,
      badge: [text],
    }),
    modal: record<CampaignModule>({
      ...moduleFields,
      ui: text,
      fullScreenTitle: '',
      description: '',
      buttonLabel: '',
      backgroundImage: picture,
      backgroundTakeoverImage: picture,
      expirationDate: '',
    }),
    '2_square_carousel': record<RewardsModule>({ ...moduleFields, ui: text, entity: [reward] }),
    '2_up_carousel': record<SuggestionsModule>({ ...moduleFields, ui: text, entity: [suggestedProduct] }),
    '1_wide_carousel': record<ReordersModule>({
      ...moduleFields,
      ui: text,
      entity: [{ orderDate: '', products: [{ ...orderProduct, subTitle: optional(text), secondCTA: optional(text) }] }],
    }),
    articleModule: record<GroupOrderModule>({ ...moduleFields, ui: text, image: picture }),
    heroPromoModule: record<HeroPromoModule>({
      ...moduleFields,
      ui: text,
      image: picture,
      backgroundImage: picture,
      badge: [text],
      badgeLabel: '',
      badgeVariant: 'primary',
    }),
  }),
);

/**
 * `modules` leaves out what it cannot read, so one bad module does not cost the whole page.
 */
export const page = record<HomeTemplate>({ id: '', name: '', slug: [text], createdAt: '', updatedAt: '', modules });

/**
 * The union is split because the two kinds have different fields: a text has a `value`, a parent
 * has `content`.
 */
type TextNode = Extract<RichTextNode, { nodeType: 'text' }>;
type ParentNode = Exclude<RichTextNode, TextNode>;

/**
 * The reader of `nodeType` ignores its input. With `isTextNode` this turns `{ nodeType:
 * 'paragraph', value: 'Hi' }` into `{ nodeType: 'text', value: 'Hi' }`.
 */
const textNode = record<TextNode>({ nodeType: () => 'text', value: '' });
/**
 * The arrow function in `content` is needed: `parentNode` and `isTextNode` are declared further
 * down, and it looks them up only when a value is read. Naming `parentNode` there directly would
 * throw while the module loads.
 */
const richText: Fields<ParentNode> = {
  nodeType: 'paragraph',
  content: [(value) => (isTextNode(value) ? textNode : parentNode)(value)],
};
const parentNode = record(richText);
/** A node with a value and no content is a text, even if its type says otherwise. */
const isTextNode = (value: unknown) =>
  typeof value === 'object' &&
  value !== null &&
  (('value' in value && !('content' in value)) || ('nodeType' in value && value.nodeType === 'text'));

/**
 * `richText` describes a parent node, so the outermost node of each text is read as one; the
 * choice between text and parent is made for its children.
 */
export const howItWorks = record<HowItWorks>({
  subtitle: '',
  description: richText,
  modules: [
    {
      title: '',
      rewardsTierGroup: [{ badgeVariant: '', badgeLabel: '', description: richText }],
      sections: [{ title: '', description: richText, ctas: [{ text: '', deeplink: '' }] }],
      termsConditionsTitle: '',
      termsConditionsText: richText,
      ctas: [{ text: '', deeplink: '' }],
    },
  ],
});
