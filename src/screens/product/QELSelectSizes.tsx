import { View } from 'react-native';
import { Choice } from '@/components/Choice';
import { QELText } from '@/components/QELText';
import { qelselectsizesstyles } from '@/styles/product';
import { useTheme } from '@/theme/ThemeProvider';
import type { ModifierSection } from './sections';
import { caloriesText, spokenText } from './texts';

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
        const isChosen = quantity > 0;
        const initials = initialsOf(choice.name);
        return (
          <Choice
            key={key}
            role="radio"
            isOn={isChosen}
            disabled={!choice.isAvailable}
            onPress={() => onSizeClick(key)}
            accessibilityLabel={spokenText(choice)}
            testID={initials}
            style={[
              styles.buttonStyleContainer,
              isChosen && styles.filledMainContainer,
              !choice.isAvailable && styles.disabledSizes,
            ]}
          >
            <QELText style={[styles.textContainer, isChosen && styles.filledTextContainer]}>{initials}</QELText>
            <QELText style={[styles.calories, isChosen && styles.filledTextContainer]}>
              {caloriesText(choice.nutrition.calories)}
            </QELText>
          </Choice>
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
