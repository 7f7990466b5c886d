/*
 * Shows a prompt with a text field and two buttons, one to save under the typed name and one to go
 * on without. The name belongs to the caller, which receives each change; the prompt itself
 * remembers just whether a save was tried without a name. That case is caught here, while a
 * refusal comes in from outside.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Prompt, titleAndClickName } from '@/components/Prompt';
import { QELTextInput } from '@/components/QELTextInput';
import { limits } from '@/config/limits';
import { useTranslation } from '@/i18n/translate';
import { eventsConstants } from '@/services/eventsConstants';
import { cartstyles } from '@/styles/cart';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';

interface Props {
  name: string;
  onChange: (name: string) => void;
  /** Why the dish could not be saved. */
  refusal: string;
  /** The name of the button whose request is running. */
  busyButton?: string;
  onSave: () => void;
  onSkip: () => void;
  onClose: () => void;
}

/** Asks for a name for a favourite dish. */
export const AddCustomNameModal = ({ name, onChange, refusal, busyButton, onSave, onSkip, onClose }: Props) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  // While this is set, the save button is disabled and the text about the missing name takes the
  // place of `refusal`.
  const [isMissing, setMissing] = useState(false);
  // Used by the button and by the keyboard's submit key, so both check the name. Spaces alone
  // count as missing, but the name is not trimmed for the caller: ' Soup' stays as typed.
  const save = () => {
    if (name.trim()) onSave();
    else setMissing(true);
  };
  return (
    <Prompt
      iconName="heart-icon"
      title={t('addCustomNameModal.addACustomName')}
      buttons={[
        {
          ...titleAndClickName('addCustomNameModal.save'),
          onPress: save,
          busy: busyButton === 'save',
          disabled: isMissing || busyButton === 'skip',
          testID: tID('qeladdcustomnamemodal/save'),
        },
        {
          ...titleAndClickName('addCustomNameModal.skip'),
          onPress: onSkip,
          busy: busyButton === 'skip',
          disabled: busyButton === 'save',
          testID: tID('qeladdcustomnamemodal/skip'),
        },
      ]}
      onClose={onClose}
      screenName={eventsConstants.screenName.cartPage}
      testIDs={{ title: tID('qeladdcustomnamemodal/addCustomName'), close: tID('qeladdcustomnamemodal/close-icon') }}
    >
      <View style={cartstyles(theme).nameField}>
        <QELTextInput
          label={t('addCustomNameModal.favoriteItemName')}
          value={name}
          onChangeText={(typed) => {
            // Any change enables the save button again, even another space; the next save repeats
            // the check.
            setMissing(false);
            onChange(typed);
          }}
          onSubmitEditing={save}
          maxLength={limits.dishNameMaxLength}
          showMaxLengthData
          error={isMissing ? t('cart.pleaseEnterAName') : refusal}
          testID={tID('qeladdcustomnamemodal/text-input')}
        />
      </View>
    </Prompt>
  );
};
