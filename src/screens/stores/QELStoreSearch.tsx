import { type RouteProp, useFocusEffect, useRoute } from '@react-navigation/native';
import { type ComponentRef, useCallback, useEffect, useRef, useState } from 'react';
import { type TextInput, View } from 'react-native';
import { QELToastMessage, type Toast, type ToastHandle } from '@/components/QELToastMessage';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { QELLocationEnableButton } from '@/components/stores/QELLocationEnableButton';
import { QELSearchBar } from '@/components/stores/QELSearchBar';
import { QELSuggestionList } from '@/components/stores/QELSuggestionList';
import { StoreChooser } from '@/components/stores/StoreChooser';
import { serviceConst } from '@/config/serviceConst';
import { serviceConstants } from '@/config/serviceConstants';
import { useAppSelector } from '@/hooks/store';
import { useNavigations } from '@/hooks/useNavigations';
import { usePosition } from '@/hooks/usePosition';
import { useTranslation } from '@/i18n/translate';
import { onBackButton } from '@/platform/backButton';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { searchheaderstyles } from '@/styles/storeSearch';
import { useTheme } from '@/theme/ThemeProvider';
import type { RouteParams } from '@/types/routes';
import { tID } from '@/utils/testId';
import { PickUpComponent } from './PickUpComponent';
import { pickupView } from './pickupView';
import { StoreTabs } from './StoreTabs';
import { useNearbyStores } from './useNearbyStores';
import { usePlaceSearch } from './usePlaceSearch';
import { useStoreChoice } from './useStoreChoice';

/** Where a guest chooses the restaurant for an order: around the phone, or around a place that they type. */
export const QELStoreSearch = () => {
  const { theme } = useTheme();
  const styles = searchheaderstyles(theme);
  const { t } = useTranslation();
  const { changeStore, message } = useRoute<RouteProp<RouteParams, 'QELStoreSearch'>>().params ?? {};
  const isMember = useAppSelector(({ cartReducer }) => Boolean(cartReducer.user.token));
  const back = useWayBack(isMember);

  const toast = useRef<ToastHandle>(null);
  const tell = (told: Toast) => toast.current?.toast(told);
  useEffect(() => {
    if (message) toast.current?.toast({ message, timeout: 6000 });
  }, [message]);

  const { position, positionProblem, enableAppLocationPermission } = usePosition();
  const [wish, setWish] = useState<'running' | 'inVain'>();
  const { place, isLocating, suggestions, field, choose, clear } = usePlaceSearch(serviceConst.pickUp, tell);
  const input = useRef<ComponentRef<typeof TextInput>>(null);
  const near = place ?? position;
  const nearby = useNearbyStores(near);
  const { choices, sheet } = useStoreChoice(tell, serviceConstants.cart.picupMode);

  const locate = async () => {
    clear();
    setWish('running');
    const located = await enableAppLocationPermission();
    setWish(located.ok ? undefined : 'inVain');
  };
  const pickup = (
    <PickUpComponent
      view={pickupView({
        near,
        positionProblem,
        wish: isLocating ? 'running' : wish,
        isTyping: field.inputText !== '',
        search: nearby,
      })}
      nearby={nearby}
      onLocate={() => void locate()}
      onEnterAddress={() => input.current?.focus()}
    />
  );
  return (
    <View style={styles.viewContainer} testID="qelstoresearch/container">
      <QELTopNavigation
        title={t('topNavigation.selectLocation')}
        titleAccessibilityTestID={tID('qelstoresearchheader/select-location')}
        leftIcon={back && 'arrow-left'}
        leftAccessibilityTestID={tID('qelstoresearchheader/back')}
        onIconClick={back}
      />
      <View style={styles.search}>
        <QELSearchBar ref={input} {...field} />
        {place && !suggestions.length && (
          <QELLocationEnableButton
            onPress={() => {
              void locate();
              analyticsClick(t('search.findMyLocationTitle'), eventsConstants.screenName.selectLocation);
            }}
            testID={tID('qelstoresearchheader/find-my-location')}
          />
        )}
      </View>
      <StoreChooser
        {...choices}
        isStoreChange={changeStore}
        handleToast={tell}
        returnTo={here}
        visibleMoreInfo={nearby.setAway}
      >
        <View style={styles.content}>
          {suggestions.length > 0 ? (
            <QELSuggestionList searchResults={suggestions} handleSuggestionClick={(chosen) => void choose(chosen)} />
          ) : isMember || near ? (
            <StoreTabs isMember={isMember} returnTo={here}>
              {pickup}
            </StoreTabs>
          ) : (
            pickup
          )}
        </View>
      </StoreChooser>
      {sheet}
      <QELToastMessage ref={toast} />
    </View>
  );
};

/** Where a guest comes back to who gets an account meanwhile. */
const here = { route: 'QELStoreSearch' } as const;

/** Guests can always go back to where they may sign in; a member who came first to this screen has to choose. */
const useWayBack = (isMember: boolean) => {
  const { navigation, backHandler, replaceTo } = useNavigations();
  const back = navigation.canGoBack() ? backHandler : isMember ? undefined : () => replaceTo('QELWelcome');
  useFocusEffect(
    useCallback(
      () =>
        onBackButton(() => {
          back?.();
          return true;
        }),
      [back],
    ),
  );
  return back;
};
