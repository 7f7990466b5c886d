/*
 * Turns the list of content modules into components, choosing one by the module's ui value and
 * skipping kinds it does not know. Links become press handlers that take account of membership and
 * group order, and dishes are added only after confirmFirst. The outer component owns one set of
 * offer sheets, which deals and rewards in the list open through the shared offers object. When
 * the page belongs to another restaurant, modules with dishes are left out and the others stay.
 */
import { View } from 'react-native';
import { ErrorBoundary } from '@/components/ErrorBoundary';
import { isPromotionForGuests } from '@/components/menu/promotion';
import { QELSuggestedCell } from '@/components/menu/QELSuggestedCell';
import { QELLoyaltyCarousel } from '@/components/offers/QELLoyaltyCarousel';
import { useOfferSheets } from '@/components/offers/useOfferSheets';
import { sessionValues } from '@/config/sessionValues';
import { navigate } from '@/hooks/rootNavigation';
import { useAppSelector } from '@/hooks/store';
import { useIsMember } from '@/hooks/useIsMember';
import { useLoadIfMember } from '@/hooks/useLoadIfMember';
import { useOfferCards, useRewards } from '@/hooks/useRewards';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { dealCard, rewardCard } from '@/store/loyalty/cards';
import { suggestionsNotInCart } from '@/store/menu/products';
import { homeStyles } from '@/styles/home';
import { useTheme } from '@/theme/ThemeProvider';
import type { CallToAction, HomeModule } from '@/types/content';
import type { RewardCard } from '@/types/rewards';
import { type ConfirmFirst, linkAction, openMenu } from './links';
import { QELCampaignPromotional } from './QELCampaignPromotional';
import { QELCardWrapperFooterPromotion } from './QELCardWrapperFooterPromotion';
import { QELGroupOrder } from './QELGroupOrder';
import { QELSingleCardModule } from './QELSingleCardModule';
import { RecentDishes } from './RecentDishes';

interface Actions {
  confirmFirst: ConfirmFirst;
  /** Called when a dish is in the cart, or with the reason why it is not. */
  onAdded: (refusal?: string) => void;
}

interface Props extends Actions {
  modules: readonly HomeModule[];
  /** If false, the page's dishes belong to another restaurant. */
  isOfSelectedStore: boolean;
}

/** The modules of the home page. An error in one does not affect the others. */
export const HomeModules = ({ modules, isOfSelectedStore, ...actions }: Props) => {
  const { theme } = useTheme();
  // Created once for the whole list and drawn after it, so a sheet is not tied to the error
  // boundary of the module that opened it.
  const offers = useOfferSheets();
  // The position comes from the full list, before modules are left out. With three modules and the
  // second one hidden, the third keeps position 2, and so its key and state.
  return (
    <View style={homeStyles(theme).modules}>
      {modules.map(
        (module, position) =>
          (isOfSelectedStore || !dishModules.has(module.ui)) && (
            // biome-ignore lint/suspicious/noArrayIndexKey: two modules can have the same id
            <ErrorBoundary key={`${position} ${module.id}`}>
              <Module module={module} offers={offers} {...actions} />
            </ErrorBoundary>
          ),
      )}
      {offers.sheets}
    </View>
  );
};

/**
 * A new kind of module that shows a restaurant's dishes must be added here, or its dishes would
 * stay visible after the guest changes restaurant.
 */
const dishModules: ReadonlySet<HomeModule['ui']> = new Set(['1_wide_carousel', '2_up_carousel']);

interface ModuleProps extends Actions {
  module: HomeModule;
  offers: ReturnType<typeof useOfferSheets>;
}

const Module = ({ module, offers, confirmFirst, onAdded }: ModuleProps) => {
  const { t } = useTranslation();
  const isMember = useIsMember();
  const isInGroup = useAppSelector(({ cartReducer }) => Boolean(cartReducer.groupOrder.groupOrderId));
  const lines = useAppSelector(({ cartReducer }) => cartReducer.products);
  const hasSeenDeals = useAppSelector(({ loyaltyReducer }) => loyaltyReducer.hasVisitedDealPage);
  // Yields a press handler, or nothing when the link is missing or leads nowhere; the cases below
  // pass that on or leave the module out.
  const follow = (action?: CallToAction) => linkAction(action?.deeplink, { isMember, isInGroup }, confirmFirst);

  switch (module.ui) {
    case 'single_card_module': {
      // Calls to action are told apart by position alone: the first is the main one, the second
      // shows all. Either may be undefined.
      const [main, viewAll] = module.ctas;
      const [deal] = module.entity;
      // Only a member with a deal in the module and a main link of /deals gets the sheet. A guest
      // with the same module falls back to follow(main).
      const openDeal =
        deal && isMember && main?.deeplink === '/deals'
          ? () => offers.openDeal(dealCard(deal, hasSeenDeals))
          : undefined;
      return <QELSingleCardModule module={module} onPress={openDeal ?? follow(main)} onViewAll={follow(viewAll)} />;
    }
    case 'hero_shotGlasses': {
      const [action] = module.ctas;
      // The link decides, not the title: to a member, a promotion leading to /signup disappears
      // entirely.
      if (isMember && isPromotionForGuests(action?.deeplink)) return null;
      return <QELCardWrapperFooterPromotion module={module} onPress={follow(action)} />;
    }
    case 'modal': {
      const open = () => {
        navigate('QELCampaignPromotionalBaner', module);
        analyticsClick('CampaignPromotionalBaner', eventsConstants.screenName.home);
      };
      return <QELCampaignPromotional module={module} onOpen={open} />;
    }
    case '2_square_carousel': {
      // Leaving here also keeps OwnRewards from mounting for guests.
      if (!isMember) return null;
      const row = { headerText: module.title, onPress: offers.openReward };
      // An empty list does not mean that there are no rewards; it hands the job to the app, which
      // loads them itself.
      return module.entity.length ? (
        <QELLoyaltyCarousel kind="rewards" {...row} cards={module.entity.map(rewardCard)} />
      ) : (
        <OwnRewards {...row} />
      );
    }
    case '2_up_carousel': {
      // The cart lines come from the store, so a dish drops out of the row once it is in the cart.
      // When none is left, the heading goes too.
      const products = suggestionsNotInCart(module.entity, lines);
      return products.length ? (
        <QELSuggestedCell
          page="HOME"
          headerText={module.title}
          products={products}
          beforeAdd={confirmFirst}
          onAdded={onAdded}
          link={{ text: t('home.viewMenu'), onPress: () => confirmFirst(openMenu) }}
        />
      ) : null;
    }
    case '1_wide_carousel':
      return <RecentDishes orders={module.entity} confirmFirst={confirmFirst} onAdded={onAdded} />;
    case 'articleModule': {
      const openGroupOrder = follow(module.ctas[0]);
      // Both are needed: the session flag and a link that leads somewhere. The flag is read during
      // render and does not cause one.
      return sessionValues.groupOrderFlag && openGroupOrder ? (
        <QELGroupOrder item={module} onClickArticleBtn={openGroupOrder} />
      ) : null;
    }
    default:
      return null;
  }
};

/** The member's own rewards, for a page that leaves the list to the app. */
const OwnRewards = (row: { headerText: string; onPress: (reward: RewardCard) => void }) => {
  // Being a component of its own, it starts this load only when it is mounted, that is, when the
  // page brought no rewards.
  useLoadIfMember(useRewards().getLoyaltyRewardsThunk);
  const { rewardsCard } = useOfferCards();
  return <QELLoyaltyCarousel kind="rewards" {...row} cards={rewardsCard} />;
};
