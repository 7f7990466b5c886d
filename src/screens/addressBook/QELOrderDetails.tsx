/*
 * Lets the customer choose the car for a curbside order and puts it in the cart. The car shown is
 * derived from three sources: one picked on this page, the one in the cart, or the first saved
 * one. Picking a car in the sheet or adding one in the form changes only local state; the cart is
 * updated when the customer submits. With no car to show, the main button leads to the form
 * instead, and the page shows a loader or an empty panel.
 */
import { useRef, useState } from 'react';
import { Pressable } from 'react-native';
import { shallowEqual } from 'react-redux';
import { FormPage } from '@/components/FormPage';
import { Icon } from '@/components/Icon';
import { MessagePanel } from '@/components/MessagePanel';
import { QELLoading } from '@/components/QELLoading';
import { QELModal } from '@/components/QELModal';
import { QELText } from '@/components/QELText';
import { showToastInArea, type ToastHandle } from '@/components/QELToastMessage';
import { useAppSelector } from '@/hooks/store';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useCart } from '@/hooks/useCart';
import { useIsMember } from '@/hooks/useIsMember';
import { useLoadOnVisit } from '@/hooks/useLoadOnVisit';
import { useNavigations } from '@/hooks/useNavigations';
import { useSheet } from '@/hooks/useSheet';
import { useUser } from '@/hooks/useUser';
import { useTranslation } from '@/i18n/translate';
import { PrivacyView } from '@/platform/PrivacyView';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { accountStyles } from '@/styles/account';
import { savedItemFormStyles } from '@/styles/addressBook';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import type { VehicleRequest } from '@/types/customer';
import { tID } from '@/utils/testId';
import { carText, curbsideCar } from '@/utils/vehicle';
import { QELSelectVehicle } from './QELSelectVehicle';

/** The car of a curbside order. */
export const QELOrderDetails = () => {
  const { theme } = useTheme();
  const styles = savedItemFormStyles(theme);
  const { t } = useTranslation();
  const { getVehicle } = useUser();
  const { selectVehicle } = useCart();
  const { backHandler, navigateTo } = useNavigations();
  const isMember = useIsMember();
  const cars = useAppSelector(({ vechicleReducer }) => vechicleReducer.vehicles);
  // The selector may build a new object on each run. shallowEqual compares its fields, so an equal
  // car does not cause a render.
  const cartCar = useAppSelector(({ cartReducer }) => curbsideCar(cartReducer.Cart), shallowEqual);
  // Undefined until the customer picks or adds a car here, so the cart and the saved cars can
  // still decide.
  const [pickedCar, setPickedCar] = useState<VehicleRequest>();
  // The cart's car counts only if it has a text to show. With saved cars A and B, a cart holding B
  // shows B, a cart without a car shows A, and picking A shows A in either case. With no pick, no
  // cart car and no saved cars this is undefined, which switches the page to adding.
  const chosen = pickedCar ?? (carText(cartCar) ? cartCar : cars[0]);

  const toast = useRef<ToastHandle>(null);
  // The second argument differs for members and guests. hasLoaded and failure matter only while no
  // car is chosen: a member sees the loader until one of them is set, and a guest goes straight to
  // the empty panel.
  const { hasLoaded, failure } = useLoadOnVisit(getVehicle, isMember ? 'cars' : '', 'vehicle');
  // The sheet needs no data of its own, so true merely opens it; its content reads the cars and
  // the choice from this page.
  const sheet = useSheet<true>();
  const [isBusy, run] = useBusyButton();

  const submit = async (car: VehicleRequest) => {
    // The page closes only after the cart has accepted the car. On failure it stays open with the
    // choice intact, so the customer can submit again.
    const outcome = await selectVehicle(car);
    if (!outcome.ok) showToastInArea(toast, { type: 'error', message: outcome.message, timeout: 6000 });
    else backHandler();
  };
  // The form calls setPickedCar with the saved car, so it is already chosen here when the customer
  // returns. For a guest this is how the car arrives, as the form makes no request for them.
  const add = () => navigateTo('QELAddVehicle', { onSelect: setPickedCar });
  // Builds a press handler that starts the action and then reports the click. The action is not
  // awaited, so a click is reported even if the submit later fails.
  const press = (name: string, go: () => void) => () => {
    go();
    analyticsClick(name, eventsConstants.screenName.orderDetail);
  };
  return (
    <FormPage
      title={t('orderList.orderDetails').trim()}
      onBack={backHandler}
      toast={toast}
      button={
        chosen
          ? {
              title: t('orderList.submit'),
              onPress: press(clickName('orderList.submit'), () => run(() => submit(chosen))),
              busy: isBusy,
              testID: tID('qellqelorderdeatails/SUBMIT'),
            }
          : {
              title: t('orderList.addVehicle'),
              onPress: press(clickName('orderList.addVehicle'), add),
              testID: tID('qelqelorderdeatails/AddVehicle'),
            }
      }
      testID={tID('qelorderdetails/Container')}
      testIDs={{ back: tID('qelorderdetails/back') }}
    >
      {chosen ? (
        <>
          <QELText
            accessibilityRole="header"
            style={accountStyles(theme).title}
            testID={tID('qellocationservicenotenable/VEHICLE-INFORMATION')}
          >
            {t('orderList.vehicleInformation')}
          </QELText>
          <Pressable
            role="button"
            onPress={press('vehicle', cars.length ? () => void sheet.show(true) : add)}
            style={({ pressed }) => [styles.box, pressed && styles.pressed]}
            testID={tID(
              cars.length
                ? 'qellocationservicenotenable/vehicle-DisplayName'
                : 'qellocationservicenotenable/vehicle-DisplayName-another',
            )}
          >
            <PrivacyView privacy="mask">
              <QELText style={styles.boxText}>{carText(chosen)}</QELText>
            </PrivacyView>
            <Icon name="chevron-right" width={24} height={24} fill={look(theme).ink} />
          </Pressable>
        </>
      ) : isMember && !hasLoaded && !failure ? (
        <QELLoading />
      ) : (
        <MessagePanel
          iconName="empty-vehicles"
          title={t('orderList.vehicleInformation')}
          testIDs={{ title: tID('qellocationservicenotenable/VEHICLE-INFORMATION') }}
        />
      )}
      <QELModal
        {...sheet.modal}
        Content={
          <QELSelectVehicle
            cars={cars}
            chosen={chosen}
            onClose={() => void sheet.close()}
            onSelect={(car) => {
              // Goes ahead of the cart's car from now on, but reaches the cart only through
              // submit. For adding, by contrast, the sheet is closed first and the form opens when
              // that has finished.
              setPickedCar(car);
              void sheet.close();
            }}
            onAdd={() => void sheet.close().then(add)}
          />
        }
      />
    </FormPage>
  );
};
