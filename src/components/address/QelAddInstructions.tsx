/*
 * Draws a titled radio group of two drop-off choices, a note field and then any children. It keeps
 * no state of its own: both values come in through `value`, and a press or an edit hands a
 * complete new object to `onChange`. The caller has to store that object and pass it back, or the
 * selection and the note stay as they were.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { limits } from '@/config/limits';
import { useTranslation } from '@/i18n/translate';
import { instructionsStyles } from '@/styles/address';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { QELTabButton } from '../QELTabButton';
import { QELText } from '../QELText';
import { QELTextInput } from '../QELTextInput';

/** The instructions for the driver. */
export interface DeliveryInstructionValues {
  /** In the brand's words: "Leave at Door". */
  dropOff: string;
  note: string;
}

interface Props {
  title: string;
  value: DeliveryInstructionValues;
  /**
   * Gets both fields, the untouched one copied from `value`. With the note "Gate 4", a press on an
   * option sends that option together with "Gate 4".
   */
  onChange: (value: DeliveryInstructionValues) => void;
  /** Below the note. */
  children?: ReactNode;
}

/** How to hand over the order, and a note for the driver. */
export const QelAddInstructions = ({ title, value, onChange, children }: Props) => {
  const { theme } = useTheme();
  const styles = instructionsStyles(theme);
  const { t } = useTranslation();
  // The translated label is also the stored value and the list key. Selection is an exact
  // comparison with `value.dropOff`, so an empty text, or one saved in another language, leaves
  // both options unselected.
  const options = [
    { dropOff: t('checkout.leaveatdoor'), testID: tID('qelinstructionsoptions/leave-at-door') },
    { dropOff: t('checkout.handittome'), testID: tID('qelinstructionsoptions/hand-it-to-me') },
  ];
  return (
    <View style={styles.section}>
      <QELText
        accessibilityRole="header"
        style={styles.title}
        testID={tID('qelinstructionsoptions/drop-off-Instructions')}
      >
        {title}
      </QELText>
      <View role="radiogroup" aria-label={title} style={styles.options}>
        {options.map(({ dropOff, testID }) => (
          <QELTabButton
            key={dropOff}
            title={dropOff}
            isSelected={dropOff === value.dropOff}
            onPress={() => onChange({ ...value, dropOff })}
            buttonStyle={styles.option}
            testID={testID}
          />
        ))}
      </View>
      <QELText style={styles.hint} testID={tID('qeladdinstructions/optional')}>
        {t('checkout.optional')}
      </QELText>
      <QELTextInput
        label={t('checkout.addnote')}
        value={value.note}
        onChangeText={(note) => onChange({ ...value, note })}
        maxLength={limits.customTextInputMaxLength}
        showMaxLengthData
        autoCapitalize="sentences"
        privacy="mask"
        testIDs={{ counter: tID('qelcustomtextinput/maxLength') }}
      />
      {children}
    </View>
  );
};
