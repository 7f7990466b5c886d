import { View } from 'react-native';
import { rewardsStyles } from '@/styles/rewards';
import { useTheme } from '@/theme/ThemeProvider';

/** A progress bar. The text beside it says the same. */
export const QELProgressBar = ({ barPercentage }: { barPercentage: number }) => {
  const { theme } = useTheme();
  const styles = rewardsStyles(theme);
  return (
    <View aria-hidden style={styles.bar}>
      <View style={[styles.barFill, { width: `${barPercentage}%` }]} />
    </View>
  );
};
