/*
 * Draws one item of a pack with its facts and a stepper. The count lives with the caller: a step
 * reports the option's key with 1 or -1, and the new quantity returns as a prop. Because of memo,
 * a caller that passes a new onQuantityChange each time makes every row render again.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { Stepper } from '@/components/Stepper';
import { qelPDPModifierSectionStyle } from '@/styles/product';
import { useTheme } from '@/theme/ThemeProvider';
import type { Modifier } from '@/types/product';
import { ChoiceFacts } from './ChoiceFacts';
import { spokenChoice } from './choiceTexts';
import { useAvoidedAllergens } from './useAvoidedAllergens';

interface Props {
  /** The key of the choice in the selection. */
  optionKey: string;
  choice: Modifier;
  /**
   * Also serves as the stepper's maximum once the pack is full or the item unavailable. With 2 in
   * a full pack the range is 0 to 2, so items can be taken out but not added.
   */
  quantity: number;
  /** The pack is full. */
  isFull: boolean;
  hasPicture: boolean;
  onQuantityChange: (optionKey: string, by: 1 | -1) => void;
}

/** An item of a pack, which can be selected several times. */
export const QuantityRow = memo(({ optionKey, choice, quantity, isFull, hasPicture, onQuantityChange }: Props) => {
  const { theme } = useTheme();
  const styles = qelPDPModifierSectionStyle(theme);
  const avoidedAllergens = useAvoidedAllergens(choice.allergens);
  return (
    <View
      role="group"
      aria-label={spokenChoice(choice, avoidedAllergens)}
      style={[styles.ingredientContainer, styles.comboIngredientContainer]}
    >
      <ChoiceFacts
        choice={choice}
        avoidedAllergens={avoidedAllergens}
        hasPicture={hasPicture}
        isDisabled={!choice.isAvailable}
      />
      <Stepper
        value={quantity}
        name={choice.name}
        min={0}
        max={choice.isAvailable && !isFull ? undefined : quantity}
        onChange={(by) => onQuantityChange(optionKey, by)}
      />
    </View>
  );
});
