/*
 * Lets somebody pick a delivery address from four sources and hands the chosen place to `onFound`.
 * Typed suggestions, saved rows and recent rows go through `choose`, the phone's position through
 * `findPosition` or, unasked, `offerPosition`; all of them end in `find`. That function keeps one
 * request current at a time, so a late answer cannot override a newer choice. The view shows
 * suggestions first, then the request to share the position, and otherwise the two lists.
 */
import { type ComponentRef, useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, type TextInput, View } from 'react-native';
import { serviceConst } from '@/config/serviceConst';
import { navigate } from '@/hooks/rootNavigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { usePhonePosition } from '@/hooks/usePhonePosition';
import { usePlaceSearchField } from '@/hooks/usePlaceSearchField';
import { useTranslation } from '@/i18n/translate';
import type { PlaceToDeliverTo } from '@/store/location/delivery';
import { onClearRecents } from '@/store/recents/slice';
import { addressFinderStyles } from '@/styles/address';
import { useTheme } from '@/theme/ThemeProvider';
import type { SavedAddress } from '@/types/customer';
import { formatAddressList, formatRecentAddress, formatSavedDeliveryAddress } from '@/utils/address';
import { tID } from '@/utils/testId';
import { trackLatest } from '@/utils/trackLatest';
import { BottomInset } from '../BottomInset';
import { QELLoading } from '../QELLoading';
import { showToastOnCurrentScreen } from '../QELToastMessage';
import { QELLocationEnableButton } from '../stores/QELLocationEnableButton';
import { QELSearchBar } from '../stores/QELSearchBar';
import { QELSuggestionList } from '../stores/QELSuggestionList';
import { SharePositionPanel } from '../stores/SharePositionPanel';
import { QELSavedAddressList } from './QELSavedAddressList';

interface Props {
  /**
   * What to do with a found place. Until the promise resolves, the place is shown as loading. `isWanted` says whether
   * the user still waits for it.
   */
  onFound: (place: PlaceToDeliverTo, isWanted: () => boolean) => Promise<unknown>;
  /** Looks up the phone's position once by itself, if it is known. */
  offersPosition: boolean;
  /** For an order: if there is no address to offer, the guest is asked to share the phone's position. */
  isForOrder?: boolean;
  /** The member's saved addresses, if this screen offers them. */
  saved?: readonly SavedAddress[];
  /** `position` is the button that looks it up, `recents` the title of the recent searches, `clear` their link. */
  testIDs: { position: string; recents?: string; clear: string };
}

/** Finds an address: typed, saved, searched before, or at the phone's position. */
export const AddressFinder = ({ onFound, offersPosition, isForOrder, saved = [], testIDs }: Props) => {
  const { theme } = useTheme();
  const styles = addressFinderStyles(theme);
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const recents = useAppSelector(({ recentsReducer }) => recentsReducer);
  // `position` is the known position, null until there is one, while `enableAppLocationPermission`
  // is called on a press and returns an outcome of its own.
  const { position, positionProblem, enableAppLocationPermission } = usePhonePosition();
  // Tells whether the user is in the field, and lets the panel put them there.
  const input = useRef<ComponentRef<typeof TextInput>>(null);

  // React calls `trackLatest` once, for the first render, and keeps the function that it returns.
  // All requests of this component must share that one function, otherwise a new request could not
  // outdate an earlier one.
  const [startRequest] = useState(trackLatest);
  /** What is currently loading. */
  const [pending, setPending] = useState<'phone' | 'place'>();
  // Set by each answer to `findPosition`, so a later success takes the failure back. Only the
  // panel displays it.
  const [hasFailed, setFailed] = useState(false);
  // Starting a request without using its check outdates the running one. That one then no longer
  // clears `pending` itself, so it has to be done here.
  const cancelRequest = () => {
    startRequest();
    setPending(undefined);
  };
  // drop the answer if the user has left the tab
  useEffect(() => () => void startRequest(), [startRequest]);
  // `cancelRequest` is handed over so that the search field can drop a lookup that is still
  // running.
  const { suggestions, field, selectSuggestion, clear } = usePlaceSearchField(serviceConst.delivery, cancelRequest);

  // The common path of every source: `locate` gets the place, then `onFound` uses it, and
  // `pending` covers both waits. The source decides which sign of loading appears, the busy button
  // for 'phone' or the overlay for 'place'.
  const find = async (source: 'phone' | 'place', locate: () => Promise<PlaceToDeliverTo | undefined>) => {
    // Taken before the first wait, so that the order of the presses counts and not the order of
    // the answers.
    const isWanted = startRequest();
    setPending(source);
    const place = await locate();
    // Asked again after the wait, because the user may have chosen something else meanwhile.
    // `onFound` gets the same check for its own waits.
    if (place && isWanted()) await onFound(place, isWanted);
    // If a newer request has taken over, `pending` belongs to that one and must stay.
    if (isWanted()) setPending(undefined);
  };
  const findPosition = () => {
    // Goes before `find`: if clearing the field cancels the running request, it must not hit the
    // one that starts next.
    clear();
    return find('phone', async () => {
      const outcome = await enableAppLocationPermission();
      setFailed(!outcome.ok);
      // Without rows an order can show the panel, which tells of the failure through `hasFailed`,
      // so the toast is left out there. In the other cases the toast is the only message.
      if (!outcome.ok && (hasRows || !isForOrder))
        showToastOnCurrentScreen({ type: 'error', message: t('search.locationSharedFailed'), timeout: 6000 });
      // A position has no text of its own, hence the empty name. After a failure undefined makes
      // `find` skip `onFound` and just end the loading.
      return outcome.ok ? { name: '', ...outcome.value } : undefined;
    });
  };

  // positions keep changing; only the first one counts
  const hasPosition = position !== null;
  // An effect event sees the current field and props when it runs, without making the effect below
  // depend on them. As dependencies they would start the lookup again, for instance after the
  // field was emptied.
  const offerPosition = useEffectEvent(() => {
    // Somebody who has begun to type, or is about to, must not have a place put in their way.
    if (!position || !offersPosition || field.inputText || input.current?.isFocused()) return;
    void find('phone', async () => ({ name: '', ...position }));
  });
  // Depends on whether there is a position, not on which one: going from null to a position
  // triggers it, while moving from one position to the next does not.
  useEffect(() => {
    if (hasPosition) offerPosition();
  }, [hasPosition]);

  const savedRows = formatSavedDeliveryAddress(formatAddressList(saved));
  // restaurants are no delivery addresses
  const recentRows = formatRecentAddress(recents.filter((place) => 'placeId' in place));
  // The place is known already, so `locate` just returns it; going through `find` still outdates a
  // running position lookup.
  const choose = (place: PlaceToDeliverTo) => void find('place', async () => place);
  // `findPosition` reads this although it is defined further up. That works because it runs on a
  // press, when the render has already set the value.
  const hasRows = savedRows.length + recentRows.length > 0;
  // All conditions must hold: an order, no rows, no position, a reported problem and an empty
  // field. The first typed letter therefore brings the usual view back, and a position that is
  // merely not there yet does not count as a problem.
  const asksForPosition = isForOrder && !hasRows && !position && !!positionProblem && !field.inputText;

  return (
    <View style={styles.finder}>
      <View style={styles.search}>
        <QELSearchBar ref={input} {...field} addressModal maxLength={MAX_LENGTH} />
        {!suggestions.length && !asksForPosition && (
          <QELLocationEnableButton onPress={findPosition} busy={pending === 'phone'} testID={testIDs.position} />
        )}
      </View>
      {suggestions.length > 0 ? (
        <QELSuggestionList
          searchResults={suggestions}
          handleSuggestionClick={(suggestion) => {
            // The field is settled before the request starts, so that a cancel coming from it
            // cannot drop the chosen place.
            selectSuggestion(suggestion);
            choose(suggestion);
          }}
        />
      ) : asksForPosition ? (
        <SharePositionPanel
          hasFailed={hasFailed}
          onLocate={() => void findPosition()}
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
            testIDs={{ title: tID('qeldeliverycomponent/your-Saved-Address') }}
          />
          <QELSavedAddressList
            title={t('locationList.recentsSearches')}
            link={{
              title: 'locationList.clear',
              onPress: () => dispatch(onClearRecents()),
              accessibilityLabel: t('accessiblityLabel.clearRecentSearch'),
              testID: testIDs.clear,
            }}
            rows={recentRows}
            onPress={choose}
            testIDs={{ title: testIDs.recents }}
          />
          <BottomInset />
        </ScrollView>
      )}
      {pending === 'place' && <QELLoading />}
    </View>
  );
};

/**
 * The longest text that the search field takes. It can stand below the component because the
 * module has run to its end before anything is rendered.
 */
const MAX_LENGTH = 64;
