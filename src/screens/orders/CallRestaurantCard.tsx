/*
 * Offers help with an order through a card whose button calls the restaurant.
 */
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import type { StoreLocation } from '@/types/store';
import { callToRestaurant } from '@/utils/storeContact';
import { QELFeedbackCard } from './QELFeedbackCard';

/** The restaurant's phone number, in case something is missing. */
export const CallRestaurantCard = ({ store, screenName }: { store?: StoreLocation; screenName?: string }) => {
  const { t } = useTranslation();
  // Without a store, or with an empty number, there is nothing to call, so no card appears.
  if (!store?.contactNumber) return null;
  return (
    <QELFeedbackCard
      title={t('orderHistory.needHelp')}
      subtitle={t('orderHistory.needHelpDesription')}
      buttontitle={t('brand.callRestaurant')}
      getStarted={() => {
        // Not awaited, so the click is logged without waiting for the call.
        void callToRestaurant(store);
        if (screenName) analyticsClick('Call Restaurant', screenName);
      }}
    />
  );
};
