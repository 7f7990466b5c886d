import { View } from 'react-native';
import { QELText } from '@/components/QELText';
import { cartstyles } from '@/styles/cart';
import { useTheme } from '@/theme/ThemeProvider';
import type { CartProduct } from '@/types/cart';
import { tID } from '@/utils/testId';
import { choiceRows } from './choiceRows';

/** What was chosen for a dish. What can no longer be had is struck out. */
export const QELCustomProductInfo = ({ line }: { line: CartProduct }) => {
  const { theme } = useTheme();
  const styles = cartstyles(theme);
  return (
    <View testID={tID('qelcustomproductinfo-view')}>
      {choiceRows(line).map(({ title, choices }) => (
        <QELText key={title} style={styles.choice}>
          <QELText style={styles.choiceTitle}>{title} </QELText>
          {choices.map(({ text, isGone }, place) => (
            <QELText key={`${title} ${text}`}>
              {place > 0 && ', '}
              <QELText style={isGone && styles.errorFoodDetails}>{text}</QELText>
            </QELText>
          ))}
        </QELText>
      ))}
    </View>
  );
};
