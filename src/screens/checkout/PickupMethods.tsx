import { useState } from 'react';
import { View } from 'react-native';
import { MenuRow } from '@/components/account/MenuRow';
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
import { latest } from '@/utils/latest';
import { getSelectedStore } from '@/utils/storeSelection';
import { tID } from '@/utils/testId';
import { carOf, carText } from '@/utils/vehicle';
import { pickupMethods } from './pickupMethods';
import type { useChanges } from './useChanges';

interface Props {
  change: ReturnType<typeof useChanges>['change'];
  /** Another method was selected. */
  onChange: () => void;
}

/** Counter, curbside or drive-thru, if the restaurant offers it. */
export const PickupMethods = ({ change, onChange }: Props) => {
  const { theme } = useTheme();
  const styles = qelcheckoutstyle(theme);
  const { t } = useTranslation();
  const { onHandoffUpdate } = useCart();
  const store = useAppSelector(({ cartReducer }) => getSelectedStore(cartReducer));
  const mode = useAppSelector(({ cartReducer }) => cartReducer.Cart.deliverymode);
  /** The last pressed method, until the cart has it or refuses it. */
  const [pressed, setPressed] = useState<HandoffMode>();
  const [ask] = useState(latest);
  const chosen = pressed ?? mode;
  const methods = pickupMethods(store?.pickupOptions);

  const choose = async ({ mode, title }: (typeof methods)[number]) => {
    analyticsClick(title, eventsConstants.screenName.checkout);
    if (mode === chosen) return;
    const isLatest = ask();
    setPressed(mode);
    const isMade = await change(onHandoffUpdate(mode));
    if (isLatest()) setPressed(undefined);
    if (isMade) onChange();
  };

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
            isSelected={method.mode === chosen}
            onPress={() => void choose(method)}
            buttonStyle={styles.choice}
            testID={method.mode}
          />
        ))}
      </View>
      {chosen === serviceConst.curbsideMode && <CarAtCurb />}
    </View>
  );
};

/** Leads to the car of a curbside order, which is optional. */
const CarAtCurb = () => {
  const { t } = useTranslation();
  const { navigateTo } = useNavigations();
  const car = useAppSelector(({ cartReducer }) => carText(carOf(cartReducer.Cart)));
  return (
    <MenuRow
      icon="vehicle"
      title={t('orderList.vehicleInformation')}
      note={car || t('savedAddressPage.addNewVehicles')}
      onPress={() => navigateTo('QELOrderDetails')}
      testID={tID('checkout/vehicle')}
    />
  );
};
