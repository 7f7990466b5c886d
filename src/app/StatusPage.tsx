import { Pressable, StyleSheet, View } from 'react-native';
import { QELText } from '@/components/QELText';
import { useTheme } from '@/theme/ThemeProvider';
import { checkAppBrandName } from '@/utils/brand';
import { tID } from '@/utils/testId';

interface Props {
  title: string;
  message: string;
  button: string;
  onPress: () => void;
  testID?: string;
}

/** A full page that says why the app cannot go on, and the one thing to do about it. */
export const StatusPage = ({ title, message, button, onPress, testID }: Props) => {
  const { theme } = useTheme();
  const isGrill = checkAppBrandName('doviks');
  const buttonColor = isGrill ? theme.colors.secondary.enabled : theme.colors.primary.enabled;
  const buttonText = isGrill ? theme.colors.brand.darkTextColor : theme.colors.white;
  return (
    <View style={[styles.page, { backgroundColor: theme.colors.neutrals.offWhite }]} testID={tID(testID)}>
      <QELText style={[theme.text.headLine2_small, styles.text]} accessibilityRole="header">
        {title.toUpperCase()}
      </QELText>
      <QELText style={[theme.text.body1, styles.text]}>{message}</QELText>
      <Pressable
        onPress={onPress}
        accessibilityRole="button"
        testID={tID('tryAgainBtn')}
        style={[styles.button, { backgroundColor: buttonColor }]}
      >
        <QELText style={[theme.text.button1, { color: buttonText }]}>{button}</QELText>
      </Pressable>
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', paddingHorizontal: 20, gap: 16 },
  text: { textAlign: 'center' },
  button: { height: 48, borderRadius: 48, alignItems: 'center', justifyContent: 'center', marginTop: 8 },
});
