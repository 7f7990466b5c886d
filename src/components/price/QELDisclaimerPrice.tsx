/*
 * Decides whether a restaurant's orders carry the service fee and shows a short note if they do.
 * The component and the exported `hasServiceFee` share the rule in `takesFee`, so other callers
 * get the same answer as the note.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { checkAppBrandName } from '@/config/brand';
import { featuresConstants } from '@/config/featuresConstants';
import { serviceConstants } from '@/config/serviceConstants';
import { useAppSelector } from '@/hooks/store';
import { useTranslation } from '@/i18n/translate';
import { kitStyles } from '@/styles/kit';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import type { StoreLocation } from '@/types/store';
import { getFormattedStore, type StoreSelection } from '@/utils/storeSelection';
import { tID } from '@/utils/testId';
import { Icon } from '../Icon';
import { QELText } from '../QELText';

interface Props {
  /** The restaurant of a placed order; the selected one by default. */
  store?: StoreLocation;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A note that online orders include a service fee, shown only where they do. */
export const QELDisclaimerPrice = ({ store, containerStyle }: Props) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  // The selector returns a boolean, so changes in the cart that leave the answer the same do not
  // render the note again. A given `store` bypasses the selection entirely.
  const isShown = useAppSelector(({ cartReducer }) => (store ? takesFee(store) : hasServiceFee(cartReducer.store)));
  if (!isShown) return null;
  const styles = kitStyles(theme);
  return (
    <View style={[styles.noteRow, containerStyle]}>
      <Icon name="info-small-icon" width={12} height={12} fill={look(theme).accent} />
      <QELText style={styles.note} testID={tID('disclaimerPrice.disclaimerPriceRegion')}>
        {t('disclaimerPrice.disclaimerPriceRegion')}
      </QELText>
    </View>
  );
};

/** Whether orders at the selected restaurant include the fee. */
export const hasServiceFee = (selection: StoreSelection) => {
  // Anything but pickup counts as delivery here, including a selection without a handoff.
  const isPickup = selection.handoff?.handoff === serviceConstants.cart.picupMode;
  return takesFee(getFormattedStore(!isPickup, selection));
};

/**
 * Both conditions must hold: the brand is not the one without a fee, and the restaurant's state
 * equals the configured one. The optional chaining lets a missing restaurant through without an
 * error.
 */
const takesFee = (store?: StoreLocation | null) =>
  !checkAppBrandName('doviks') && store?.state === featuresConstants.pickupAndDeliveryLocation;
