import { t } from '@/i18n/translate';
import type { Allergen } from '@/types/customer';
import type { Modifier } from '@/types/product';
import { formatCalories } from '@/utils/calories';
import { requiredCount } from '@/utils/modifierTree';
import { formatPrice, toCents } from '@/utils/money';
import type { ModifierSection } from './sections';

/** "+$0.50"; empty if the choice is free. */
export const priceText = ({ cost, adjParPrice }: Pick<Modifier, 'cost' | 'adjParPrice'>) =>
  toCents(cost) ? `${adjParPrice ? '+' : ''}${formatPrice(cost)}` : '';

/** The choice and the allergens in it, for screen readers. */
export const spokenChoice = (choice: Modifier, avoidedAllergens: readonly Allergen[] = []) =>
  [
    choice.name,
    !choice.isAvailable && t('productDetail.unavailable'),
    priceText(choice),
    formatCalories(choice.nutrition.calories || choice.calories),
    ...avoidedAllergens.map(({ title }) => title),
  ]
    .filter(Boolean)
    .join(', ');

/** At least one option of the group must be selected. */
export const isRequired = (group: ModifierSection['group']) => requiredCount(group) > 0 || Number(group.minSlt) > 0;

/** How many options of a group can or must be selected; empty if there is no rule. */
export const requirementText = ({ group, taken, isSingleChoice }: ModifierSection) => {
  const needed = requiredCount(group);
  if (group.supportQty) return `${taken}${t('productDetail.outOf')}${needed}${t('productDetail.selected')}`;
  if (isSingleChoice) return t('menuDetails.chooseRequired');
  if (isRequired(group)) return `${t('menuDetails.required')} ${needed || group.minSlt}`;
  return group.maxSlt && `${t('productDetail.chooseUpto6')} ${group.maxSlt}`;
};
