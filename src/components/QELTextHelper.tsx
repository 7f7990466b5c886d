/*
 * Lays out two texts in a row, with an optional dot between them. The wrapper is one accessible
 * element, so the parts are not separate stops for a screen reader.
 */
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { Icon } from './Icon';
import { QELText } from './QELText';

interface Props {
  primaryText?: string;
  secondaryText?: string;
  /** Applies to both texts. */
  textStyle?: StyleProp<TextStyle>;
  testID?: string;
  /**
   * Draws the dot, whose empty label keeps it from adding words to what is read.
   */
  dotText?: boolean;
}

/** Two facts in one line, such as price and calories, which a screen reader reads together. */
export const QELTextHelper = (props: Props) => {
  const { theme } = useTheme();
  const { subtleEnabled } = theme.colors.neutrals;
  // The caller's style is last, so it can override the theme's font and colour. The dot keeps the
  // theme colour whatever textStyle says.
  const text = [theme.text.body1, { color: subtleEnabled }, props.textStyle];
  return (
    <View accessible style={styles.row} testID={props.testID}>
      <QELText style={text} testID={tID('qeltextHelper/primaryText')}>
        {props.primaryText}
      </QELText>
      {props.dotText && <Icon name="doticon" width={8} height={8} fill={subtleEnabled} accessibilityLabel="" />}
      <QELText style={[styles.secondary, text]} numberOfLines={2} testID={tID('qeltextHelper/secondaryText')}>
        {props.secondaryText}
      </QELText>
    </View>
  );
};

/**
 * Only the second text may shrink. In a narrow row it wraps to at most two lines, while the first
 * keeps its width.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  secondary: { flexShrink: 1 },
});
