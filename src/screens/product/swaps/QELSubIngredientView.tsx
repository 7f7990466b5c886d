/*
 * Lists the ingredients that can be swapped and hands the resulting swaps back to the page that
 * opened it. The working copy lives in the route params: a card opens QELUpdateIngredientView with
 * the current swaps, and that screen pops back here with changed ones. Depending on whether there
 * were swaps at the start, changes either wait for the save button or go to onSwap immediately.
 * The ingredients themselves are derived from the product on each render.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { Footer } from '@/components/Footer';
import { Icon } from '@/components/Icon';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { useNavigations } from '@/hooks/useNavigations';
import { useOnChange } from '@/hooks/useOnChange';
import { useTranslation } from '@/i18n/translate';
import { look } from '@/styles/look';
import { qelsubingredientviewstyle } from '@/styles/swaps';
import { useTheme } from '@/theme/ThemeProvider';
import type { RouteParams } from '@/types/routes';
import { tID } from '@/utils/testId';
import { QELIngredientCard } from './QELIngredientCard';
import { ingredientsOf, type Swaps } from './swaps';

/** The ingredients of a smoothie that can be swapped. */
export const QELSubIngredientView = () => {
  // These swaps change while the screen stays mounted, because the next screen merges new ones
  // into the params.
  const { product, swaps, onSwap } = useRoute<RouteProp<RouteParams, 'QELSubIngredientView'>>().params;
  const { theme } = useTheme();
  const styles = qelsubingredientviewstyle(theme);
  const { t } = useTranslation();
  const { backHandler, navigateTo } = useNavigations();
  // Keeps the swaps from the first render, since the params are replaced later. Whether this
  // object is empty decides between waiting for the button and applying directly.
  const [initialSwaps] = useState(swaps);
  // Without swaps the footer has just a cancel button that goes back and reports nothing. With
  // swaps it offers saving and a reset.
  const isSwapped = Object.keys(swaps).length > 0;

  // after the first save, changes apply at once
  useOnChange([swaps], () => {
    // No action is passed, so Substitutions updates the selection without a toast or a report.
    // Opened with {a: 'x'} and returning with {a: 'y'}, this calls onSwap; opened with {}, the
    // same return waits for the save button.
    if (swaps !== initialSwaps && Object.keys(initialSwaps).length > 0) onSwap?.(swaps);
  });
  // Goes back first and then reports, with the action that selects the toast on the product page.
  // A reset passes {}, which applySwaps turns into the standard recipe.
  const finish = (next: Swaps, change: 'saved' | 'removed') => {
    backHandler();
    onSwap?.(next, change);
  };
  return (
    <View style={styles.container} testID={tID('qelsubingredientview/sub-ingredient-view')}>
      <QELTopNavigation
        title={t('productDetail.substituteIngredients')}
        leftIcon="arrow-left"
        leftAccessibilityLabel={t('accessiblityLabel.back')}
        testIDs={{ back: tID('qelsubingredientview/back'), title: tID('qelsubingredientview/title') }}
        onIconClick={backHandler}
      />
      <ScrollView
        style={styles.list}
        contentContainerStyle={styles.listContent}
        testID={tID('qelsubingredientview/sub-ingredient-card-list')}
      >
        <QELText style={styles.intro} testID={tID('qelsubingredientview/header')}>
          {t('productDetail.subIngredientHeader')}
        </QELText>
        {ingredientsOf(product).map(({ choice, alternates }) => (
          <QELIngredientCard
            key={choice.id}
            ingredient={choice}
            substitute={alternates.find(({ id }) => id === swaps[choice.id])}
            onPress={() =>
              navigateTo('QELUpdateIngredientView', {
                substitution: choice,
                subSubstitution: alternates,
                swaps,
              })
            }
          />
        ))}
        <View style={styles.note}>
          <Icon name="info-small-icon" width={12} height={12} fill={look(theme).subtle} />
          <QELText style={styles.noteText} testID={tID('qelsubingredientview/footer')}>
            {t('productDetail.subIngredientFooter')}
          </QELText>
        </View>
      </ScrollView>
      <Footer>
        <QELButton
          kind={isSwapped ? 'main' : 'second'}
          title={t(isSwapped ? 'productDetail.saveChanges' : 'productDetail.cancel')}
          onPress={() => (isSwapped ? finish(swaps, 'saved') : backHandler())}
          testID={tID('qelProductDetails/substitueIngredients')}
        />
        {isSwapped && (
          <QELButton
            kind="link"
            title={t('productDetail.resetIngredients')}
            onPress={() => finish({}, 'removed')}
            testID={tID('qelsubingredientview/chevron-right')}
          />
        )}
      </Footer>
    </View>
  );
};
