/*
 * Lists the restaurant that was chosen at the start, followed by a few nearby ones that take
 * orders, as radio buttons. One search around the guest's position feeds the list and also
 * supplies newer details of the first restaurant, which are passed on to the cart state. A press
 * only reports the restaurant through onChoose; which row is selected follows from the chosen
 * prop.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { serviceConstants } from '@/config/serviceConstants';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useOnChange } from '@/hooks/useOnChange';
import { useStoreSearch } from '@/hooks/useStoreSearch';
import { useTranslation } from '@/i18n/translate';
import { updateSelectedStoreDetails } from '@/store/cart/selection';
import { qelpickuptabstyles } from '@/styles/orderSetup';
import { useTheme } from '@/theme/ThemeProvider';
import type { StoreLocation } from '@/types/store';
import { getDistanceInMiles } from '@/utils/distance';
import { openingText, storeStatusOf, takesOrders } from '@/utils/storeAvailability';
import { tID } from '@/utils/testId';
import { QELButton } from '../QELButton';
import { QELErrorContainer } from '../QELErrorContainer';
import { QELRadioBtn } from '../QELRadioBtn';
import { QELShimmerPlaceholder } from '../QELShimmerPlaceholder';
import { QELText } from '../QELText';
import { QELStoreStatus } from '../stores/QELStoreStatus';

/**
 * The selection is controlled by the parent, which must pass the new restaurant back as chosen
 * before its row appears selected.
 */
interface Props {
  chosen: StoreLocation | undefined;
  onChoose: (store: StoreLocation) => void;
  /** Opens the search for all restaurants. */
  onSearch: () => void;
  /**
   * Comes from the parent, so that the status texts here and its own check of the setup refer to
   * the same moment.
   */
  now: number;
}

/** The restaurant for pickup and others nearby that take orders, each one press away. */
export const PickupStores = ({ chosen, onChoose, onSearch, now }: Props) => {
  const { theme } = useTheme();
  const styles = qelpickuptabstyles(theme);
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const position = useAppSelector(({ locationReducer }) => locationReducer.position);
  // stays first, whatever is chosen
  const [initialStore] = useState(chosen);
  // The search reports its failure as a text. The button below that text calls loadMore to try
  // again, without starting a new search.
  const { stores, isLoading, failure, search, loadMore } = useStoreSearch();

  useOnChange([], () => {
    // The guest's position is preferred, with the location of the chosen restaurant as a
    // substitute. If neither is known there is no search, and the list consists of the first
    // restaurant or is empty.
    const near = position ?? chosen?.geoCoordinates;
    if (near) search({ near });
  });

  // Matched by id, because the search returns a new object for the same restaurant. Undefined
  // until the search has found it.
  const updatedStore = stores.find(({ vxltId }) => vxltId === initialStore?.vxltId);
  // Depends on the object found, so further renders with the same search result dispatch nothing.
  useEffect(() => {
    if (updatedStore) dispatch(updateSelectedStoreDetails(updatedStore));
  }, [updatedStore, dispatch]);

  // Comparing objects is enough here, since updatedStore is taken from the same array. If six are
  // found, among them the first restaurant and one that takes no orders, four remain and three are
  // shown.
  const others = stores.filter((store) => store !== updatedStore && takesOrders(store)).slice(0, MAX_OTHERS);
  // The first restaurant is not filtered: it keeps its row even if it takes no orders, with its
  // older details until the search brings newer ones.
  const rows = initialStore ? [updatedStore ?? initialStore, ...others] : others;
  return (
    <View>
      <View role="radiogroup">
        {rows.map((store) => {
          // If there is a text, it takes the place of the address in the row; screen readers hear
          // both.
          const statusText = openingText(store, now);
          // Measured from the guest's position, not from the centre of the search. A row without a
          // usable distance simply omits it.
          const miles = getDistanceInMiles(position, store.geoCoordinates);
          return (
            <QELRadioBtn
              key={store.vxltId}
              isSelected={store.vxltId === chosen?.vxltId}
              onPress={() => onChoose(store)}
              accessibilityLabel={[store.locationName, store.address, statusText].filter(Boolean).join(', ')}
              style={styles.storeRow}
              testID={tID('qelorderoverlay/pickup-store')}
            >
              <View style={styles.addressView}>
                <QELText style={styles.orderInfoTextStyle} testID={tID('qelorderoverlay/pickup-locationName')}>
                  {store.locationName}
                </QELText>
                {statusText ? (
                  <QELStoreStatus
                    storeStatus={
                      takesOrders(store) ? storeStatusOf(store, now).storeStatus : serviceConstants.listItem.closed
                    }
                    storeStatusMessage={statusText}
                  />
                ) : (
                  <QELText style={styles.textStyle} testID={tID('qelorderoverlay/pickup-address')}>
                    {[store.address, store.city].join(', ')}
                  </QELText>
                )}
              </View>
              {!!miles && <QELText style={styles.textStyle}>{`${miles} ${t('storeDetails.miles')}`}</QELText>}
            </QELRadioBtn>
          );
        })}
        {isLoading &&
          Array.from({ length: MAX_OTHERS }, (_, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: they are all alike
            <View key={index} style={styles.storeRow}>
              <QELShimmerPlaceholder shimmerStyle={styles.placeholder} />
            </View>
          ))}
      </View>
      {!!failure && (
        <>
          <QELErrorContainer errorText={failure} />
          <QELButton
            kind="link"
            title={t('networkError.tryAgain')}
            onPress={loadMore}
            testID="qelorderoverlay/tryagain"
          />
        </>
      )}
      <QELButton
        kind="forward"
        title={t('outOfDeliveryRange.SeeMoreRestaurants')}
        onPress={onSearch}
        testID={tID(chosen ? 'qelorderoverlay/edit' : 'qelorderoverlay/select-restaurant')}
      />
    </View>
  );
};

/**
 * Limits the rows besides the first restaurant, and is also the number of placeholders during
 * loading, so the list hardly jumps when results arrive.
 */
const MAX_OTHERS = 3;
