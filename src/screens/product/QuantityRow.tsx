import { memo } from 'react';
import { Pressable, View } from 'react-native';
import { Icon } from '@/components/Icon';
import { QELText } from '@/components/QELText';
import { t } from '@/i18n/translate';
import { look } from '@/styles/look';
import { qelPDPModifierSectionStyle } from '@/styles/product';
import { useTheme } from '@/theme/ThemeProvider';
import type { Modifier } from '@/types/product';
import { ChoiceFacts } from './ChoiceFacts';
import { spokenText } from './texts';
import { useAvoided } from './useAvoided';

interface Props {
  /** Names the choice in the selection. */
  place: string;
  choice: Modifier;
  quantity: number;
  /** The pack is full. */
  isFull: boolean;
  hasPicture: boolean;
  onCount: (place: string, by: 1 | -1) => void;
}

/** An item of a pack, of which several can be taken. */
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
      <View style={styles.comboQuantityContainer}>
        <Step by={-1} name={choice.name} isOff={quantity === 0} onPress={() => onCount(place, -1)} />
        <View aria-live="polite">
          <QELText style={styles.comboQunatityText}>{quantity}</QELText>
        </View>
        <Step by={1} name={choice.name} isOff={!choice.isAvailable || isFull} onPress={() => onCount(place, 1)} />
      </View>
    </View>
  );
});

const steps = {
  '1': { icon: 'plus-icon', word: 'accessiblityLabel.plus', testID: 'increase' },
  '-1': { icon: 'minus-icon', word: 'accessiblityLabel.minus', testID: 'decrease' },
} as const;

const Step = ({ by, name, isOff, onPress }: { by: 1 | -1; name: string; isOff: boolean; onPress: () => void }) => {
  const { theme } = useTheme();
  const styles = qelPDPModifierSectionStyle(theme);
  const { icon, word, testID } = steps[by];
  return (
    <Pressable
      role="button"
      aria-label={`${t(word)} ${name}`}
      aria-disabled={isOff}
      disabled={isOff}
      onPress={onPress}
      testID={testID}
      style={({ pressed }) => [styles.comboIconsAlignStyle, isOff && styles.off, pressed && styles.pressed]}
    >
      <Icon name={icon} width={28} height={28} fill={look(theme).ink} importantForAccessibility="no-hide-descendants" />
    </Pressable>
  );
};
