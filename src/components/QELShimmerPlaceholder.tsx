import { type StyleProp, View, type ViewStyle } from 'react-native';
import { shimmerStyles } from '@/styles/loading';
import { colorConstants } from '@/theme/palettes';
import { useTheme } from '@/theme/ThemeProvider';
import { ShimmerBand } from './ShimmerBand';

/** A grey placeholder for something that is loading. `shimmerStyle` sets its size. */
export const QELShimmerPlaceholder = ({ shimmerStyle }: { shimmerStyle: StyleProp<ViewStyle> }) => {
  const { theme } = useTheme();
  return (
    <View aria-hidden style={[shimmerStyles(theme).box, shimmerStyle]}>
      <ShimmerBand color={colorConstants.offwhite} />
    </View>
  );
};
