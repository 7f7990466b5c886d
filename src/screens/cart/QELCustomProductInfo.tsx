/*
 * Turns the selections of a line into one text for each title, followed by its choices and their
 * prices. A comma goes before each choice but the first, so two choices read "Milk Oat 0.50, Soy".
 */
import { View } from 'react-native';
import { QELText } from '@/components/QELText';
import { cartstyles } from '@/styles/cart';
import { useTheme } from '@/theme/ThemeProvider';
import type { CartProduct } from '@/types/cart';
import { choiceRows } from '@/utils/choiceRows';
import { tID } from '@/utils/testId';

/** The choices of a dish. Those that are no longer available are struck through. */
export const QELCustomProductInfo = ({ line }: { line: CartProduct }) => {
  const { theme } = useTheme();
  // The strike-through style goes on the inner text alone, which leaves the comma and the price as
  // they are.
  const styles = cartstyles(theme);
  return (
    <View testID={tID('qelcustomproductinfo-view')}>
      {choiceRows(line.selections).map(({ title, choices }) => (
        <QELText key={title} style={styles.choice}>
          <QELText style={styles.choiceTitle}>{title} </QELText>
          {choices.map(({ text, price, isUnavailable }, index) => (
            <QELText key={`${title} ${text}`}>
              {index > 0 && ', '}
              <QELText style={isUnavailable && styles.errorFoodDetails}>{text}</QELText>
              {price && ` ${price}`}
            </QELText>
          ))}
        </QELText>
      ))}
    </View>
  );
};
