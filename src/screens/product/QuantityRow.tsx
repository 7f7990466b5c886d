import { memo } from 'react';
import { View } from 'react-native';
import { Stepper } from '@/components/Stepper';
import { qelPDPModifierSectionStyle } from '@/styles/product';
import { useTheme } from '@/theme/ThemeProvider';
import type { Modifier } from '@/types/product';
import { ChoiceFacts } from './ChoiceFacts';
import { spokenText } from './texts';
import { useAvoided } from './useAvoided';

interface Props {
  /** The key of the choice in the selection. */
  place: string;
  choice: Modifier;
  quantity: number;
  /** The pack is full. */
  isFull: boolean;
  hasPicture: boolean;
  onCount: (place: string, by: 1 | -1) => void;
}

/** An item of a pack, which can be selected several times. */
export const QuantityRow = memo(({ place, choice, quantity, isFull, hasPicture, onCount }: Props) => {
  const { theme } = useTheme();
  const styles = qelPDPModifierSectionStyle(theme);
  const avoided = useAvoided(choice.allergens);
  return (
    <View
      role="group"
      aria-label={spokenText(choice, avoided)}
      style={[styles.ingredientContainer, styles.comboIngredientContainer]}
    >
      <ChoiceFacts choice={choice} avoided={avoided} hasPicture={hasPicture} isOff={!choice.isAvailable} />
      <Stepper
        value={quantity}
        name={choice.name}
        least={0}
        most={choice.isAvailable && !isFull ? undefined : quantity}
        onChange={(by) => onCount(place, by)}
      />
    </View>
  );
});
