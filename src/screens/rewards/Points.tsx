/*
 * Draws a value as large as its room allows, in one of two ways chosen by the brand. Either it is
 * text whose font shrinks with the number of characters, or each character becomes a drawing and
 * all of them are scaled together to the window's width. Both work on the value as a string, so a
 * formatted amount is as welcome as a number.
 */
import { useWindowDimensions, View } from 'react-native';
import * as lettering from '@/art/lettering';
import { DecimalDot } from '@/art/loyalty';
import { Icon } from '@/components/Icon';
import { QELText } from '@/components/QELText';
import { checkAppBrandName } from '@/config/brand';
import type { Drawing } from '@/icons/drawing';
import { IconDrawing } from '@/icons/IconDrawing';
import { rewardsStyles } from '@/styles/rewards';
import { colorConstants } from '@/theme/palettes';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';

/** The member's points or dollars, as large as they fit. */
export const Points = ({ value }: { value: number | string }) => {
  const { theme } = useTheme();
  const styles = rewardsStyles(theme);
  const text = String(value);
  if (checkAppBrandName('doviks')) return <RewardsImage text={text} />;
  // Up to four characters keep the full 88, as 380 / 4 is 95. The five characters of '1,250' get
  // 380 / 5 = 76, with a line height of 83.6.
  const size = Math.min(88, 380 / text.length);
  return (
    <View style={styles.points}>
      <QELText
        style={[styles.pointsNumber, { fontSize: size, lineHeight: size * 1.1 }]}
        testID={tID('loyaltyRewardsPage/you-Have')}
      >
        {text}
      </QELText>
    </View>
  );
};

/** Drawn digits with rays around them. */
const RewardsImage = ({ text }: { text: string }) => {
  const { theme } = useTheme();
  const styles = rewardsStyles(theme);
  const { width } = useWindowDimensions();
  // A character without an entry in digits, such as a comma or a decimal point, is drawn as the
  // dot. The key is the position, because the same digit can occur twice.
  const drawings = [...text].map((character, index) => ({ key: `${index}`, drawing: digits[character] ?? DecimalDot }));
  const fullWidth = drawings.reduce((sum, { drawing }) => sum + widthOf(drawing), 0);
  // One scale for all the drawings keeps their proportions. In a window 390 wide, drawings of 400
  // in total get 262 / 400 = 0.655; drawings of 200 would get 1.31 and are held at 0.86.
  const scale = Math.min(0.86, (width - 128) / fullWidth);
  const rays = { width: 32, height: 36, fill: colorConstants.secondary };
  // The label gives a screen reader the whole value instead of a row of separate drawings.
  return (
    <View style={styles.points} role="img" aria-label={text}>
      <Icon name="reward-left-icon" {...rays} />
      <View style={styles.digits}>
        {drawings.map(({ key, drawing }) => (
          <IconDrawing
            key={key}
            drawing={drawing}
            width={widthOf(drawing) * scale}
            height={84 * scale}
            style={styles.digit}
          />
        ))}
      </View>
      <Icon name="reward-right-icon" {...rays} />
    </View>
  );
};

/**
 * The first entry of size is the width. A drawing without a size counts as 0 and adds nothing to
 * the total.
 */
const widthOf = ({ size }: Drawing) => Number(size?.[0] ?? 0);

/**
 * The undefined in the type makes the compiler ask for a fallback at each lookup, since the value
 * can contain other characters than these.
 */
const digits: Record<string, Drawing | undefined> = {
  $: lettering.Dollar,
  0: lettering.Number0,
  1: lettering.Number1,
  2: lettering.Number2,
  3: lettering.Number3,
  4: lettering.Number4,
  5: lettering.Number5,
  6: lettering.Number6,
  7: lettering.Number7,
  8: lettering.Number8,
  9: lettering.Number9,
};
