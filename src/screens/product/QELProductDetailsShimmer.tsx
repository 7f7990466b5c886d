/*
 * Draws the bars shown while a product loads. With isKnown the picture, name, price and text are
 * left out, which leaves one title and four options. The bars form a single labelled progress bar,
 * so a screen reader meets one loading message and not nine shapes.
 */
import { View } from 'react-native';
import { QELShimmerPlaceholder } from '@/components/QELShimmerPlaceholder';
import { useTranslation } from '@/i18n/translate';
import { productShimmerStyles, qelproductdetail } from '@/styles/product';
import { useTheme } from '@/theme/ThemeProvider';

/** The placeholder of a product, or only of its options if the rest is known. */
export const QELProductDetailsShimmer = ({ isKnown }: { isKnown: boolean }) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  const styles = productShimmerStyles(theme);
  // These styles are the ones QELPdpHeader uses, so the placeholder's container and picture match
  // those of the real header.
  const { headerContainer, picture } = qelproductdetail(theme);
  return (
    <View
      accessible
      role="progressbar"
      aria-label={t('accessiblityLabel.loading')}
      style={headerContainer}
      testID={isKnown ? 'qelproductdetailmodifier/shimmer' : 'qelproductdetails/shimmer'}
    >
      {!isKnown && (
        <>
          <QELShimmerPlaceholder shimmerStyle={picture} />
          <QELShimmerPlaceholder shimmerStyle={styles.name} />
          <QELShimmerPlaceholder shimmerStyle={styles.price} />
          <QELShimmerPlaceholder shimmerStyle={styles.text} />
        </>
      )}
      <QELShimmerPlaceholder shimmerStyle={styles.title} />
      {[0, 1, 2, 3].map((row) => (
        <QELShimmerPlaceholder key={row} shimmerStyle={styles.option} />
      ))}
    </View>
  );
};
