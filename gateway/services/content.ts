/*
 * Builds the pages that the app shows around the menu and the rewards, from fixed texts for each
 * brand and from current dishes, deals and orders. `/template/:name` picks a page by its name, and
 * a page is put together anew for each call, with nothing kept in between. The home page depends
 * on the brand, the account and the chosen restaurant. Its modules share their basic fields
 * through `moduleFields`, and the order of the modules differs for guests and members.
 */
import { createHash } from 'node:crypto';
import { Hono } from 'hono';
import type {
  CallToAction,
  HomeModule,
  HomeTemplate,
  HowItWorks,
  Picture,
  RichTextNode,
} from '../../src/types/content.ts';
import { dealsFor, rewardsOf } from '../accounts/offers.ts';
import { failure, success } from '../answers.ts';
import type { BrandContext, BrandEnv } from '../caller.ts';
import { ordersOf } from '../carts/cartDatabase.ts';
import { isOffered, suggestedProducts } from '../menu/brandMenu.ts';
import { picturePath } from '../pictures/pictureNames.ts';
import type { BrandName, BrandState } from '../state.ts';
import { findStore } from '../stores/stores.ts';
import { webPage } from './webPages.ts';

/**
 * `satisfies` demands an entry for each brand but keeps the exact shape of the texts. A text that
 * only one brand has is therefore a type error where a page reads it, so new keys belong in both.
 * `{$Deal.Name}` is a placeholder that goes out as it is; nothing here fills it in.
 */
const texts = {
  pomelin: {
    deal: '{$Deal.Name}',
    useDeal: 'use deal',
    join: 'join to use it',
    allDeals: 'view all',
    menu: 'see the menu',
    shots: {
      title: 'small glass, big morning',
      text: 'ginger, lemon, one gulp. the new shots are here.',
      badge: 'new',
    },
    campaign: {
      title: 'summer in a cup',
      fullScreenTitle: 'summer in a cup, all winter long',
      text: 'pineapple, passion fruit and coconut are back.',
      button: 'take a look',
    },
    rewards: 'treats for your points',
    picks: 'pomelin popular picks',
    recents: 'have it again',
    terms: 'terms and conditions apply.',
    promotion: 'sweet deals for your monday',
    birthday: {
      title: 'we are ten',
      text: 'a dollar off anything: blow out a candle with us.',
      expiry: 'until sunday',
      heading: 'happy birthday to us',
    },
    groupOrder: {
      title: 'one order for everybody',
      text: 'start a group order and send the link around.',
      button: 'order together',
    },
  },
  doviks: {
    deal: 'Pick it, order, eat, save. In that order.',
    useDeal: 'USE DEAL',
    join: 'JOIN TO USE IT',
    allDeals: 'VIEW ALL',
    menu: 'EXPLORE MENU',
    shots: {
      title: 'THREE TACOS. ZERO PLANS.',
      text: 'Build an Ember Trio your way: twins, strangers or both.',
      badge: 'New',
    },
    campaign: {
      title: 'BOWLS WITH BITE',
      fullScreenTitle: 'BOWLS WITH BITE',
      text: 'Straight off the coals and into the bowl.',
      button: 'SHOW ME',
    },
    rewards: 'REWARDS FOR POINTS',
    picks: 'Dovik’s Popular Picks',
    recents: 'ONE MORE TIME',
    terms: 'Terms and conditions apply.',
    promotion: 'DOVIK MONDAY IS ON',
    birthday: {
      title: 'TEN YEARS OF FIRE',
      text: 'A dollar off anything: come and get it.',
      expiry: 'Until Sunday',
      heading: 'Happy birthday to us',
    },
    groupOrder: {
      title: 'ONE ORDER. ALL OF YOU.',
      text: 'Start a group order and send the link around.',
      button: 'ORDER TOGETHER',
    },
  },
} satisfies Record<BrandName, object>;

/**
 * The size is stated by hand and not read from the drawing, so it has to be kept in step with the
 * picture. The content type is fixed, so a picture that is not an SVG needs fields of its own.
 */
const picture = (name: string, width: number, height: number): Picture => ({
  file: { url: picturePath(name), contentType: 'image/svg+xml', details: { image: { width, height } } },
});

/** The fields of every module. */
const moduleFields = <Ui extends string>(c: BrandContext, ui: Ui, title: string, ...ctas: CallToAction[]) => ({
  id: `${c.var.brand.name}-${ui}`,
  ui,
  title,
  updatedAt: editedAt(c.var.brand),
  ctas,
  tac: texts[c.var.brand.name].terms,
  tacLink: webPage(c, 'terms-and-conditions'),
});

/** All pages were last edited on the morning of the day when the gateway started. */
const editedAt = ({ startedAt }: BrandState) => `${new Date(startedAt).toISOString().slice(0, 10)}T06:00:00.000Z`;

/**
 * The id joins the brand and the name. The menu page's name already contains the brand, so its id
 * becomes `pomelin-pomelin-menu-app`.
 */
const createPage = (brand: BrandState, name: string, modules: HomeModule[]): HomeTemplate => ({
  id: `${brand.name}-${name}`,
  name,
  slug: [name],
  createdAt: editedAt(brand),
  updatedAt: editedAt(brand),
  modules,
});

/** The caller's home page, with the availability of dishes at the chosen restaurant. */
const homePage = (c: BrandContext): HomeTemplate => {
  const { brand, account } = c.var;
  const brandTexts = texts[brand.name];
  // A missing or unknown `locationId` does not fail the call: the page is still built, with an
  // empty restaurant id for the availability checks.
  const storeId = findStore(brand.stores, c.req.query('locationId'))?.vxltId ?? '';
  const isAvailable = (id: string) => isOffered(brand.menu, storeId, id);
  const toMenu = { text: brandTexts.menu, deeplink: '/menu' };
  const toGroupOrder = { text: brandTexts.groupOrder.button, deeplink: '/group-order' };
  // Two modules use this list: the deal card takes all of it, the birthday card only the first.
  // `slice(0, 1)` gives an empty list if there are no deals, where `deals[0]` would give
  // undefined.
  const deals = dealsFor(brand, account);

  const suggestions: HomeModule = {
    ...moduleFields(c, '2_up_carousel', brandTexts.picks, toMenu),
    entity: suggestedProducts(brand.menu).map((product) => ({ ...product, isAvailable: isAvailable(product.id) })),
  };
  // `moduleFields` makes ids from the brand and `ui`, such as `doviks-modal`. `single_card_module`
  // and `hero_shotGlasses` both appear twice, so the second of each sets its own `id`. That has to
  // come after the spread, which would otherwise overwrite it.
  const others: HomeModule[] = [
    {
      ...moduleFields(
        c,
        'single_card_module',
        '{$Deal.Name}',
        account ? { text: brandTexts.useDeal, deeplink: '/deals' } : { text: brandTexts.join, deeplink: '/signup' },
        { text: brandTexts.allDeals, deeplink: '/viewdeals' },
      ),
      description: brandTexts.deal,
      icon: picture(`home-${brand.name}-deal`, 96, 96),
      style: 'primary',
      entity: deals,
    },
    {
      ...moduleFields(c, 'single_card_module', brandTexts.birthday.title, toMenu),
      id: `${brand.name}-celebration`,
      description: brandTexts.birthday.text,
      style: 'tertiary',
      expiry: brandTexts.birthday.expiry,
      heading: brandTexts.birthday.heading,
      celebration: true,
      entity: deals.slice(0, 1),
    },
    {
      ...moduleFields(c, 'hero_shotGlasses', brandTexts.shots.title, toMenu),
      description: brandTexts.shots.text,
      image: picture(`home-${brand.name}-shots`, 320, 220),
      badge: [brandTexts.shots.badge],
    },
    {
      ...moduleFields(c, 'hero_shotGlasses', brandTexts.groupOrder.title, toGroupOrder),
      id: `${brand.name}-together`,
      description: brandTexts.groupOrder.text,
      image: picture(`home-${brand.name}-campaign`, 320, 164),
      badge: [],
    },
    {
      ...moduleFields(c, 'modal', brandTexts.campaign.title, toMenu),
      fullScreenTitle: brandTexts.campaign.fullScreenTitle,
      description: brandTexts.campaign.text,
      buttonLabel: brandTexts.campaign.button,
      backgroundImage: picture(`home-${brand.name}-campaign`, 320, 164),
      backgroundTakeoverImage: picture(`home-${brand.name}-takeover`, 360, 800),
      expirationDate: '',
    },
    { ...moduleFields(c, '2_square_carousel', brandTexts.rewards), entity: rewardsOf(brand) },
  ];
  const invitation: HomeModule = {
    ...moduleFields(c, 'articleModule', brandTexts.groupOrder.title, toGroupOrder),
    image: picture(`home-${brand.name}-campaign`, 320, 164),
  };
  // Guests get no list of earlier orders, so the suggestions open their page. For members they
  // move down behind the other modules.
  if (!account) return createPage(brand, 'homepage', [suggestions, ...others, invitation]);

  // Orders without products are dropped before the first five are taken, so they do not use up a
  // place. With no orders left, the module stays on the page with an empty list.
  const orders = ordersOf(brand.database, account.profile.user_id).filter(({ products }) => products.length > 0);
  // `isAvailable` comes after the spread and is worked out for the restaurant chosen now, not for
  // the one of the old order.
  const recents: HomeModule = {
    ...moduleFields(c, '1_wide_carousel', brandTexts.recents),
    entity: orders.slice(0, 5).map(({ created, products }) => ({
      orderDate: created,
      products: products.map((line) => ({ ...line, isAvailable: isAvailable(line.chainproductId) })),
    })),
  };
  return createPage(brand, 'homepage', [recents, ...others, suggestions, invitation]);
};

const menuPage = (c: BrandContext): HomeTemplate => {
  const { brand } = c.var;
  const brandTexts = texts[brand.name];
  // The brands' pictures differ in size. A brand other than pomelin gets the doviks picture, so a
  // further brand needs its own case here.
  const image =
    brand.name === 'pomelin' ? picture('home-pomelin-menu', 128, 200) : picture('home-doviks-menu', 320, 166);
  return createPage(brand, `${brand.name}-menu-app`, [
    {
      ...moduleFields(c, 'heroPromoModule', brandTexts.promotion, { text: brandTexts.useDeal, deeplink: '/deals' }),
      image,
      backgroundImage: image,
      badge: [brandTexts.shots.badge],
      badgeLabel: brandTexts.shots.badge,
      badgeVariant: 'primary',
    },
  ]);
};

/**
 * Each argument becomes a paragraph with a single text node. Without arguments, the document has
 * an empty `content`.
 */
const richText = (...paragraphs: string[]): RichTextNode => ({
  nodeType: 'document',
  content: paragraphs.map((value) => ({ nodeType: 'paragraph', content: [{ nodeType: 'text', value }] })),
});

/**
 * Both brands get the same words, and only the links depend on the call. The figures are plain
 * text, not taken from any calculation: at 10 points for a dollar, the 1,200 points for Gold mean
 * 120 dollars within a year. If the rules for points change, these sentences have to be changed by
 * hand.
 */
const howItWorks = (c: BrandContext): HowItWorks => ({
  subtitle: 'Eat, earn, repeat',
  description: richText('Every dollar you spend earns 10 points. Points turn into food.'),
  modules: [
    {
      title: 'Tiers',
      rewardsTierGroup: [
        {
          badgeVariant: 'Primary',
          badgeLabel: 'Member',
          description: richText(
            'You start here: 10 points for every dollar, a treat on your birthday and deals of your own.',
          ),
        },
        {
          badgeVariant: 'Gold',
          badgeLabel: 'Gold Member',
          description: richText(
            'Earn 1,200 points within a year and you get more deals, and the new dishes before anyone else.',
          ),
        },
      ],
      sections: [
        {
          title: 'Missing points?',
          description: richText(
            'Scan the code on your receipt within 7 days and the points are yours.',
            'If that does not help, write to us.',
          ),
          ctas: [{ text: 'Contact us', deeplink: webPage(c, 'contact-us') }],
        },
        {
          title: 'How long do points last?',
          description: richText('A year from your last order.'),
          ctas: [],
        },
      ],
      termsConditionsTitle: 'Terms & Conditions',
      termsConditionsText: richText(
        'Points have no cash value and cannot be passed on.',
        'One offer can be used for each order.',
        'We may change the programme, and will tell you 30 days before we do.',
      ),
      ctas: [{ text: 'Terms & Conditions', deeplink: webPage(c, 'terms-and-conditions') }],
    },
  ],
});

/**
 * `lastupdated` answers with the first 12 hex digits of a hash over the whole home page, not with
 * a date. It changes as soon as anything on the page does, such as a dish's availability or a new
 * order. Since the page depends on the caller and on `locationId`, two values can only be compared
 * if both calls had the same ones.
 */
export const contentService = new Hono<BrandEnv>()
  .get('/template/homepage/lastupdated', (c) =>
    success(
      c,
      createHash('sha1')
        .update(JSON.stringify(homePage(c)))
        .digest('hex')
        .slice(0, 12),
    ),
  )
  .get('/template/:name', (c) => {
    const name = c.req.param('name');
    if (name === 'homepage') return success(c, homePage(c));
    // Only the caller's own brand matches: `doviks-menu-app` asked of pomelin goes on to the last
    // line and ends as 404.
    if (name === `${c.var.brand.name}-menu-app`) return success(c, menuPage(c));
    // Just the ending counts here, so the part of the name before it can be anything.
    return name.endsWith('-app-scan-v2') ? success(c, howItWorks(c)) : failure(c, '404', 'There is no such page.');
  });
