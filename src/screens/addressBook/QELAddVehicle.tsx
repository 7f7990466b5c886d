import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { QELTextInput } from '@/components/QELTextInput';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useForm } from '@/hooks/useForm';
import { useIsMember } from '@/hooks/useIsMember';
import { useTranslation } from '@/i18n/translate';
import { eventsConstants } from '@/services/eventsConstants';
import { done, outcomeOf } from '@/store/operation';
import { hasAll } from '@/store/savedList';
import { addVehicle, editVehicleThunk, removeVehicleThunk } from '@/store/vehicle/operations';
import type { VehicleRequest } from '@/types/customer';
import type { RouteParams } from '@/types/routes';
import { tID } from '@/utils/testId';
import { EntryForm } from './EntryForm';

/** A new car, or a saved one to change. A guest's is kept by nobody but the order for which it is. */
export const QELAddVehicle = () => {
  const { id, onTake } = useRoute<RouteProp<RouteParams, 'QELAddVehicle'>>().params ?? {};
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isMember = useIsMember();
  const saved = useAppSelector(({ vechicleReducer }) => vechicleReducer.vehicles.find((car) => car.id === id));
  const [start] = useState<VehicleRequest>(() => ({
    make: saved?.make ?? '',
    model: saved?.model ?? '',
    color: saved?.color ?? '',
  }));
  const { values, fieldProps, isReady } = useForm(fields, start, (field, car) =>
    car[field].trim() ? undefined : missing[field],
  );

  const keep = async (car: VehicleRequest) => {
    if (id) return outcomeOf(dispatch(editVehicleThunk({ id, ...car })));
    return isMember ? outcomeOf(dispatch(addVehicle(car))) : done(car);
  };
  const save = async () => {
    if (!isReady()) return undefined;
    const car = { make: values.make.trim(), model: values.model.trim(), color: values.color.trim() };
    const kept = await keep(car);
    if (kept.ok) onTake?.(car);
    return kept;
  };
  return (
    <EntryForm
      title={t(id ? 'orderList.editVehicle' : 'orderList.addNewVehicle')}
      save={{ title: t(isMember ? 'orderList.save' : 'orderList.addVehicleInfo').trim(), run: save }}
      remove={
        id
          ? {
              title: t('savedAddressPage.removeThisVehicle'),
              run: () => outcomeOf(dispatch(removeVehicleThunk(id))),
              done: t('savedAddressPage.vehicleRemoved'),
            }
          : undefined
      }
      isChanged={!hasAll(start, values)}
      screenName={eventsConstants.screenName.addVehicle}
    >
      {fields.map((field) => (
        <QELTextInput
          key={field}
          {...fieldProps(field)}
          label={t(`orderList.${field}`)}
          maxLength={20}
          autoCapitalize="words"
          privacy="mask"
          testID={tID(`qeladdvehiclemodal/${field}`)}
        />
      ))}
    </EntryForm>
  );
};

const fields = ['make', 'model', 'color'] as const;

const missing = {
  make: 'orderList.pleaseEnterAMake',
  model: 'orderList.pleaseEnterAModel',
  color: 'orderList.pleaseEnterAColor',
} as const;
