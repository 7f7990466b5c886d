/*
 * Draws a labelled text field with its frame, optional end button, error, note and counter. The
 * value lives in the caller: a change passes through the mask, goes out through onChangeText and
 * comes back as a prop. The field itself remembers just its focus and whether a password is
 * hidden. The privacy wrapper encloses the whole field, so it also covers the note and the error.
 */
import { type RefObject, useId, useRef, useState } from 'react';
import { Pressable, TextInput, type TextInputInstance, type TextInputProps, View } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import type { IconName } from '@/icons/iconName';
import { platformName } from '@/platform/device';
import { type PrivacyMode, PrivacyView } from '@/platform/PrivacyView';
import { qelTextInputStyles } from '@/styles/fields';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { restoreCaret } from './caret';
import { FieldError } from './FieldError';
import { Icon } from './Icon';
import { QELText } from './QELText';

/**
 * Props handed on to the native input. They are spread after defaults such as autoComplete "off",
 * so a caller can replace those. The focus handlers are wrapped, because the field tracks its
 * focus too. maxLength is also the second number of the counter: 12 characters of 50 show as
 * 12/50.
 */
type Passed =
  | 'onFocus'
  | 'onBlur'
  | 'onSubmitEditing'
  | 'submitBehavior'
  | 'returnKeyType'
  | 'keyboardType'
  | 'autoCapitalize'
  | 'autoComplete'
  | 'maxLength'
  | 'accessibilityLabel'
  | 'accessibilityHint'
  | 'testID';

interface Props extends Pick<TextInputProps, Passed> {
  /**
   * Drawn inside the frame and also used as the input's accessibility label unless the caller
   * passes another. The drawn one is hidden from screen readers, so it is not read twice.
   */
  label: string;
  value: string;
  /**
   * Receives the text after masking, not what was typed.
   */
  onChangeText?: (text: string) => void;
  /** Formats the text after each change: see `utils/masks`. */
  mask?: (text: string, previous: string) => string;
  /**
   * An empty field shows the message alone; the frame takes its error look once there is a value
   * too.
   */
  error?: string;
  /** A note below the field. */
  fieldBelowText?: string;
  /** Shows the number of characters and `maxLength`. */
  showMaxLengthData?: boolean;
  /** Hides the characters until the eye icon is pressed. */
  isPassword?: boolean;
  /** Looks like other fields but cannot be edited. */
  isReadOnly?: boolean;
  /**
   * Blocks editing like isReadOnly, but also dims the field and reports it as disabled.
   */
  disableInput?: boolean;
  /** An icon or word at the end of the field that can be pressed. */
  rightButton?: RightButton;
  testIDs?: { right?: string; error?: string; note?: string; counter?: string };
  /** How session replay shows the text. */
  privacy?: PrivacyMode;
  /**
   * For a caller that needs the input itself, for example to focus it.
   */
  inputRef?: RefObject<TextInputInstance | null>;
}

/**
 * Describes the button at the end of the field. If both icon and text are given, the icon is drawn
 * and the text is not.
 */
interface RightButton {
  icon?: IconName;
  text?: string;
  accessibilityLabel: string;
  onPress: () => void;
}

/** The text field of all forms. The screen holds the value and validates it. */
export const QELTextInput = ({
  label,
  value,
  onChangeText,
  mask,
  error,
  fieldBelowText,
  showMaxLengthData,
  isPassword = false,
  isReadOnly = false,
  disableInput = false,
  rightButton,
  testIDs,
  privacy,
  inputRef,
  ...passed
}: Props) => {
  const { theme } = useTheme();
  const styles = qelTextInputStyles(theme);
  const { t } = useTranslation();
  // Changes the frame and raises the label. After the focus is lost, the label stays raised as
  // long as there is a value, so that the two don't overlap.
  const [isFocused, setFocused] = useState(false);
  // A password starts hidden whenever the field is mounted. Without isPassword this has no effect.
  const [isHidden, setHidden] = useState(true);
  const ownRef = useRef<TextInputInstance>(null);
  // The caret has to be restored even when the caller passes no ref, so the field keeps one of its
  // own as a fallback.
  const ref = inputRef ?? ownRef;
  // Ties the input to its error message through aria-describedby. useId keeps it distinct when a
  // form has several fields.
  const errorId = useId();

  const change = (typed: string) => {
    // The mask also gets the old value, because the new text alone doesn't show what the user did:
    // "(555 0" after "(555) 0" means that a bracket was deleted.
    const text = mask ? mask(typed, value) : typed;
    // When the mask rewrites the text, as from "5550" to "(555) 0", the caret's old position no
    // longer fits. The helper needs both texts to place it again; an unchanged text needs no help.
    if (text !== typed) restoreCaret(ref.current, typed, text);
    onChangeText?.(text);
  };
  // The icon and label describe what a press will do, not the present state: while the text is
  // hidden, the label offers to show it.
  const eye: RightButton = {
    icon: isHidden ? 'eye' : 'eye-without-stroke',
    accessibilityLabel: t(isHidden ? 'accessiblityLabel.showText' : 'accessiblityLabel.hideText', { label }),
    onPress: () => setHidden(!isHidden),
  };
  // A password field has room for the eye alone, so a rightButton passed along with isPassword is
  // ignored.
  const button = isPassword ? eye : rightButton;

  return (
    <PrivacyView privacy={privacy}>
      <View style={styles.container}>
        <View
          style={[
            styles.frame,
            isFocused && styles.frameFocused,
            value && error && styles.frameError,
            disableInput && styles.frameOff,
          ]}
        >
          <TextInput
            accessibilityLabel={label}
            autoComplete="off"
            autoCapitalize="none"
            returnKeyType="done"
            {...passed}
            {...(error ? { 'aria-invalid': true, 'aria-describedby': errorId } : {})}
            ref={ref}
            value={value}
            onChangeText={change}
            onFocus={(event) => {
              // The field's own state changes first, then the caller's handler runs. Leaving out
              // either step would break the raised label or the caller's logic.
              setFocused(true);
              passed.onFocus?.(event);
            }}
            onBlur={(event) => {
              setFocused(false);
              passed.onBlur?.(event);
            }}
            secureTextEntry={isPassword && isHidden}
            editable={!isReadOnly && !disableInput}
            aria-disabled={disableInput}
            autoCorrect={false}
            // closes the phone's keyboard; in a browser the focus would be lost
            blurOnSubmit={platformName !== 'web'}
            allowFontScaling={false}
            selectionColor={look(theme).accent}
            style={[styles.InputStyle, disableInput && styles.disableInputStyle]}
          />
          <View aria-hidden style={styles.labelArea}>
            <QELText style={[styles.label, (isFocused || value) && styles.labelRaised]} numberOfLines={1}>
              {label}
            </QELText>
          </View>
          {button && (
            <Pressable
              role="button"
              aria-label={button.accessibilityLabel}
              onPress={button.onPress}
              style={styles.rightButtonStyle}
              testID={testIDs?.right}
            >
              {button.icon ? (
                <Icon name={button.icon} width={20} height={20} fill={look(theme).subtle} />
              ) : (
                <QELText style={styles.rightButtonText}>{button.text}</QELText>
              )}
            </Pressable>
          )}
        </View>
        {!!error && <FieldError id={errorId} error={error} testIDs={{ message: testIDs?.error }} />}
        {(!!fieldBelowText || showMaxLengthData) && (
          <View style={styles.fieldBelowTextStyle}>
            <QELText style={styles.fieldBelowText} testID={testIDs?.note ?? tID('qeltextinput/optional')}>
              {fieldBelowText}
            </QELText>
            {showMaxLengthData && (
              <QELText
                style={styles.fieldBelowText}
                testID={testIDs?.counter}
              >{`${value.length}/${passed.maxLength}`}</QELText>
            )}
          </View>
        )}
      </View>
    </PrivacyView>
  );
};
