/*
 * Lays a title over a texture as wide as the screen and 207 high. The band is a single accessible
 * element, so a screen reader reads one heading, the title followed by a translated phrase,
 * instead of the separate parts.
 */
import { View } from 'react-native';
import { Icon } from '@/components/Icon';
import { QELText } from '@/components/QELText';
import { useTranslation } from '@/i18n/translate';
import { greatestHitsStyles } from '@/styles/menu';
import { SCREEN_WIDTH } from '@/theme/scale';
import { useTheme } from '@/theme/ThemeProvider';

/** The title drawing of the grill brand's favourites. */
export const GreatestHits = ({ title }: { title: string }) => {
  const { theme } = useTheme();
  const styles = greatestHitsStyles(theme);
  const { t } = useTranslation();
  return (
    <View accessible role="heading" aria-label={`${title}, ${t('accessiblityLabel.GreatestHits')}`} style={styles.band}>
      <Icon name="order-confirmation-texture" width={SCREEN_WIDTH} height={207} style={styles.texture} />
      <QELText style={styles.lettering}>{title}</QELText>
    </View>
  );
};
