/*
 * Draws a heart button whose icon, colour, label and default test ID all follow from one flag. It
 * keeps no state: a press calls the handler, and the heart changes only when the parent passes a
 * new flag.
 */
import { Pressable, View } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import { look } from '@/styles/look';
import { heartStyles } from '@/styles/menu';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { Icon } from '../Icon';

interface Props {
  /** The member's name for the dish. */
  titleName: string;
  /**
   * Whether the dish is a favourite now, not what a press will make of it.
   */
  favorites: boolean;
  onFavePress: () => void;
  /** Disabled for now. */
  isOff?: boolean;
  /** Drawn with a background, because a picture is behind it. */
  isOnPicture?: boolean;
  /**
   * Replaces both default IDs, so it stays the same whether or not the dish is a favourite.
   */
  testID?: string;
}

/** The heart that marks a dish as a favourite. */
export const QELRecentsFavorites = ({
  titleName,
  favorites,
  onFavePress,
  isOff = false,
  isOnPicture,
  testID,
}: Props) => {
  const { theme } = useTheme();
  const styles = heartStyles(theme);
  const { t } = useTranslation();
  // The label begins with the name of the dish, which tells the hearts of a list apart. On a
  // picture the icon shrinks from 24 to 20 and gets a disc behind it. The sign colour is set for
  // favourites only; otherwise no fill is passed and the icon uses its own default.
  return (
    <Pressable
      role="button"
      aria-label={`${titleName} ${t(favorites ? 'accessiblityLabel.favoriteNew' : 'accessiblityLabel.unFavorite')}`}
      aria-disabled={isOff}
      disabled={isOff}
      onPress={onFavePress}
      testID={testID ?? tID(favorites ? 'qelrecentsfavorites/favorite' : 'qelrecentsfavorites/addFavorite')}
      style={({ pressed }) => [styles.heart, isOff && styles.off, pressed && styles.pressed]}
    >
      <View style={isOnPicture && styles.disc}>
        <Icon
          name={favorites ? 'favorite-selected' : 'favorite'}
          width={isOnPicture ? 20 : 24}
          height={isOnPicture ? 20 : 24}
          fill={favorites ? look(theme).sign : undefined}
        />
      </View>
    </Pressable>
  );
};
