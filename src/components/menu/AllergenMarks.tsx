import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Picture } from '@/components/Picture';
import { qelLargeMenuCardStyle } from '@/styles/menu';
import { useTheme } from '@/theme/ThemeProvider';
import type { Allergen } from '@/types/customer';

/** What a guest avoids and a product contains, as small pictures; whoever shows them also says it in words. */
export const AllergenMarks = ({
  allergens,
  style,
}: {
  allergens: readonly Allergen[];
  style?: StyleProp<ViewStyle>;
}) => {
  const { theme } = useTheme();
  const styles = qelLargeMenuCardStyle(theme);
  if (allergens.length === 0) return null;
  return (
    <View aria-hidden style={style}>
      {allergens.map(({ id, icon }) => (
        <View key={id} style={styles.allergenWrapper}>
          <Picture uri={icon} style={styles.allergen} />
        </View>
      ))}
    </View>
  );
};
