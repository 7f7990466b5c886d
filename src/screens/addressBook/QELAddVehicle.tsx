/*
 * Shows the form for a car's make, model and color, for members and guests alike. The three
 * inputs, their checks and their test IDs all come from one list of field names. On save the
 * fields are checked first, then the car goes one of three ways: an edit of a saved car, a new car
 * for a member, or straight back as a success for a guest. The result is also handed to the screen
 * that opened the form, if it passed a callback.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { QELTextInput } from '@/components/QELTextInput';
import { limits } from '@/config/limits';
import { useAppSelector } from '@/hooks/store';
import { useControlledForm } from '@/hooks/useForm';
import { useIsMember } from '@/hooks/useIsMember';
import { useRecordEdits } from '@/hooks/useRecordEdits';
import { useUser } from '@/hooks/useUser';
import { useTranslation } from '@/i18n/translate';
import { eventsConstants } from '@/services/eventsConstants';
import { success } from '@/store/operation';
import type { VehicleRequest } from '@/types/customer';
import type { Outcome } from '@/types/outcome';
import type { RouteParams } from '@/types/routes';
import { tID } from '@/utils/testId';
import { SavedItemForm } from './SavedItemForm';
import { useSavedItem } from './useSavedItem';

/** The form for a new or saved car. A guest's car is used only for the current order. */
export const QELAddVehicle = () => {
  // Both params are optional. The vehicle list passes an id when editing, while the order page
  // passes onSelect to receive the new car.
  const { id, onSelect } = useRoute<RouteProp<RouteParams, 'QELAddVehicle'>>().params ?? {};
  const { t } = useTranslation();
  const { addVehicle, editVehicleThunk: editVehicle, removeVehicleThunk: removeVehicle } = useUser();
  const isMember = useIsMember();
  const saved = useSavedItem(
    useAppSelector(({ vechicleReducer }) => vechicleReducer.vehicles),
    id,
  );
  // A new car starts with empty strings, so the trim in the check below works on each field.
  const edits = useRecordEdits<VehicleRequest>({
    make: saved?.make ?? '',
    model: saved?.model ?? '',
    color: saved?.color ?? '',
  });
  // A field of spaces counts as empty: '  ' trims to '' and gives that field's error key. The trim
  // serves the check and does not alter the stored value.
  const { fieldProps, validate } = useControlledForm(fields, [edits.values, edits.setValues], (field, car) =>
    car[field].trim() ? undefined : errorKeys[field],
  );

  const send = async (changes: Partial<VehicleRequest>, car: VehicleRequest): Promise<Outcome<VehicleRequest>> => {
    // A saved car is tested first, and its edit gets only the changed fields, whereas a new car is
    // passed whole.
    if (saved) return editVehicle({ saved, changes });
    return isMember ? addVehicle(car) : success(car);
  };
  const save = async () => {
    // Undefined tells that no request was made, as the fields themselves carry the errors.
    if (!validate()) return undefined;
    const outcome = await edits.save(send);
    // Runs after success only, so the opening screen does not pick a car that was refused. It gets
    // the value from the outcome rather than the typed one.
    if (outcome.ok) onSelect?.(outcome.value);
    return outcome;
  };
  return (
    <SavedItemForm
      title={t(id ? 'orderList.editVehicle' : 'orderList.addNewVehicle')}
      save={{ title: isMember ? 'orderList.save' : 'orderList.addVehicleInfo', run: save }}
      remove={
        id
          ? {
              title: 'savedAddressPage.removeThisVehicle',
              run: () => removeVehicle(id),
              successMessage: t('savedAddressPage.vehicleRemoved'),
            }
          : undefined
      }
      isChanged={edits.isChanged}
      screenName={eventsConstants.screenName.addVehicle}
      testIDs={{ title: tID('qeladdvehiclemodal/back'), back: tID('qeltopbar/back'), save: 'submit-button' }}
    >
      {fields.map((field) => (
        <QELTextInput
          key={field}
          {...fieldProps(field)}
          label={t(`orderList.${field}`)}
          maxLength={limits.vehicleMaxLength}
          autoCapitalize="words"
          privacy="mask"
          testID={testIDs[field]}
        />
      ))}
    </SavedItemForm>
  );
};

/**
 * The order here is the order on the screen. The constants stand below the component because they
 * are read when it renders, after the module has run. A new name also needs an entry in testIDs
 * and errorKeys, as both are indexed by it.
 */
const fields = ['make', 'model', 'color'] as const;

const testIDs = {
  make: tID('qeladdvehiclemodal/Make'),
  model: tID('qeladdvehiclemodal/Model'),
  color: tID('qeladdvehiclemodal/Color'),
};

/**
 * Translation keys, not texts. The as const keeps them as literal types rather than plain strings.
 */
const errorKeys = {
  make: 'orderList.pleaseEnterAMake',
  model: 'orderList.pleaseEnterAModel',
  color: 'orderList.pleaseEnterAColor',
} as const;
