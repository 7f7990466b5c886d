/*
 * Lets the guest pick one alternative for a single ingredient. The choice stays in local state
 * until the button is pressed; then it is added to the swaps received in the params and sent back
 * to QELSubIngredientView. Going back with the arrow drops it. This screen never touches the
 * product selection itself.
 */
import { type RouteProp, StackActions, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { Footer } from '@/components/Footer';
import { QELDisclaimerPrice } from '@/components/price/QELDisclaimerPrice';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { useNavigations } from '@/hooks/useNavigations';
import { useTranslation } from '@/i18n/translate';
import { qelsubingredientviewstyle } from '@/styles/swaps';
import { useTheme } from '@/theme/ThemeProvider';
import type { RouteParams } from '@/types/routes';
import { tID } from '@/utils/testId';
import { OptionRow } from '../OptionRow';

/** The alternatives for an ingredient. */
export const QELUpdateIngredientView = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'QELUpdateIngredientView'>>();
  const { theme } = useTheme();
  const styles = qelsubingredientviewstyle(theme);
  const { t } = useTranslation();
  const { backHandler, navigation } = useNavigations();
  // The alternatives come from ingredientsOf, which leaves out default options. The original
  // ingredient is therefore not in the list, and going back to it takes the reset on the previous
  // screen.
  const { substitution, subSubstitution, swaps } = params;
  // Starts with the replacement in force, or undefined for an ingredient not swapped yet, which
  // keeps the button disabled until a row is pressed.
  const [chosenId, setChosenId] = useState(swaps[substitution.id]);
  const save = () => {
    if (!chosenId) return;
    // Other swaps are kept: {a: 'x'} with 'y' chosen for b becomes {a: 'x', b: 'y'}. It has to be
    // a new object, because the previous screen compares swaps by identity to notice a change.
    const changed = { swaps: { ...swaps, [substitution.id]: chosenId } };
    // Returns to the existing list screen instead of opening a second one. Without merge its
    // params would be replaced by the swaps alone, and it would lose the product and onSwap.
    navigation.dispatch(StackActions.popTo('QELSubIngredientView', changed, { merge: true }));
  };
  return (
    <View style={styles.container} testID={tID('qelupdateingredientview/update-ingredient-view')}>
      <QELTopNavigation
        title={substitution.name}
        leftIcon="arrow-left"
        leftAccessibilityLabel={t('accessiblityLabel.back')}
        testIDs={{ back: tID('qelupdateingredientview/back'), title: tID('qelupdateingredientview/title') }}
        onIconClick={backHandler}
      />
      <ScrollView
        style={styles.list}
        contentContainerStyle={styles.listContent}
        testID={tID('qelupdateingredientview/update-ingredient-card-list')}
      >
        <QELText style={styles.intro} testID={tID('qelupdateingredientview/header')}>
          {t('productDetail.alternateIngredient')}
        </QELText>
        <View role="radiogroup" aria-label={substitution.name}>
          {subSubstitution.map((choice) => (
            <OptionRow
              key={choice.id}
              optionKey={choice.id}
              choice={choice}
              isSelected={choice.id === chosenId}
              isSingleChoice
              isFull={false}
              hasPicture={subSubstitution.some(({ images }) => images.length > 0)}
              onPress={setChosenId}
              testIDs={choiceTestIDs}
            />
          ))}
        </View>
        <QELDisclaimerPrice />
      </ScrollView>
      <Footer>
        <QELButton
          title={t('productDetail.continue')}
          disabled={!chosenId}
          onPress={save}
          testID={tID('qelupdateingredientview/substitueIngredients')}
        />
      </Footer>
    </View>
  );
};

/**
 * Kept outside the component so that the rows get the same object on every render. It may stand
 * below the component because it is read only when that renders, after the module has been
 * evaluated.
 */
const choiceTestIDs = {
  mark: tID('qelingredientcard/radioBtn'),
  calories: tID('qelingredientcard/cost-calories'),
  badge: 'qelcarddetail/badgeContainer',
};
