import type {
  CampaignModule,
  FooterPromotionModule,
  GroupOrderModule,
  HeroPromoModule,
  HomeModule,
  HomeTemplate,
  Picture,
  ReordersModule,
  RewardsModule,
  SingleCardModule,
  SuggestionsModule,
} from '@/types/content';
import { suggestedProduct } from './menu';
import { orderProduct } from './order';
import { type Fields, flag, list, maybe, oneOf, record, text } from './read';
import { deal, reward } from './rewards';

const picture: Fields<Picture> = {
  file: { url: '', contentType: '', details: { image: { width: 0, height: 0 } } },
};

const base = { id: '', title: '', updatedAt: '', ctas: [{ text: '', deeplink: text }], tac: '', tacLink: '' } as const;

/** Modules that cannot be read are left out. */
const modules = list<HomeModule>(
  oneOf<HomeModule>('ui', {
    single_card_module: record<SingleCardModule>({
      ...base,
      ui: text,
      description: '',
      icon: maybe(record(picture)),
      style: 'primary',
      expiry: maybe(text),
      heading: maybe(text),
      celebration: maybe(flag),
      entity: [deal],
    }),
    hero_shotGlasses: record<FooterPromotionModule>({
      ...base,
      ui: text,
      description: '',
      image: picture,
      badge: [text],
    }),
    modal: record<CampaignModule>({
      ...base,
      ui: text,
      fullScreenTitle: '',
      description: '',
      buttonLabel: '',
      backgroundImage: picture,
      backgroundTakeoverImage: picture,
      expirationDate: '',
    }),
    '2_square_carousel': record<RewardsModule>({ ...base, ui: text, entity: [reward] }),
    '2_up_carousel': record<SuggestionsModule>({ ...base, ui: text, entity: [suggestedProduct] }),
    '1_wide_carousel': record<ReordersModule>({
      ...base,
      ui: text,
      entity: [{ orderDate: '', products: [{ ...orderProduct, subTitle: maybe(text), secondCTA: maybe(text) }] }],
    }),
    articleModule: record<GroupOrderModule>({ ...base, ui: text, image: picture }),
    heroPromoModule: record<HeroPromoModule>({
      ...base,
      ui: text,
      image: picture,
      backgroundImage: picture,
      badge: [text],
      badgeLabel: '',
      badgeVariant: 'primary',
    }),
  }),
);

export const page = record<HomeTemplate>({ id: '', name: '', slug: [text], createdAt: '', updatedAt: '', modules });
