import { memo } from 'react';
import { MarkedChoice } from '@/components/MarkedChoice';
import { QELText } from '@/components/QELText';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { qelPDPModifierSectionStyle } from '@/styles/product';
import { useTheme } from '@/theme/ThemeProvider';
import type { Modifier } from '@/types/product';
import { tID } from '@/utils/testId';
import { ChoiceFacts } from './ChoiceFacts';
import { priceText, spokenText } from './texts';
import { useAvoided } from './useAvoided';

interface Props {
  /** The key of the choice in the selection. */
  place: string;
  choice: Modifier;
  isTaken: boolean;
  isChooseOne: boolean;
  /** No more choices of this group can be selected. */
  isFull: boolean;
  hasPicture: boolean;
  onPress: (place: string) => void;
  screenName?: string;
}

/** A choice that is selected or not. Memoised, so that a press renders only the rows that change. */
export const OptionRow = memo(({ place, choice, isTaken, isChooseOne, isFull, hasPicture, ...props }: Props) => {
  const { theme } = useTheme();
  const styles = qelPDPModifierSectionStyle(theme);
  const avoided = useAvoided(choice.allergens);
  const isOff = !choice.isAvailable || (isFull && !isTaken);
  const press = () => {
    props.onPress(place);
    analyticsClick(choice.name, props.screenName ?? eventsConstants.screenName.pdp);
  };
  return (
    <MarkedChoice
      role={isChooseOne ? 'radio' : 'checkbox'}
      isOn={isTaken}
      disabled={isOff}
      onPress={press}
      accessibilityLabel={spokenText(choice, avoided)}
      style={styles.ingredientContainer}
      testID={tID('PDPModifierSectionProps/modifier')}
    >
      <ChoiceFacts choice={choice} avoided={avoided} hasPicture={hasPicture} isOff={isOff} />
      <QELText style={[styles.price, isOff && styles.ingredientTitleDisabled]}>{priceText(choice)}</QELText>
    </MarkedChoice>
  );
});
