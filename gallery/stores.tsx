/*
 * Loads the gateway's restaurants and shows them in the gallery's list, details, search and order
 * type pages. The list, details and order type pages get them from useStores, which also fills the
 * Redux state and gives some restaurants opening hours around the present moment. The list and
 * details pages wrap their content in WithRestaurantActions, whose actions only wait a second. The
 * search page keeps its own text and order type and asks for suggestions itself.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { QELModal } from '@/components/QELModal';
import { QELToastMessage, type ToastHandle } from '@/components/QELToastMessage';
import { ConfirmorderModal } from '@/components/stores/ConfirmorderModal';
import { QELLocationEnableButton } from '@/components/stores/QELLocationEnableButton';
import { QELSearchBar } from '@/components/stores/QELSearchBar';
import { QELSuggestionList } from '@/components/stores/QELSuggestionList';
import { QELTabMenu } from '@/components/stores/QELTabMenu';
import { useAppDispatch } from '@/hooks/store';
import { useOnChange } from '@/hooks/useOnChange';
import { useSearchSuggestions } from '@/hooks/useSearchSuggestions';
import { QELSearchList } from '@/screens/stores/QELSearchList';
import { QELStoreDetailsModal } from '@/screens/stores/QELStoreDetailsModal';
import { RestaurantActionsProvider } from '@/screens/stores/RestaurantActionsProvider';
import { setConfirmedSetup } from '@/store/cart/selection';
import { searchStores } from '@/store/location/searchStores';
import { addSaveLocation, setPosition } from '@/store/location/slice';
import { noStoreAndPlaceSuggestions } from '@/store/location/suggestions';
import type { StoreLocation } from '@/types/store';
import { addMinutes, timeAtStore, timeOf } from '@/utils/storeClock';
import { Example } from './Example';

/** The restaurant with the same hours every day. `from` and `to` are in minutes from now. */
export const withHours = (store: StoreLocation, from: number, to: number): StoreLocation => {
  // Both ends are counted from this one reading of the store's time. With -300 and 25 the
  // restaurant opened five hours ago and closes in 25 minutes.
  const now = timeAtStore(store);
  const day = {
    openIntervals: [{ start: timeOf(addMinutes(now, from)), end: timeOf(addMinutes(now, to)) }],
    isClosed: false,
  };
  const { workingHours } = store;
  // All seven days share one object, so the outcome does not depend on the weekday. The spreads
  // copy the store and keep its other fields, leaving the argument unchanged.
  return {
    ...store,
    workingHours: {
      ...workingHours,
      monday: day,
      tuesday: day,
      wednesday: day,
      thursday: day,
      friday: day,
      saturday: day,
      sunday: day,
    },
  };
};

/** The gateway's restaurants in all states: open, closing soon, opening later, closed and so on. */
const useStores = () => {
  // Each page that calls this hook runs its own search and starts with an empty list.
  const dispatch = useAppDispatch();
  const [stores, setStores] = useState<StoreLocation[]>([]);
  useEffect(() => {
    void searchStores('all').then((outcome) => {
      // The restaurants are told apart only by their position in the answer, so a new order there
      // would give them each other's hours. A failed search counts as an empty list.
      const [central, north, mill, yard, old, stonebrook, hill, coast] = outcome.ok ? outcome.value : [];
      // With fewer than eight restaurants nothing is dispatched and the list stays empty.
      if (!central || !north || !mill || !yard || !old || !stonebrook || !hill || !coast) return;
      // These dispatches come before setStores, so the Redux state is filled by the time a page
      // has a store to show. The order type page relies on this, since it passes no store to its
      // modal.
      dispatch(setPosition({ ok: true, value: central.geoCoordinates }));
      dispatch(addSaveLocation(central));
      dispatch(setConfirmedSetup({ handoff: 1, store: central }));
      // Mill opens in 90 minutes and hill closed an hour ago, while yard, old and stonebrook keep
      // their own hours. Pages pick stores by index, so the first two places matter.
      setStores([
        withHours(central, -300, 300),
        withHours(north, -300, 25),
        withHours(mill, 90, 300),
        yard,
        old,
        stonebrook,
        withHours(coast, -300, 200),
        { ...withHours(hill, -300, -60), locationName: 'Stonebrook Hill at the Old Observatory Gardens' },
      ]);
    });
  }, [dispatch]);
  return stores;
};

const WithRestaurantActions = ({ isStoreChange, children }: { isStoreChange?: boolean; children: ReactNode }) => {
  // The ref is null until the toast is mounted, hence the optional call in handleToast.
  const toast = useRef<ToastHandle>(null);
  // Resolves after one second and never rejects, so a pending action stays visible for a moment.
  const work = () => new Promise((done) => setTimeout(done, 1000));
  return (
    <RestaurantActionsProvider
      isStoreChange={isStoreChange}
      onSelect={work}
      onOrderNow={work}
      onOrderAhead={work}
      handleToast={(message) => toast.current?.toast(message)}
      returnTo={{ route: 'QELStoreSearch' }}
    >
      {children}
      <QELToastMessage ref={toast} />
    </RestaurantActionsProvider>
  );
};

/**
 * The inner function is the page component. useStores runs during its render, so the call must
 * stay unconditional there.
 */
const storeListPage = (isStoreChange: boolean) => () => (
  <WithRestaurantActions isStoreChange={isStoreChange}>
    <View style={{ height: 1620, marginHorizontal: -20 }}>
      <QELSearchList searchlistItems={useStores()} dataLoading />
    </View>
  </WithRestaurantActions>
);

const DetailsPage = () => {
  // Takes the second store, north, which closes in 25 minutes.
  const [, store] = useStores();
  const [isVisible, setVisible] = useState(true);
  const close = () => setVisible(false);
  return (
    <WithRestaurantActions isStoreChange>
      {store && (
        <QELModal
          isVisible={isVisible}
          onClose={close}
          Content={<QELStoreDetailsModal store={store} onClose={close} onLeave={() => {}} />}
        />
      )}
    </WithRestaurantActions>
  );
};

const OrderTypePage = () => {
  // The store only tells that loading is done; until then the page renders nothing.
  const [store] = useStores();
  const [isVisible, setVisible] = useState(true);
  const close = () => setVisible(false);
  return (
    store && (
      <QELModal
        isVisible={isVisible}
        onClose={close}
        Content={<ConfirmorderModal onConfirmPress={close} onChangePress={close} onCloseModal={close} />}
      />
    )
  );
};

const SearchPage = () => {
  const [handoff, setHandoff] = useState<1 | 2>(1);
  const [text, setText] = useState('');
  const { getSuggestions, ...result } = useSearchSuggestions();
  // Order type 1 searches for pickup and 2 for delivery.
  const search = (typed: string) => getSuggestions(typed, handoff === 1 ? 'PickUp' : 'Delivery');
  // A change of order type searches for this fixed place, whatever the search bar holds, and
  // leaves its text alone.
  useOnChange([handoff], () => void search('Larkfield'));
  return (
    <>
      <Example name="QELTabMenu">
        <QELTabMenu selected={handoff} clickHandler={setHandoff} />
      </Example>
      <Example name="QELSearchBar">
        <QELSearchBar inputText={text} onChangeText={setText} onSearch={search} result={result} />
        <QELSearchBar
          inputText="Atlantis"
          onChangeText={() => {}}
          onSearch={() => {}}
          result={{ ...noStoreAndPlaceSuggestions, isFailed: true }}
        />
      </Example>
      <Example name="QELLocationEnableButton">
        <QELLocationEnableButton onPress={() => {}} />
      </Example>
      <Example name="QELSuggestionList">
        <View style={{ marginHorizontal: -20 }}>
          <QELSuggestionList searchResults={result.suggestions} handleSuggestionClick={({ name }) => setText(name)} />
        </View>
      </Example>
    </>
  );
};

export const storePages = {
  stores: storeListPage(false),
  'stores-order': storeListPage(true),
  'stores-details': DetailsPage,
  'stores-search': SearchPage,
  'stores-confirm': OrderTypePage,
};
