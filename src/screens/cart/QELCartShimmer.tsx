import { View } from 'react-native';
import { QELShimmerPlaceholder } from '@/components/QELShimmerPlaceholder';
import { useTranslation } from '@/i18n/translate';
import { cartShimmerStyles, cartstyles } from '@/styles/cart';
import { useTheme } from '@/theme/ThemeProvider';

/** The placeholder while the cart loads. */
export const QELCartShimmer = () => {
  const { theme } = useTheme();
  const styles = cartstyles(theme);
  // These three style the blocks themselves, while the containers around them take theirs from
  // cartstyles.
  const { picture, name, choice } = cartShimmerStyles(theme);
  // The blocks hold no text, so the translated label is what tells a screen reader that the cart
  // is loading.
  const { t } = useTranslation();
  return (
    <View
      role="progressbar"
      aria-label={t('accessiblityLabel.loading')}
      testID="qelcart/shimmer"
      style={styles.listContent}
    >
      {[1, 2, 3].map((line) => (
        <View key={line} style={styles.foodcardinfocontainer}>
          <View style={styles.foodcardheadcontainer}>
            <QELShimmerPlaceholder shimmerStyle={[styles.foodcardinfoimage, picture]} />
            <View style={styles.foodcardrightcontainer}>
              <QELShimmerPlaceholder shimmerStyle={name} />
              <QELShimmerPlaceholder shimmerStyle={choice} />
            </View>
          </View>
        </View>
      ))}
    </View>
  );
};
