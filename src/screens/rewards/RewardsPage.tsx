/*
 * Lays out one scrolling page: `head` on a textured ground, a drawn edge, and the children on a
 * dark body. Scroll events compare the vertical offset with `headEnd` and pass the result to
 * `onHeadHidden`, if there is one, so that a header outside the page can react.
 */
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { LightGrayTopTexture } from '@/art/textures';
import { Icon } from '@/components/Icon';
import { IconDrawing } from '@/icons/IconDrawing';
import { rewardsStyles } from '@/styles/rewards';
import { colorConstants } from '@/theme/palettes';
import { useTheme } from '@/theme/ThemeProvider';

interface Props {
  head: ReactNode;
  children: ReactNode;
  /** The scroll position from which the top counts as out of sight. */
  headEnd?: number;
  /**
   * Called with every scroll event that arrives, not only when the answer changes. At a `headEnd`
   * of 160, an offset of 159 gives false and 160 gives true.
   */
  onHeadHidden?: (isHidden: boolean) => void;
  testID?: string;
}

/** A page of the rewards tab with a large top and content below. */
export const RewardsPage = ({ head, children, headEnd = 200, onHeadHidden, testID }: Props) => {
  const { theme } = useTheme();
  const styles = rewardsStyles(theme);
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={64}
      onScroll={({ nativeEvent }) => onHeadHidden?.(nativeEvent.contentOffset.y >= headEnd)}
      contentContainerStyle={styles.scroller}
      testID={testID}
    >
      <View style={styles.head}>
        <View aria-hidden style={styles.headGround}>
          <Icon name="order-confirmation-texture" />
        </View>
        {head}
      </View>
      <IconDrawing drawing={LightGrayTopTexture} fill={colorConstants.offblack} style={styles.edge} />
      <View style={[styles.body, styles.dark]}>{children}</View>
    </ScrollView>
  );
};
