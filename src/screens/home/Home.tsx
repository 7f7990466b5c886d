import { StyleSheet, View } from 'react-native';
import { QELText } from '@/components/QELText';
import { salutationCollections } from '@/config/salutations';
import { useTheme } from '@/theme/ThemeProvider';

/** A greeting, for now. */
export const Home = () => {
  const { theme } = useTheme();
  const greeting = salutationCollections().generalSalutation.guestUser[0]?.text;
  return (
    <View style={styles.page}>
      <QELText style={[theme.text.headLine2_bold, styles.greeting]} accessibilityRole="header">
        {greeting}
      </QELText>
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', paddingHorizontal: 20 },
  greeting: { textAlign: 'center' },
});
