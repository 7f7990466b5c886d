/*
 * Draws the brand's scene with its logo on top, and presents both to screen readers as one
 * labelled image.
 */
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DoviksLogo, PomelinLogo } from '@/art/brandLogos';
import { checkAppBrandName } from '@/config/brand';
import { useTranslation } from '@/i18n/translate';
import { IconDrawing } from '@/icons/IconDrawing';
import { qelwelcome } from '@/styles/welcome';
import { useTheme } from '@/theme/ThemeProvider';
import { smoothies, tacos } from './scenes';

/** The brand's name above its best dish. */
export const WelcomePicture = () => {
  const { theme } = useTheme();
  const styles = qelwelcome(theme);
  const { t } = useTranslation();
  // Half of the top inset is used as the logo's offset: an inset of 44 puts it 22 from the top.
  const { top } = useSafeAreaInsets();
  // Chooses the scene, the logo and its height together: 116 for the tacos' logo, 60 for the
  // other, both 200 wide.
  const isGrill = checkAppBrandName('doviks');
  return (
    <View accessible role="img" aria-label={t('accessiblityLabel.logo')} style={styles.picture}>
      <IconDrawing drawing={isGrill ? tacos() : smoothies()} />
      <View style={[styles.mark, { top: top / 2 }]}>
        <IconDrawing drawing={isGrill ? DoviksLogo : PomelinLogo} width={200} height={isGrill ? 116 : 60} />
      </View>
    </View>
  );
};
