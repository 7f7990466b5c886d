/*
 * Shows the logo while the app decides where to begin, then replaces itself with that screen. The
 * decision waits until the store reports that it is ready and this page has the focus. Without a
 * network the offline page is laid on top instead, and the splash screen remains below to try
 * again.
 */
import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { DoviksLogo, PomelinLogo } from '@/art/brandLogos';
import { BrandPicture } from '@/components/BrandPicture';
import { checkAppBrandName } from '@/config/brand';
import { coverWith, replaceOpenScreens } from '@/hooks/rootNavigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useNavigations } from '@/hooks/useNavigations';
import { useOnChange } from '@/hooks/useOnChange';
import { useTranslation } from '@/i18n/translate';
import { IconDrawing } from '@/icons/IconDrawing';
import { isConnected } from '@/platform/network';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { findFirstScreen } from './findFirstScreen';
import { operations } from './operations';

/** Looks like the system's splash screen and stays until the first real screen is known. */
export const QELSplash = () => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  const { navigation } = useNavigations();
  const dispatch = useAppDispatch();
  const isReady = useAppSelector((state) => state.homepageReducer.hideSplash);
  // Turns false when a status page covers this one and true when that page closes, which is what
  // starts another attempt.
  const isFocused = useIsFocused();

  const openFirstScreen = async () => {
    // Asked before the search, which is not started without a connection.
    if (!(await isConnected())) return coverWith('QELNetworkOffline');
    // The operations are passed in as an argument, which lets a test replace single ones.
    const firstScreen = await dispatch(findFirstScreen(operations));
    // if a status page covers the splash screen, this runs again when it closes
    if (navigation.isFocused()) replaceOpenScreens(firstScreen);
  };
  // Either value may be the last to become true. If the store gets ready while the offline page is
  // on top, nothing happens until that page closes. Losing the focus also calls this, so both must
  // be tested.
  useOnChange([isReady, isFocused], () => {
    if (isReady && isFocused) void openFirstScreen();
  });

  return (
    <View style={[styles.page, { backgroundColor: look(theme).page }]}>
      <View style={styles.top}>
        <BrandPicture />
      </View>
      <IconDrawing
        drawing={checkAppBrandName('pomelin') ? PomelinLogo : DoviksLogo}
        width={150}
        height={150}
        accessibilityLabel={t('accessiblityLabel.splashLogo')}
        testID={tID('qelsplash/splash-logo')}
      />
      <View style={styles.foot}>
        <BrandPicture edge="foot" />
      </View>
    </View>
  );
};

/**
 * The pictures at the top and foot are positioned absolutely, so their height does not push the
 * logo out of the centre.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  top: { position: 'absolute', top: 0 },
  foot: { position: 'absolute', bottom: 0 },
});
