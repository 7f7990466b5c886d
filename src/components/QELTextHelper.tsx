import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { Icon } from './Icon';
import { QELText } from './QELText';

interface Props {
  primaryText?: string;
  secondaryText?: string;
  primaryaccessibilityLabel?: string;
  secondaryaccessibilityLabel?: string;
  /** Applies to both texts. */
  textStyle?: StyleProp<TextStyle>;
  secondaryTextStyles?: StyleProp<TextStyle>;
  viewStyle?: StyleProp<ViewStyle>;
  testID?: string;
  dotText?: boolean;
}

/** Two facts in one line, such as price and calories, which a screen reader reads together. */
export const QELTextHelper = (props: Props) => {
  const { theme } = useTheme();
  const { subtleEnabled } = theme.colors.neutrals;
  const text = [theme.text.body1, { color: subtleEnabled }, props.textStyle];
  return (
    <View accessible style={[styles.row, props.viewStyle]} testID={props.testID}>
      <QELText
        style={text}
        accessibilityLabel={props.primaryaccessibilityLabel}
        testID={tID('qeltextHelper/primaryText')}
      >
        {props.primaryText}
      </QELText>
      {props.dotText && <Icon name="doticon" width={8} height={8} fill={subtleEnabled} accessibilityLabel="" />}
      <QELText
        style={[styles.secondary, text, props.secondaryTextStyles]}
        numberOfLines={2}
        accessibilityLabel={props.secondaryaccessibilityLabel}
        testID={tID('qeltextHelper/secondaryText')}
      >
        {props.secondaryText}
      </QELText>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  secondary: { flexShrink: 1 },
});
