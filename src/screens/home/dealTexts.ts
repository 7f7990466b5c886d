/*
 * Works out title, description, badge and expiry line from a module and the first of its deals.
 * The brand decides whether badge and date are calculated.
 */
import { checkAppBrandName } from '@/config/brand';
import { t } from '@/i18n/translate';
import type { SingleCardModule } from '@/types/content';
import { getBadgeName, getExpiryDate, loyaltyDealsHomeDealCardBadgeCalculation } from '@/utils/loyaltyBadges';
import { containsDynamicData } from '@/utils/text';

/** The texts of a deal's card; undefined if the card needs a deal and there is none. */
export const dealTexts = (module: SingleCardModule) => {
  const [deal] = module.entity;
  // An empty title or one with dynamic data is replaced by the deal's name: '' with a deal called
  // Free Fries gives Free Fries.
  const usesDealName = containsDynamicData(module.title) || !module.title;
  if (usesDealName && !deal) return undefined;
  const isGrill = checkAppBrandName('doviks');
  const date = isGrill ? getExpiryDate(module) : '';
  const badge = isGrill ? getBadgeName(loyaltyDealsHomeDealCardBadgeCalculation(module)) : '';
  // Dynamic data is replaced by the deal's own description, and without a deal that ends as an
  // empty text.
  const description = containsDynamicData(module.description) ? deal?.description : module.description;
  return {
    title: (usesDealName && deal?.name) || module.title,
    description: description ?? '',
    badge: module.expiry ? t('home.expiringSoon') : badge,
    expiry: module.expiry ?? (date && `${t('deals.expires')} ${date}`),
  };
};
