/*
 * Lets the guest choose how to pick up the order and marks the press before the service has
 * answered. The offered methods come from the selected store and the current one from the cart; a
 * pending choice held here covers the cart's value until its request has ended. Requests run
 * through the caller's runChange, so they share the change handling of the rest of the checkout.
 * With curbside selected, a row that leads to the car appears below the choices.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { AccountMenuRow } from '@/components/account/AccountMenuRow';
import { QELTabButton } from '@/components/QELTabButton';
import { QELText } from '@/components/QELText';
import { serviceConst } from '@/config/serviceConst';
import { useAppSelector } from '@/hooks/store';
import { useCart } from '@/hooks/useCart';
import { useNavigations } from '@/hooks/useNavigations';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { qelcheckoutstyle } from '@/styles/checkout';
import { useTheme } from '@/theme/ThemeProvider';
import type { HandoffMode } from '@/types/cart';
import { getSelectedStore } from '@/utils/storeSelection';
import { tID } from '@/utils/testId';
import { trackLatest } from '@/utils/trackLatest';
import { carText, curbsideCar } from '@/utils/vehicle';
import { pickupMethods } from './pickupMethods';
import type { useRunningChanges } from './useRunningChanges';

/** Counter, curbside or drive-thru, if the restaurant offers it. */
export const PickupMethods = ({ runChange }: Pick<ReturnType<typeof useRunningChanges>, 'runChange'>) => {
  const { theme } = useTheme();
  const styles = qelcheckoutstyle(theme);
  const { t } = useTranslation();
  const { onHandoffUpdate } = useCart();
  const store = useAppSelector(({ cartReducer }) => getSelectedStore(cartReducer));
  const mode = useAppSelector(({ cartReducer }) => cartReducer.Cart.deliverymode);
  /** The last pressed method, until the cart has it or refuses it. */
  const [pendingMode, setPendingMode] = useState<HandoffMode>();
  // useState calls trackLatest once and keeps the function it returns, so presses made in
  // different renders are compared with each other.
  const [startRequest] = useState(trackLatest);
  // Once pendingMode is undefined again the cart decides, which is also how the mark goes back
  // after a refusal.
  const selectedMode = pendingMode ?? mode;
  const methods = pickupMethods(store?.pickupOptions);

  const selectMethod = async ({ mode, title }: (typeof methods)[number]) => {
    analyticsClick(title, eventsConstants.screenName.checkout);
    // Compared with the shown method, not the cart's: with inside in the cart and curbside
    // pending, a second press on curbside sends nothing, while a press on inside sends a new
    // request.
    if (mode === selectedMode) return;
    const isLatest = startRequest();
    setPendingMode(mode);
    await runChange(onHandoffUpdate(mode));
    // If another method is pressed before the first answer, the first call arrives here with
    // isLatest() false and leaves the newer mark alone. Clearing it would show the cart's older
    // method in between.
    if (isLatest()) setPendingMode(undefined);
  };

  // With a single method there is nothing to choose, so plain text replaces the radio group.
  if (methods.length === 1)
    return (
      <View style={styles.section}>
        <QELText style={styles.pleaseNote}>{t('checkout.pleaseNote')}</QELText>
        <QELText accessibilityRole="header" style={styles.title} testID={tID('checkout/pickupMethod')}>
          {t('checkout.pickupAtRestaurant')}
        </QELText>
        <QELText style={styles.text}>{t('checkout.pickupAtRestaurantTitle')}</QELText>
      </View>
    );
  return (
    <View style={styles.section}>
      <QELText accessibilityRole="header" style={styles.title} testID={tID('checkout/pickupMethod')}>
        {t('checkout.pickupMethodTitle')}
      </QELText>
      <View role="radiogroup" aria-label={t('checkout.pickupMethodTitle')} style={styles.row}>
        {methods.map((method) => (
          <QELTabButton
            key={method.mode}
            title={method.title}
            accessibilityLabel={t(method.label)}
            isSelected={method.mode === selectedMode}
            onPress={() => void selectMethod(method)}
            buttonStyle={styles.choice}
            testID={method.mode}
          />
        ))}
      </View>
      {selectedMode === serviceConst.curbsideMode && <CurbsideCar />}
    </View>
  );
};

/** Leads to the car of a curbside order, which is optional. */
const CurbsideCar = () => {
  const { t } = useTranslation();
  const { navigateTo } = useNavigations();
  // An empty text makes the row offer to add a vehicle instead.
  const car = useAppSelector(({ cartReducer }) => carText(curbsideCar(cartReducer.Cart)));
  return (
    <AccountMenuRow
      icon="vehicle"
      title={t('orderList.vehicleInformation')}
      note={car || t('savedAddressPage.addNewVehicles')}
      onPress={() => navigateTo('QELOrderDetails')}
      testID={tID('checkout/vehicle')}
    />
  );
};
