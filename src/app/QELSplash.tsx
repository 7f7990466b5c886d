import { StackActions, useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { QELText } from '@/components/QELText';
import { isBuilt } from '@/hooks/rootNavigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useNavigations } from '@/hooks/useNavigations';
import { isConnected } from '@/platform/network';
import { useTheme } from '@/theme/ThemeProvider';
import { checkAppBrandName } from '@/utils/brand';
import { tID } from '@/utils/testId';
import { operations } from './operations';
import { findWayOn } from './wayOn';

/** The first page, which gives way to the first real screen once the app is ready. */
export const QELSplash = () => {
  const { theme } = useTheme();
  const { navigateTo, navigation } = useNavigations();
  const dispatch = useAppDispatch();
  const isReady = useAppSelector((state) => state.homepageReducer.hideSplash);
  const isFocused = useIsFocused();

  const goOn = async () => {
    if (!(await isConnected())) return navigateTo('QELNetworkOffline');
    const { route, params } = await dispatch(findWayOn(operations));
    // a status page may have come in between: when it goes, the way is looked for again
    if (navigation.isFocused()) {
      navigation.dispatch(isBuilt(route) ? StackActions.replace(route, params) : StackActions.replace('QELMenu'));
    }
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: the way on is looked for when both begin to hold
  useEffect(() => {
    if (isReady && isFocused) void goOn();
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
