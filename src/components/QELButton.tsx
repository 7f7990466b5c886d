/*
 * Draws a button in one of four kinds, with an optional icon and price. Two flags steer it:
 * `disabled` changes the colours and the container style, while `busy` keeps the look of the kind
 * but puts a spinner in place of the title and icons. Either flag blocks presses and is announced
 * as disabled. The button does not set `busy` itself, so the caller has to hold it for as long as
 * its request runs.
 */
import { ActivityIndicator, Pressable, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import type { IconName } from '@/icons/iconName';
import { qelbuttonstyle } from '@/styles/kit';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { Icon } from './Icon';
import { QELText } from './QELText';

export interface ButtonProps {
  title: string;
  /**
   * Not called while `disabled` or `busy` is set.
   */
  onPress?: () => void;
  /** A screen has one "main" button. "second" is outlined, "link" is a plain link, "forward" leads to another page. */
  kind?: 'main' | 'second' | 'link' | 'forward';
  /** With a price, the title moves to the left and the price to the right. */
  productPrice?: string;
  iconName?: IconName;
  disabled?: boolean;
  /** The button's request is running: shows progress and ignores presses. */
  busy?: boolean;
  /**
   * Last in the style list, so it overrides the styles of the kind and of the pressed state.
   */
  containerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  /** The title by default. */
  accessibilityLabel?: string;
  testID?: string;
}

export const QELButton = ({
  title,
  kind = 'main',
  productPrice,
  disabled = false,
  busy = false,
  ...props
}: ButtonProps) => {
  const { theme } = useTheme();
  const styles = qelbuttonstyle(theme);
  const { onMain, ink, onInactive } = look(theme);
  // `disabled` is tested before the kind, so a disabled main button gets `onInactive` and not
  // `onMain`. The title, the price, the icons and the spinner all use this colour.
  const color = disabled ? onInactive : kind === 'main' ? onMain : ink;
  // Shared by title and price. While the button is busy, both stay rendered with the `hidden`
  // style, whereas the icons are removed. `titleStyle` is applied after this list and only to the
  // title, so it can override even the colour.
  const text = [
    styles.titleText,
    (kind === 'link' || kind === 'forward') && styles.linkText,
    kind === 'forward' && styles.forwardText,
    { color },
    busy && styles.hidden,
  ];
  // The container style follows `disabled` alone: a disabled link uses `styles.linkOff`, a link
  // that is only busy still uses `styles.link`. The label replaces the content for screen readers,
  // so a price is read aloud only if `accessibilityLabel` includes it.
  return (
    <Pressable
      role="button"
      aria-label={props.accessibilityLabel ?? title}
      aria-disabled={disabled || busy}
      aria-busy={busy}
      testID={props.testID}
      disabled={disabled || busy}
      onPress={props.onPress}
      style={({ pressed }) => [
        styles.root,
        styles[disabled ? (`${kind}Off` as const) : kind],
        productPrice !== undefined && styles.apart,
        pressed && styles.pressed,
        props.containerStyle,
      ]}
    >
      {props.iconName && !busy && <Icon name={props.iconName} width={20} height={20} fill={color} />}
      <QELText style={[text, props.titleStyle]} testID={tID('qelprice/Checkout-name')}>
        {title}
      </QELText>
      {productPrice !== undefined && (
        <QELText style={text} testID={tID('qelprice/Checkout-amount')}>
          {productPrice}
        </QELText>
      )}
      {kind === 'forward' && !busy && <Icon name="chevron-right-small" width={12} height={12} fill={color} />}
      {busy && <ActivityIndicator aria-hidden style={styles.spinner} color={color} />}
    </Pressable>
  );
};
