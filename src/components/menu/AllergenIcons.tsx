import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Picture } from '@/components/Picture';
import { qelLargeMenuCardStyle } from '@/styles/menu';
import { useTheme } from '@/theme/ThemeProvider';
import type { Allergen } from '@/types/customer';

/** Icons for the allergens in a product that the guest avoids. Add them to the accessibility label too. */
export const AllergenIcons = ({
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
