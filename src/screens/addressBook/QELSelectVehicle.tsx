/*
 * Shows the saved cars as radio buttons, with a button to add another while the limit allows it. A
 * press on a car changes only the choice inside the sheet; the page learns of it when the select
 * button is pressed. Closing without that button therefore leaves the page's car as it was. The
 * owner of the sheet does the closing and the navigation through the callbacks.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { QELButton } from '@/components/QELButton';
import { QELRadioBtn } from '@/components/QELRadioBtn';
import { QELText } from '@/components/QELText';
import { QELTopBar } from '@/components/QELTopBar';
import { limits } from '@/config/limits';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { addressListStyles } from '@/styles/address';
import { savedItemFormStyles } from '@/styles/addressBook';
import { useTheme } from '@/theme/ThemeProvider';
import type { Vehicle, VehicleRequest } from '@/types/customer';
import { tID } from '@/utils/testId';
import { carListText, carText } from '@/utils/vehicle';

interface Props {
  cars: readonly Vehicle[];
  /**
   * Has no id to rely on, since it may come from the cart or a guest's form. The radio buttons
   * therefore compare carText, and two saved cars with the same text both appear selected.
   */
  chosen?: VehicleRequest;
  /**
   * Called with the picked car only when the select button is pressed, not at each press on a
   * radio button.
   */
  onSelect: (car: VehicleRequest) => void;
  onAdd: () => void;
  onClose: () => void;
}

/** The content of a sheet in which a member selects one of their cars. */
export const QELSelectVehicle = ({ cars, chosen, onSelect, onAdd, onClose }: Props) => {
  const { theme } = useTheme();
  const styles = savedItemFormStyles(theme);
  const { add: addStyle, note } = addressListStyles(theme);
  const { t } = useTranslation();
  // chosen is just the start value. A later change of the prop does not move the selection while
  // this content stays mounted. If it is undefined, no car is marked and the select button passes
  // nothing on until one is picked.
  const [pickedCar, setPickedCar] = useState(chosen);
  const [select, add] = [t('orderList.selectVehicle'), t('orderList.addnewVehicle')];
  // The action runs first and the click is reported after it, also when the select button is
  // pressed with no car picked.
  const press = (name: string, go: () => void) => () => {
    go();
    analyticsClick(name, eventsConstants.screenName.addVehicle);
  };
  // At the limit itself this is already false: the add button goes away, and the note below
  // changes from the managing text to the limit text and gets its own test ID.
  const canAdd = cars.length < limits.vehiclelimit;
  return (
    <View style={styles.sheet}>
      <QELTopBar
        title={select}
        leftIcon="arrow-left"
        onIconClick={onClose}
        testIDs={{ title: tID('qelselectvehicle/selectVehicle') }}
      />
      <ScrollView bounces={false} contentContainerStyle={styles.cars}>
        <View role="radiogroup" aria-label={select}>
          {cars.map((car) => (
            <QELRadioBtn
              key={car.id}
              isSelected={!!pickedCar && carText(pickedCar) === carText(car)}
              onPress={press('vehicle', () => setPickedCar(car))}
              accessibilityLabel={carListText(car)}
              style={styles.car}
              testID={tID('qelstoresearchitem/vehicle-Options')}
            >
              <QELText style={styles.choiceText}>{carListText(car)}</QELText>
            </QELRadioBtn>
          ))}
        </View>
        {canAdd && (
          <QELButton
            kind="second"
            iconName="add-button"
            title={add}
            onPress={press(clickName('orderList.addnewVehicle'), onAdd)}
            containerStyle={addStyle}
            testID={tID('qelstoresearchitem/addnew-Vehicle')}
          />
        )}
        <QELText style={note} testID={canAdd ? undefined : tID('qelstoresearchitem/limit-Vehicle')}>
          {t(canAdd ? 'orderList.manageVehicle' : 'orderList.limitVehicle')}
        </QELText>
      </ScrollView>
      <View style={styles.foot}>
        <QELButton
          title={select}
          onPress={press(clickName('orderList.selectVehicle'), () => pickedCar && onSelect(pickedCar))}
          testID={tID('qelstoresearchitem/SELECT-VEHICLE')}
        />
      </View>
    </View>
  );
};
