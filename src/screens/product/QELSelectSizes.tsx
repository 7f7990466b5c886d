/*
 * Shows the options of a section as a row of radio buttons, each with initials and calories. No
 * selection is kept here: a press hands the option's key to onSizeClick, and the result comes back
 * as new quantities in the section. Sizes that are not available stay visible but cannot be
 * pressed.
 */
import { View } from 'react-native';
import { QELText } from '@/components/QELText';
import { SelectableControl } from '@/components/SelectableControl';
import { qelselectsizesstyles } from '@/styles/product';
import { useTheme } from '@/theme/ThemeProvider';
import { formatCalories } from '@/utils/calories';
import { spokenChoice } from './choiceTexts';
import type { ModifierSection } from './sections';

interface Props {
  section: ModifierSection;
  onSizeClick: (key: string) => void;
}

/** The sizes of a smoothie as initials. */
export const QELSelectSizes = ({ section, onSizeClick }: Props) => {
  const { theme } = useTheme();
  const styles = qelselectsizesstyles(theme);
  return (
    <View role="radiogroup" aria-label={section.group.name} style={styles.container}>
      {section.options.map(({ key, choice, quantity }) => {
        // The section has no separate flag for the selected size; a quantity above 0 marks it.
        const isSelected = quantity > 0;
        // The initials are both the visible text and the test ID, while screen readers get the
        // full name from spokenChoice. "Small" gives "S".
        const initials = initialsOf(choice.name);
        return (
          <SelectableControl
            key={key}
            role="radio"
            isOn={isSelected}
            disabled={!choice.isAvailable}
            onPress={() => onSizeClick(key)}
            accessibilityLabel={spokenChoice(choice)}
            testID={initials}
            style={[
              styles.buttonStyleContainer,
              isSelected && styles.filledMainContainer,
              !choice.isAvailable && styles.disabledSizes,
            ]}
          >
            <QELText style={[styles.textContainer, isSelected && styles.filledTextContainer]}>{initials}</QELText>
            <QELText style={[styles.calories, isSelected && styles.filledTextContainer]}>
              {formatCalories(choice.nutrition.calories)}
            </QELText>
          </SelectableControl>
        );
      })}
    </View>
  );
};

/** "S" for "Small", "XL" for "Extra Large". */
const initialsOf = (name: string) =>
  name
    .split(' ')
    .map((word) => word.slice(0, 1))
    .join('')
    .toUpperCase();
