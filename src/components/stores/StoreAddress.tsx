/*
 * Lays out a restaurant's street and city lines, with the distance beside them. The distance is
 * worked out on each render from the phone's position in the Redux store and the restaurant's
 * coordinates. The city line is a function of its own, so that order summaries word it the same
 * way.
 */
import { View } from 'react-native';
import { useAppSelector } from '@/hooks/store';
import { useTranslation } from '@/i18n/translate';
import { qelsearchitemstyles } from '@/styles/stores';
import { useTheme } from '@/theme/ThemeProvider';
import type { StoreLocation } from '@/types/store';
import { getDistanceInMiles } from '@/utils/distance';
import { QELText } from '../QELText';

interface Props {
  store: StoreLocation;
  testIDs?: { address?: string; city?: string; distance?: string };
}

/** A restaurant's address, and its distance if the phone's position is known. */
export const StoreAddress = ({ store, testIDs }: Props) => {
  const { theme } = useTheme();
  const styles = qelsearchitemstyles(theme);
  const { t } = useTranslation();
  // Selecting only the position keeps other changes in the Redux store from rendering this again.
  const position = useAppSelector(({ locationReducer }) => locationReducer.position);
  // Anything falsy, such as undefined or the number 0, hides the distance. The `!!` below matters:
  // React Native fails on a bare 0 or empty string outside a text element.
  const miles = getDistanceInMiles(position, store.geoCoordinates);
  return (
    <View style={styles.addressDistView}>
      <View style={styles.addressView}>
        <QELText style={styles.addressText} numberOfLines={2} testID={testIDs?.address}>
          {store.address}
        </QELText>
        <QELText style={styles.addressText} testID={testIDs?.city}>
          {cityLine(store)}
        </QELText>
      </View>
      {!!miles && (
        <QELText style={styles.distanceText} testID={testIDs?.distance}>
          {`${miles} ${t('storeDetails.miles')}`}
        </QELText>
      )}
    </View>
  );
};

/** "Larkfield, NE 68001" */
export const cityLine = ({ city, state, zipCode }: Pick<StoreLocation, 'city' | 'state' | 'zipCode'>) =>
  `${city}, ${state} ${zipCode}`;
