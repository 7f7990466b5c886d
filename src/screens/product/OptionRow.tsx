/*
 * Draws one choice of a group as a radio button or checkbox with its facts and price. The row
 * holds no selection of its own: it reports its key on a press and shows whatever `isSelected`
 * says afterwards.
 */
import { memo } from 'react';
import { CheckboxOrRadio } from '@/components/CheckboxOrRadio';
import { QELText } from '@/components/QELText';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { qelPDPModifierSectionStyle } from '@/styles/product';
import { useTheme } from '@/theme/ThemeProvider';
import type { Modifier } from '@/types/product';
import { tID } from '@/utils/testId';
import { ChoiceFacts } from './ChoiceFacts';
import { priceText, spokenChoice } from './choiceTexts';
import { useAvoidedAllergens } from './useAvoidedAllergens';

interface Props {
  /** The key of the choice in the selection. */
  optionKey: string;
  choice: Modifier;
  isSelected: boolean;
  isSingleChoice: boolean;
  /** No more choices of this group can be selected. */
  isFull: boolean;
  hasPicture: boolean;
  /**
   * Receives the key as an argument, so that all rows can share one function. A separate closure
   * for each row would be a new prop on each render and defeat the memo.
   */
  onPress: (optionKey: string) => void;
  screenName?: string;
  /** By default, the test ids of a product's page. */
  testIDs?: { mark: string; calories: string; badge: string };
}

/** A choice that is selected or not. Memoised, so that a press renders only the rows that change. */
export const OptionRow = memo(
  ({ optionKey, choice, isSelected, isSingleChoice, isFull, hasPicture, testIDs, ...props }: Props) => {
    const { theme } = useTheme();
    const styles = qelPDPModifierSectionStyle(theme);
    // Worked out once for both the spoken label and the visible facts, so that the two agree.
    const avoidedAllergens = useAvoidedAllergens(choice.allergens);
    // A full group blocks only what is not selected, so that a choice can be taken back to make
    // room: with two of two selected, those two stay pressable and a third is disabled. An
    // unavailable choice is disabled even while it is selected.
    const isDisabled = !choice.isAvailable || (isFull && !isSelected);
    const press = () => {
      props.onPress(optionKey);
      analyticsClick(choice.name, props.screenName ?? eventsConstants.screenName.pdp);
    };
    return (
      <CheckboxOrRadio
        role={isSingleChoice ? 'radio' : 'checkbox'}
        isOn={isSelected}
        disabled={isDisabled}
        onPress={press}
        accessibilityLabel={spokenChoice(choice, avoidedAllergens)}
        style={styles.ingredientContainer}
        testID={tID('PDPModifierSectionProps/modifier')}
        testIDs={
          testIDs ?? {
            mark: isSingleChoice ? tID('qelpdpmodifiersection/radiobutton') : 'qelpdpmodifiersection/checkbox',
          }
        }
      >
        <ChoiceFacts
          choice={choice}
          avoidedAllergens={avoidedAllergens}
          hasPicture={hasPicture}
          isDisabled={isDisabled}
          testIDs={testIDs}
        />
        <QELText style={[styles.price, isDisabled && styles.ingredientTitleDisabled]}>{priceText(choice)}</QELText>
      </CheckboxOrRadio>
    );
  },
);
