/*
 * Renders a category as a pressable row with its name and picture. The position in the list sets
 * the look: index 0 gets an extra text style, and the ground behind the picture rotates through
 * the theme's colours.
 */
import { Pressable } from 'react-native';
import { Picture } from '@/components/Picture';
import { QELText } from '@/components/QELText';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { look } from '@/styles/look';
import { categoryListStyles } from '@/styles/menu';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';

interface Props {
  titleMessage: string;
  titleImage?: string;
  /** Its position in the list; the first one looks different. */
  index: number;
  onPressItem: () => void;
}

/** A category in the menu's list. */
export const QELCategoryList = ({ titleMessage, titleImage, index, onPressItem }: Props) => {
  const { theme } = useTheme();
  const styles = categoryListStyles(theme);
  // The remainder starts the colours over when they run out: with four of them, the row at index 5
  // takes number 5 % 4 = 1.
  const grounds = look(theme).behindDishes;
  // The parent's action comes first, then the click is reported under the category's name as
  // shown.
  const press = () => {
    onPressItem();
    analyticsClick(titleMessage, eventsConstants.screenName.pdp);
  };
  return (
    <Pressable
      role="button"
      aria-label={`${titleMessage} category`}
      onPress={press}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      testID={tID('qelcategory/view')}
    >
      <QELText
        style={[styles.rewardText, index === 0 && styles.rewardText2]}
        numberOfLines={3}
        testID={tID('qelcategory/text')}
      >
        {titleMessage}
      </QELText>
      <Picture
        uri={titleImage}
        isDish
        style={[styles.imageStyle, { backgroundColor: grounds[index % grounds.length] }]}
      />
    </Pressable>
  );
};
