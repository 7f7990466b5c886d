import { type ComponentRef, useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, type TextInput, View } from 'react-native';
import { serviceConst } from '@/config/serviceConst';
import { navigate } from '@/hooks/rootNavigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { usePosition } from '@/hooks/usePosition';
import { useSearchField } from '@/hooks/useSearchField';
import { useTranslation } from '@/i18n/translate';
import type { Whereabouts } from '@/store/location/delivery';
import { onClearRecents } from '@/store/recents/slice';
import { addressfinderstyles } from '@/styles/address';
import { useTheme } from '@/theme/ThemeProvider';
import type { SavedAddress } from '@/types/customer';
import { formatAddressList, formatRecentAddress, formatSavedDeliveryAddress } from '@/utils/address';
import { latest } from '@/utils/latest';
import { tID } from '@/utils/testId';
import { PhoneEdge } from '../PhoneEdge';
import { QELLoading } from '../QELLoading';
import { toastInFront } from '../QELToastMessage';
import { PositionPanel } from '../stores/PositionPanel';
import { QELLocationEnableButton } from '../stores/QELLocationEnableButton';
import { QELSearchBar } from '../stores/QELSearchBar';
import { QELSuggestionList } from '../stores/QELSuggestionList';
import { QELSavedAddressList } from './QELSavedAddressList';

interface Props {
  /**
   * What to do with a found place. Until the promise resolves, the place is shown as loading. `isWanted` says whether
   * the user still waits for it.
   */
  onFound: (place: Whereabouts, isWanted: () => boolean) => Promise<unknown>;
  /** Looks up the phone's position once by itself, if it is known. */
  offersPosition: boolean;
  /** The member's saved addresses, if this screen offers them. */
  saved?: readonly SavedAddress[];
}

/** Finds an address: typed, saved, searched before, or at the phone's position. */
export const AddressFinder = ({ onFound, offersPosition, saved = [] }: Props) => {
  const { theme } = useTheme();
  const styles = addressfinderstyles(theme);
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const recents = useAppSelector(({ recentsReducer }) => recentsReducer);
  const { position, positionProblem, enableAppLocationPermission } = usePosition();
  const input = useRef<ComponentRef<typeof TextInput>>(null);

  const [ask] = useState(latest);
  /** What is currently loading. */
  const [pending, setPending] = useState<'phone' | 'place'>();
  const [isLost, setLost] = useState(false);
  const drop = () => {
    ask();
    setPending(undefined);
  };
  // drop the answer if the user has left the tab
  useEffect(() => () => void ask(), [ask]);
  const { suggestions, field, take, clear } = useSearchField(serviceConst.delivery, drop);

  const find = async (what: 'phone' | 'place', locate: () => Promise<Whereabouts | undefined>) => {
    const isWanted = ask();
    setPending(what);
    const place = await locate();
    if (place && isWanted()) await onFound(place, isWanted);
    if (isWanted()) setPending(undefined);
  };
  const findPhone = () => {
    clear();
    return find('phone', async () => {
      const located = await enableAppLocationPermission();
      setLost(!located.ok);
      if (!located.ok && hasRows)
        toastInFront({ type: 'error', message: t('search.locationSharedFailed'), timeout: 6000 });
      return located.ok ? { name: '', ...located.value } : undefined;
    });
  };

  // positions keep changing; only the first one counts
  const isKnown = position !== null;
  const offerPosition = useEffectEvent(() => {
    if (!position || !offersPosition || field.inputText || input.current?.isFocused()) return;
    void find('phone', async () => ({ name: '', ...position }));
  });
  useEffect(() => {
    if (isKnown) offerPosition();
  }, [isKnown]);

  const savedRows = formatSavedDeliveryAddress(formatAddressList(saved));
  // restaurants are no delivery addresses
  const recentRows = formatRecentAddress(recents.filter((place) => 'placeId' in place));
  const choose = (place: Whereabouts) => void find('place', async () => place);
  const hasRows = savedRows.length + recentRows.length > 0;
  const isBare = !hasRows && !position && !!positionProblem && !field.inputText;

  return (
    <View style={styles.finder}>
      <View style={styles.search}>
        <QELSearchBar ref={input} {...field} addressModal maxLength={LONGEST} />
        {!suggestions.length && !isBare && (
          <QELLocationEnableButton
            onPress={findPhone}
            busy={pending === 'phone'}
            testID={tID('qeldeliverycomponent/find-my-location')}
          />
        )}
      </View>
      {suggestions.length > 0 ? (
        <QELSuggestionList
          searchResults={suggestions}
          handleSuggestionClick={(suggestion) => {
            take(suggestion);
            choose(suggestion);
          }}
        />
      ) : isBare ? (
        <PositionPanel
          isLost={isLost}
          onLocate={() => void findPhone()}
          onEnterAddress={() => input.current?.focus()}
        />
      ) : (
        <ScrollView keyboardShouldPersistTaps="handled" bounces={false} contentContainerStyle={styles.lists}>
          <QELSavedAddressList
            title={t('locationList.yourSavedAddress')}
            link={{
              title: 'locationList.update',
              onPress: () => navigate('QELAddress'),
              accessibilityLabel: t('accessiblityLabel.updateSavedAddress'),
              testID: tID('qeldeliverycomponent/update-Saved-Address'),
            }}
            rows={savedRows}
            onPress={choose}
          />
          <QELSavedAddressList
            title={t('locationList.recentsSearches')}
            link={{
              title: 'locationList.clear',
              onPress: () => dispatch(onClearRecents()),
              accessibilityLabel: t('accessiblityLabel.clearRecentSearch'),
              testID: tID('qeldeliverycomponent/clear'),
            }}
            rows={recentRows}
            onPress={choose}
          />
          <PhoneEdge />
        </ScrollView>
      )}
      {pending === 'place' && <QELLoading />}
    </View>
  );
};

const LONGEST = 64;
