import { QELShimmerPlaceholder } from '@/components/QELShimmerPlaceholder';
import { suggestionStyles } from '@/styles/suggestions';
import { useTheme } from '@/theme/ThemeProvider';

/** Stands where the suggestions of the cart will. */
export const SuggestionsPlace = () => {
  const { theme } = useTheme();
  return <QELShimmerPlaceholder shimmerStyle={suggestionStyles(theme).place} />;
};
