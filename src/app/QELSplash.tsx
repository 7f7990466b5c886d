import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { QELText } from '@/components/QELText';
import { useAppSelector } from '@/hooks/store';
import { useNavigations } from '@/hooks/useNavigations';
import { useTheme } from '@/theme/ThemeProvider';
import { checkAppBrandName } from '@/utils/brand';
import { tID } from '@/utils/testId';

/** The first page, which gives way to the first real screen once the app is ready. */
export const QELSplash = () => {
  const { theme } = useTheme();
  const { replaceTo } = useNavigations();
  const isReady = useAppSelector((state) => state.homepageReducer.hideSplash);
  const isFocused = useIsFocused();

  // biome-ignore lint/correctness/useExhaustiveDependencies: the way on is chosen once, when both hold
  useEffect(() => {
    if (isReady && isFocused) replaceTo('QELMenu');
  }, [isReady, isFocused]);

  return (
    <View style={[styles.page, { backgroundColor: theme.colors.neutrals.offWhite }]}>
      <QELText style={[theme.text.headLine1, styles.name]} testID={tID('qelsplash/splash-logo')}>
        {checkAppBrandName('pomelin') ? 'pomelin' : 'DOVIK'}
      </QELText>
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  name: { fontSize: 48, lineHeight: 56 },
});
