/*
 * Shows a birthday in a frame that looks like a text field but acts as a button, and opens a sheet
 * with the wheels when pressed. The value stays with the parent: the wheels keep their own draft,
 * and only a confirmed choice goes out through `onChange`. Whether the sheet is open is the only
 * state held here.
 */
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import { accountStyles } from '@/styles/account';
import { qelTextInputStyles } from '@/styles/fields';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { Icon } from '../Icon';
import { QELModal } from '../QELModal';
import { QELText } from '../QELText';
import { QELDateMonthWheel } from './QELDateMonthWheel';

interface Props {
  /** "March 05", or empty. */
  birthday: string;
  /**
   * Called once per confirmed choice, not while the wheels turn; cancelling never calls it.
   */
  onChange: (birthday: string) => void;
  /** Shown below the field until the birthday is saved. */
  note?: string;
  /** A saved birthday cannot be changed. */
  isReadOnly?: boolean;
  /** Ignores presses for now. */
  disabled?: boolean;
  testID?: string;
}

/** Selects month and day on two wheels. */
export const BirthdayField = ({ birthday, onChange, note, isReadOnly = false, disabled = false, testID }: Props) => {
  const { theme } = useTheme();
  const fieldStyles = qelTextInputStyles(theme);
  const styles = accountStyles(theme);
  const { t } = useTranslation();
  // `isReadOnly` and `disabled` both stop the press that would set this, but only `isReadOnly`
  // also greys the frame and removes the note.
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  const label = t('scoreExclusivePerks.birthday');
  // The spoken label joins name and value, and `trim` drops the space left at the end when there
  // is no birthday yet. An empty `note` replaces the default text with nothing, because only a
  // missing one falls back.
  return (
    <View style={fieldStyles.container}>
      <Pressable
        role="button"
        aria-label={`${label} ${birthday}`.trim()}
        aria-disabled={isReadOnly || disabled}
        disabled={isReadOnly || disabled}
        onPress={() => setOpen(true)}
        style={({ pressed }) => [fieldStyles.frame, isReadOnly && fieldStyles.frameOff, pressed && styles.pressed]}
        testID={testID}
      >
        <View style={fieldStyles.labelArea}>
          <QELText style={[fieldStyles.label, !!birthday && fieldStyles.labelRaised]}>{label}</QELText>
        </View>
        <QELText
          style={[styles.birthday, isReadOnly && fieldStyles.disableInputStyle]}
          testID={tID('qeldateinput/birthday')}
        >
          {birthday}
        </QELText>
        <View style={fieldStyles.rightButtonStyle}>
          <Icon name="calender-icon" width={20} height={20} fill={look(theme).subtle} />
        </View>
      </Pressable>
      {!isReadOnly && (
        <View style={fieldStyles.fieldBelowTextStyle}>
          <QELText style={fieldStyles.fieldBelowText}>
            {note ?? t('scoreExclusivePerks.birthdayFieldText').trim()}
          </QELText>
        </View>
      )}
      <QELModal
        isVisible={isOpen}
        onClose={close}
        Content={
          <QELDateMonthWheel
            birthday={birthday}
            onCancel={close}
            onChoose={(chosen) => {
              // Hands the value over before closing, as the sheet does not close by itself after a
              // choice.
              onChange(chosen);
              close();
            }}
          />
        }
      />
    </View>
  );
};
