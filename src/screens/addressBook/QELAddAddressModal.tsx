/*
 * Shows one form for adding, editing and removing a saved address, with the id in the route params
 * deciding which texts and actions appear. The values live in a record of edits that starts from
 * the saved address, and every input writes into that record. The street address is not typed
 * here: pressing its box opens a search screen, which hands its result back through a callback.
 * Saving sends the whole record for a new address, but just the changes for a saved one, widened
 * by withWholeAddress when a part of the address itself changed.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { QelAddInstructions } from '@/components/address/QelAddInstructions';
import { FieldError } from '@/components/FieldError';
import { Icon } from '@/components/Icon';
import { QELCheckBox } from '@/components/QELCheckBox';
import { QELText } from '@/components/QELText';
import { QELTextInput } from '@/components/QELTextInput';
import { limits } from '@/config/limits';
import { useAppSelector } from '@/hooks/store';
import { useControlledForm } from '@/hooks/useForm';
import { useNavigations } from '@/hooks/useNavigations';
import { useRecordEdits } from '@/hooks/useRecordEdits';
import { useUser } from '@/hooks/useUser';
import { t as text, useTranslation } from '@/i18n/translate';
import { PrivacyView } from '@/platform/PrivacyView';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { savedItemFormStyles } from '@/styles/addressBook';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import type { SavedAddress } from '@/types/customer';
import type { RouteParams } from '@/types/routes';
import { addressLine, parseAddressLine } from '@/utils/address';
import { maskBuilding, maskNameWithDigits } from '@/utils/masks';
import { tID } from '@/utils/testId';
import { SavedItemForm } from './SavedItemForm';
import { useSavedItem } from './useSavedItem';

/** The form for a new or saved address. */
export const QELAddAddressModal = () => {
  // Without params the id is undefined, which means a new address: no remove action, and the
  // titles and success text for adding.
  const { id } = useRoute<RouteProp<RouteParams, 'QELAddAddressModal'>>().params ?? {};
  const { theme } = useTheme();
  const styles = savedItemFormStyles(theme);
  const { t } = useTranslation();
  const {
    addNewAddressThunk: addAddress,
    editAddressThunk: editAddress,
    removeAddressThunk: removeAddress,
  } = useUser();
  const { navigateTo } = useNavigations();
  const saved = useSavedItem(
    useAppSelector(({ userReducer }) => userReducer.savedAddress),
    id,
  );
  // For a new address saved is undefined, so the default parameter of initialAddress supplies the
  // empty record.
  const edits = useRecordEdits(initialAddress(saved?.address));
  const { values } = edits;
  // Only the unit and the location name are text fields of this form. The other inputs call change
  // themselves, and all of them end up in the same edits.
  const { change, fieldProps } = useControlledForm(
    ['address2', 'locationName'],
    [values, edits.setValues],
    () => undefined,
  );
  // Set when a save is tried, so the error does not greet a member who has just opened an empty
  // form. It is shown together with !hasAddress, so it disappears once an address is picked,
  // without the flag being reset.
  const [wasAddressMissing, setAddressMissing] = useState(false);
  // address1 stands for the whole address here. The search fills it along with the other parts, so
  // an empty one means that nothing was picked yet.
  const hasAddress = values.address1 !== '';

  const save = async () => {
    // Written on each try, so a save with an address also clears the flag left by an earlier try
    // without one.
    setAddressMissing(!hasAddress);
    // Undefined instead of an outcome means that nothing was sent. The error under the box already
    // tells the member why.
    if (!hasAddress) return undefined;
    // The callback gets both the changed fields and the full values. An edit needs the first, plus
    // the second to complete a partly changed address; a new address needs the second alone.
    return edits.save((changes, address) =>
      saved ? editAddress({ saved, changes: withWholeAddress(changes, address) }) : addAddress(address),
    );
  };
  const openSearch = () => {
    // The callback travels in the route params, so the search screen can fill this form without
    // knowing about its edits.
    navigateTo('QELSelectAddressModal', {
      isEdit: !!id,
      // Goes through change in one step, so street, city and unit do not come from different
      // searches. address2 stands after the spread, so the unit confirmed in the search wins over
      // one from parseAddressLine, and a blank unit replaces the old one.
      onUse: (line, address2) => change({ ...parseAddressLine(line), address2 }),
    });
    // do not send the address itself
    analyticsClick('address box', eventsConstants.screenName.addressModal);
  };

  return (
    <SavedItemForm
      title={t(id ? 'savedAddressPage.editAddress' : 'savedAddressPage.addNewAddress')}
      save={{
        title: 'personalInfoPage.save',
        run: save,
        successMessage: t(id ? 'newAddressPage.editaddress' : 'newAddressPage.addaddress'),
      }}
      remove={
        id
          ? {
              title: 'savedAddressPage.removeThisAddress',
              run: () => removeAddress(id),
              successMessage: t('newAddressPage.addressRemoved'),
            }
          : undefined
      }
      isChanged={!!id && edits.isChanged}
      screenName={eventsConstants.screenName.addAddress}
      testIDs={{
        title: tID('qelAddAddressModal/add-edit-address'),
        back: tID('qelAddAddressModal/back'),
        save: tID('qeladdaddrmodal/save'),
      }}
    >
      <View style={styles.field}>
        <Pressable
          role="button"
          onPress={openSearch}
          style={({ pressed }) => [styles.box, pressed && styles.pressed]}
          testID={tID('qeladdaddrmodal/address')}
        >
          <PrivacyView privacy="mask">
            <QELText style={[styles.boxText, !hasAddress && styles.boxEmpty]} numberOfLines={2}>
              {hasAddress ? addressLine(values) : t('newAddressPage.enterAddress')}
            </QELText>
          </PrivacyView>
          <Icon name="chevron-right" width={24} height={24} fill={look(theme).ink} />
        </Pressable>
        {wasAddressMissing && !hasAddress && (
          <FieldError
            error={t('newAddressPage.pleaseEnterAddress')}
            testIDs={{ message: tID('qeladdaddrmodal/no-address') }}
          />
        )}
      </View>
      <QELTextInput
        {...fieldProps('address2')}
        label={t('newAddressPage.unitDetail')}
        mask={maskBuilding}
        maxLength={limits.aptUnitSuiteMaxLength}
        fieldBelowText={t('newAddressPage.required')}
        accessibilityHint={t('accessiblityLabel.aptUnitSuiteHint')}
        privacy="mask"
        testID={tID('qeladdaddrmodal/apt-unit-suite')}
      />
      <QELTextInput
        {...fieldProps('locationName')}
        label={t('newAddressPage.locationDetail')}
        mask={maskNameWithDigits}
        maxLength={limits.locationNameMaxLength}
        fieldBelowText={t('newAddressPage.required')}
        autoCapitalize="words"
        privacy="mask"
        testID={tID('qeladdaddrmodal/find-my-location')}
      />
      <QelAddInstructions
        title={t('newAddressPage.dropOffTitle')}
        value={{ dropOff: values.dropOff, note: values.deliveryInstructions }}
        onChange={({ dropOff, note }) => change({ dropOff, deliveryInstructions: note })}
      />
      <QELCheckBox
        isChecked={values.default}
        onPress={() => change({ default: !values.default })}
        accessibilityLabel={t('newAddressPage.defaultAddress')}
        style={styles.choice}
        testID={tID('qeladdaddrmodal/checkbox')}
        testIDs={{ mark: tID(values.default ? 'qeladdaddrmodal/checked' : 'qeladdaddrmodal/un-checked') }}
      >
        <QELText style={styles.choiceText}>{t('newAddressPage.defaultAddress')}</QELText>
      </QELCheckBox>
    </SavedItemForm>
  );
};

/**
 * The editable part of a saved address, without the id that the list keeps beside it.
 */
type Address = SavedAddress['address'];

/**
 * Each field has a value, so the inputs and the address1 check need no test for undefined. A new
 * field of the address type has to be given a start value here too.
 */
const emptyAddress: Address = {
  locationName: '',
  address1: '',
  address2: '',
  city: '',
  state: '',
  postalCode: '',
  default: false,
  deliveryInstructions: '',
  dropOff: '',
};

/** By default the driver leaves the order at the door. */
const initialAddress = (saved = emptyAddress) => ({ ...saved, dropOff: saved.dropOff || text('checkout.leaveatdoor') });

/** If a part of the address changes, sends all of it. Otherwise it could be mixed with another phone's change. */
const withWholeAddress = (changes: Partial<Address>, values: Address): Partial<Address> => {
  // Just the five parts that locate the place. The name, the instructions, the drop-off choice and
  // the default mark can change independently, so they are sent only when they were edited.
  const { address1, address2, city, state, postalCode } = values;
  const wholeAddress = { address1, address2, city, state, postalCode };
  // The test is for the key, not the value, so a unit cleared to '' counts as a change. Changes of
  // { address2: '' } become all five parts with the current street, city, state and postal code,
  // while { locationName: 'Home' } is returned as it is. The whole address is spread last, and
  // other changes, such as the name, are kept beside it.
  return Object.keys(wholeAddress).some((field) => field in changes) ? { ...changes, ...wholeAddress } : changes;
};
