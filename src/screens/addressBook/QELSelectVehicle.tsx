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
import { addressliststyles } from '@/styles/address';
import { entryformstyles } from '@/styles/addressBook';
import { useTheme } from '@/theme/ThemeProvider';
import type { Vehicle, VehicleRequest } from '@/types/customer';
import { tID } from '@/utils/testId';
import { carText, listedCar } from '@/utils/vehicle';

interface Props {
  cars: readonly Vehicle[];
  chosen?: VehicleRequest;
  onSelect: (car: VehicleRequest) => void;
  onAdd: () => void;
  onClose: () => void;
}

/** The content of a sheet in which a member selects one of their cars. */
export const QELSelectVehicle = ({ cars, chosen, onSelect, onAdd, onClose }: Props) => {
  const { theme } = useTheme();
  const styles = entryformstyles(theme);
  const { add: addPlace, note } = addressliststyles(theme);
  const { t } = useTranslation();
  const [picked, setPicked] = useState(chosen);
  const [select, add] = [t('orderList.selectVehicle'), t('orderList.addnewVehicle')];
  const press = (name: string, go: () => void) => () => {
    go();
    analyticsClick(name, eventsConstants.screenName.addVehicle);
  };
  const hasRoom = cars.length < limits.vehiclelimit;
  return (
    <View style={styles.sheet}>
      <QELTopBar title={select} leftIcon="arrow-left" onIconClick={onClose} />
      <ScrollView bounces={false} contentContainerStyle={styles.cars}>
        <View role="radiogroup" aria-label={select}>
          {cars.map((car) => (
            <QELRadioBtn
              key={car.id}
              isSelected={!!picked && carText(picked) === carText(car)}
              onPress={press('vehicle', () => setPicked(car))}
              accessibilityLabel={listedCar(car)}
              style={styles.car}
              testID={tID('qelstoresearchitem/vehicle-Options')}
            >
              <QELText style={styles.choiceText}>{listedCar(car)}</QELText>
            </QELRadioBtn>
          ))}
        </View>
        {hasRoom && (
          <QELButton
            kind="second"
            iconName="add-button"
            title={add}
            onPress={press(clickName('orderList.addnewVehicle'), onAdd)}
            containerStyle={addPlace}
            testID={tID('qelstoresearchitem/addnew-Vehicle')}
          />
        )}
        <QELText style={note}>{t(hasRoom ? 'orderList.manageVehicle' : 'orderList.limitVehicle')}</QELText>
      </ScrollView>
      <View style={styles.foot}>
        <QELButton
          title={select}
          onPress={press(clickName('orderList.selectVehicle'), () => picked && onSelect(picked))}
          testID={tID('qelstoresearchitem/SELECT-VEHICLE')}
        />
      </View>
    </View>
  );
};
