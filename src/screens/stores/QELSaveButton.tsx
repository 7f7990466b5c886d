/*
 * Shows a heart for one restaurant, filled if it is among the saved ones in the store. A press
 * only passes the restaurant to pressFavourite from the surrounding context; the heart changes
 * when savedLocation does, as no state is kept here.
 */
import { Pressable } from 'react-native';
import { Icon } from '@/components/Icon';
import { useAppSelector } from '@/hooks/store';
import { useTranslation } from '@/i18n/translate';
import { look } from '@/styles/look';
import { qelsearchitemstyles } from '@/styles/stores';
import { useTheme } from '@/theme/ThemeProvider';
import type { StoreLocation } from '@/types/store';
import { tID } from '@/utils/testId';
import { useRestaurantActions } from './restaurantActionsContext';
import { includesStore } from './useFavouriteStore';

interface Props {
  store: StoreLocation;
  /** If false, the heart can only be removed. */
  canBeSaved: boolean;
}

/** The heart that marks a restaurant as the favourite. */
export const QELSaveButton = ({ store, canBeSaved }: Props) => {
  const { theme } = useTheme();
  const styles = qelsearchitemstyles(theme);
  const { t } = useTranslation();
  const { pressFavourite } = useRestaurantActions();
  // The selector returns a boolean, so a change of the saved list renders this heart again only if
  // its own restaurant was added or removed.
  const isSaved = useAppSelector(({ locationReducer }) => includesStore(locationReducer.savedLocation, store));
  // A saved restaurant keeps its heart even if canBeSaved is false, or there would be no way to
  // remove it here.
  if (!isSaved && !canBeSaved) return null;
  return (
    <Pressable
      role="button"
      aria-label={t(isSaved ? 'accessiblityLabel.favorite' : 'accessiblityLabel.addFavorite')}
      onPress={() => pressFavourite(store)}
      testID={tID(isSaved ? 'qelfavorite/favorite' : 'qelfavorite/addFavorite')}
      style={({ pressed }) => [styles.favView, pressed && styles.pressed]}
    >
      <Icon
        name={isSaved ? 'favorite-selected' : 'favorite'}
        width={24}
        height={24}
        fill={isSaved ? look(theme).sign : undefined}
      />
    </Pressable>
  );
};
