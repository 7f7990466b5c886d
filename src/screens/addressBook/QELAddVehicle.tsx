import { type RouteProp, useRoute } from '@react-navigation/native';
import { QELTextInput } from '@/components/QELTextInput';
import { limits } from '@/config/limits';
import { useAppSelector } from '@/hooks/store';
import { useEdits } from '@/hooks/useEdits';
import { useFormOver } from '@/hooks/useForm';
import { useIsMember } from '@/hooks/useIsMember';
import { useUser } from '@/hooks/useUser';
import { useTranslation } from '@/i18n/translate';
import { eventsConstants } from '@/services/eventsConstants';
import { done } from '@/store/operation';
import type { VehicleRequest } from '@/types/customer';
import type { Outcome } from '@/types/outcome';
import type { RouteParams } from '@/types/routes';
import { tID } from '@/utils/testId';
import { EntryForm } from './EntryForm';
import { useEntry } from './useEntry';

/** The form for a new or saved car. A guest's car is used only for the current order. */
export const QELAddVehicle = () => {
  const { id, onTake } = useRoute<RouteProp<RouteParams, 'QELAddVehicle'>>().params ?? {};
  const { t } = useTranslation();
  const { addVehicle, editVehicle, removeVehicle } = useUser();
  const isMember = useIsMember();
  const saved = useEntry(
    useAppSelector(({ vechicleReducer }) => vechicleReducer.vehicles),
    id,
  );
  const edits = useEdits<VehicleRequest>({
    make: saved?.make ?? '',
    model: saved?.model ?? '',
    color: saved?.color ?? '',
  });
  const { fieldProps, isReady } = useFormOver(fields, [edits.values, edits.setValues], (field, car) =>
    car[field].trim() ? undefined : missing[field],
  );

  const keep = async (changes: Partial<VehicleRequest>, car: VehicleRequest): Promise<Outcome<VehicleRequest>> => {
    if (saved) return editVehicle({ saved, changes });
    return isMember ? addVehicle(car) : done(car);
  };
  const save = async () => {
    if (!isReady()) return undefined;
    const kept = await edits.save(keep);
    if (kept.ok) onTake?.(kept.value);
    return kept;
  };
  return (
    <EntryForm
      title={t(id ? 'orderList.editVehicle' : 'orderList.addNewVehicle')}
      save={{ title: isMember ? 'orderList.save' : 'orderList.addVehicleInfo', run: save }}
      remove={
        id
          ? {
              title: 'savedAddressPage.removeThisVehicle',
              run: () => removeVehicle(id),
              done: t('savedAddressPage.vehicleRemoved'),
            }
          : undefined
      }
      isChanged={edits.isChanged}
      screenName={eventsConstants.screenName.addVehicle}
    >
      {fields.map((field) => (
        <QELTextInput
          key={field}
          {...fieldProps(field)}
          label={t(`orderList.${field}`)}
          maxLength={limits.vehicleMaxLength}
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
