/*
 * Shows which ingredients are swapped and opens the screen to swap more. The swaps are not stored
 * separately: they are read from the selection with swapsOf, and changes are written back with
 * applySwaps. The other screen gets onSwap as a route param, so this component stays in charge of
 * the selection, the toast and the analytics report.
 */
import type { RefObject } from 'react';
import { View } from 'react-native';
import { AllergenIcons } from '@/components/menu/AllergenIcons';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import type { ToastHandle } from '@/components/QELToastMessage';
import { checkAppBrandName } from '@/config/brand';
import { navigate } from '@/hooks/rootNavigation';
import { useTranslation } from '@/i18n/translate';
import { swapStyles } from '@/styles/swaps';
import { useTheme } from '@/theme/ThemeProvider';
import type { Modifier } from '@/types/product';
import { tID } from '@/utils/testId';
import type { ProductChoices } from '../productChoices';
import { useAvoidedAllergens } from '../useAvoidedAllergens';
import { reportSwaps } from './reportSwaps';
import { applySwaps, ingredientsOf, type Swaps, swapsOf } from './swaps';

interface Props {
  selection: ProductChoices;
  /** The page changes a line of the cart. */
  isInCart: boolean;
  categoryTitle?: string;
  changeSelection: (next: (before: ProductChoices) => ProductChoices) => void;
  toasts: RefObject<ToastHandle | null>;
}

/** The swapped ingredients of a smoothie, and the button to swap more. */
export const Substitutions = ({ selection, isInCart, categoryTitle, changeSelection, toasts }: Props) => {
  const { theme } = useTheme();
  const styles = swapStyles(theme);
  const { t } = useTranslation();
  const { detail } = selection;
  const ingredients = ingredientsOf(detail);
  // The list is empty when no available option of the dish leads to its substitutions, so neither
  // the heading nor the button appears then.
  if (ingredients.length === 0 || !checkAppBrandName('pomelin')) return null;
  const swaps = swapsOf(selection);
  // Pairs ingredients with their replacements for display and drops those without one. Of three
  // ingredients with one swapped, one entry is left.
  const activeSwaps = ingredients.flatMap(({ choice, alternates }) => {
    const substitute = alternates.find(({ id }) => id === swaps[choice.id]);
    return substitute ? [{ ingredient: choice, substitute }] : [];
  });

  // Called from QELSubIngredientView, with an action when the guest saves or resets and without
  // one when an edit applies directly.
  const onSwap = (next: Swaps, action?: 'saved' | 'removed') => {
    // Works on the selection it is handed, because the one captured here dates from the render in
    // which the screen was opened. applySwaps chooses the standard recipe first; if there are
    // swaps it then chooses the changed recipe and the replacements one by one.
    changeSelection((before) => applySwaps(before, next));
    if (!action) return;
    // The captured selection doesn't contain the change made above, so the swaps are applied once
    // more for the report. Resets and edits of a cart line are not reported.
    if (action === 'saved' && !isInCart) reportSwaps(applySwaps(selection, next), categoryTitle);
    const message = t(action === 'saved' ? 'productDetail.substitutionMessage' : 'productDetail.subRemoved');
    toasts.current?.toast({ message, timeout: 6000 });
  };
  const title = t('productDetail.substituteIngredients');
  return (
    <>
      {activeSwaps.length > 0 && (
        <View>
          <QELText accessibilityRole="header" style={styles.heading} testID={tID('qelProductDetails/substitutions')}>
            {t('productDetail.substitutionsHeader')}
          </QELText>
          {activeSwaps.map((swap) => (
            <Swap key={swap.ingredient.id} {...swap} />
          ))}
        </View>
      )}
      <QELButton
        kind="second"
        title={title}
        onPress={() => navigate('QELSubIngredientView', { product: detail, swaps, onSwap })}
        testID={tID('qelProductDetails/substitueIngredients')}
      />
    </>
  );
};

/**
 * A component of its own because it calls a hook for its allergens, and hooks can't be called in a
 * loop whose length changes with the swaps.
 */
const Swap = ({ ingredient, substitute }: { ingredient: Modifier; substitute: Modifier }) => {
  const { theme } = useTheme();
  const styles = swapStyles(theme);
  const { t } = useTranslation();
  const avoidedAllergens = useAvoidedAllergens(substitute.allergens);
  // The translation's placeholder "alternate" takes the original ingredient, and "substitute"
  // takes the replacement.
  const names = { substitute: substitute.name, alternate: ingredient.name };
  const text = t('productDetail.alternateSelectedIngredient', names);
  return (
    <View
      accessible
      role="group"
      aria-label={[text, ...avoidedAllergens.map(({ title }) => title)].join(', ')}
      style={styles.swap}
    >
      <QELText style={styles.swapText} testID={tID('qelProductDetails/subsText')}>
        {text}
      </QELText>
      <AllergenIcons allergens={avoidedAllergens} style={styles.marks} />
    </View>
  );
};
