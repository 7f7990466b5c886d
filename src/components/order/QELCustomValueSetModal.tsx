/*
 * Asks for an amount in a prompt with one field and one button. The number being typed is local
 * state, and the parent learns of it only when the button is pressed. The field shows it as text
 * with a dollar sign, so each change is turned back into a number.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import { groupStyles } from '@/styles/group';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { Prompt } from '../Prompt';
import { QELTextInput } from '../QELTextInput';

interface Props {
  /** In whole dollars; 0 for no limit. */
  value: number;
  /**
   * Called by the button alone, with the number as it stands; 0 is allowed.
   */
  passToParent: (limit: number) => void;
  crossIconClick: () => void;
}

/** Asks for the spending limit of each person. */
export const QELCustomValueSetModal = ({ value, passToParent, crossIconClick }: Props) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  // Starts from the value at mounting and does not follow it afterwards. Closing the prompt drops
  // what was typed.
  const [limit, setLimit] = useState(value);
  // The mask keeps the first two digits after leading zeros: "$125" becomes "$12", "$05" becomes
  // "$5", and an emptied field "$0". The change handler cuts off the first character, so it relies
  // on the dollar sign being there.
  return (
    <Prompt
      iconName="dollar-vector-icon"
      title={t('customValueSetModal.suggestedOrderLimit')}
      buttons={[
        {
          title: t('customValueSetModal.setLimit'),
          onPress: () => passToParent(limit),
          testID: tID('qelCustomValueSetModal/addTip'),
        },
      ]}
      onClose={crossIconClick}
      testID="qelCustomValueSetModal/component"
      testIDs={{ title: tID('qelCustomValueSetModal/enter-amount'), close: 'qelCustomValueSetModal/close' }}
    >
      <View style={groupStyles(theme).field}>
        <QELTextInput
          label={t('bankedRewards.enterAmount')}
          value={`$${limit}`}
          mask={maskLimit}
          onChangeText={(text) => setLimit(Number(text.slice(1)))}
          keyboardType="number-pad"
          testID={tID('qelCustomValueSetModal/enterCustomValue')}
        />
      </View>
    </Prompt>
  );
};

/** A dollar sign and at most two digits. */
const maskLimit = (text: string) => `$${Number(text.replace(/\D/g, '').replace(/^0+/, '').slice(0, 2))}`;
