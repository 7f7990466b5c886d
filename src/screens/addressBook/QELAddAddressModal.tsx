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
import { useEdits } from '@/hooks/useEdits';
import { useFormOver } from '@/hooks/useForm';
import { useNavigations } from '@/hooks/useNavigations';
import { useUser } from '@/hooks/useUser';
import { t as text, useTranslation } from '@/i18n/translate';
import { PrivacyView } from '@/platform/PrivacyView';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { entryformstyles } from '@/styles/addressBook';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import type { SavedAddress } from '@/types/customer';
import type { RouteParams } from '@/types/routes';
import { addressLine, readAddressLine } from '@/utils/address';
import { maskBuilding, maskThingName } from '@/utils/masks';
import { tID } from '@/utils/testId';
import { EntryForm } from './EntryForm';
import { useEntry } from './useEntry';

/** The form for a new or saved address. */
export const QELAddAddressModal = () => {
  const { id } = useRoute<RouteProp<RouteParams, 'QELAddAddressModal'>>().params ?? {};
  const { theme } = useTheme();
  const styles = entryformstyles(theme);
  const { t } = useTranslation();
  const { addAddress, editAddress, removeAddress } = useUser();
  const { navigateTo } = useNavigations();
  const saved = useEntry(
    useAppSelector(({ userReducer }) => userReducer.savedAddress),
    id,
  );
  const edits = useEdits(startAddress(saved?.address));
  const { values } = edits;
  const { change, fieldProps } = useFormOver(['address2', 'locationName'], [values, edits.setValues], () => undefined);
  const [isMissed, setMissed] = useState(false);
  const hasAddress = values.address1 !== '';

  const save = async () => {
    setMissed(!hasAddress);
    if (!hasAddress) return undefined;
    return edits.save((changes, address) =>
      saved ? editAddress({ saved, changes: withWholePlace(changes, address) }) : addAddress(address),
    );
  };
  const find = () => {
    navigateTo('QELSelectAddressModal', {
      isEdit: !!id,
      onUse: (line, address2) => change({ ...readAddressLine(line), address2 }),
    });
    // do not send the address itself
    analyticsClick('address box', eventsConstants.screenName.addressModal);
  };

  return (
    <EntryForm
      title={t(id ? 'savedAddressPage.editAddress' : 'savedAddressPage.addNewAddress')}
      save={{
        title: 'personalInfoPage.save',
        run: save,
        done: t(id ? 'newAddressPage.editaddress' : 'newAddressPage.addaddress'),
      }}
      remove={
        id
          ? {
              title: 'savedAddressPage.removeThisAddress',
              run: () => removeAddress(id),
              done: t('newAddressPage.addressRemoved'),
            }
          : undefined
      }
      isChanged={!!id && edits.isChanged}
      screenName={eventsConstants.screenName.addAddress}
    >
      <View style={styles.field}>
        <Pressable
          role="button"
          onPress={find}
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
        {isMissed && !hasAddress && <FieldError error={t('newAddressPage.pleaseEnterAddress')} />}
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
        mask={maskThingName}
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
      >
        <QELText style={styles.choiceText}>{t('newAddressPage.defaultAddress')}</QELText>
      </QELCheckBox>
    </EntryForm>
  );
};

type Address = SavedAddress['address'];

const blank: Address = {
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
const startAddress = (saved = blank) => ({ ...saved, dropOff: saved.dropOff || text('checkout.leaveatdoor') });

/** If a part of the address changes, sends all of it. Otherwise it could be mixed with another phone's change. */
const withWholePlace = (changes: Partial<Address>, values: Address): Partial<Address> => {
  const { address1, address2, city, state, postalCode } = values;
  const place = { address1, address2, city, state, postalCode };
  return Object.keys(place).some((part) => part in changes) ? { ...changes, ...place } : changes;
};
