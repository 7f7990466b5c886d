/*
 * Lays out cards of equal width in a sideways row and lets arrows, dots and the tab key move it
 * from stop to stop. Positions are calculated from `itemWidth`, the gap and the margin, not
 * measured. Arrows, dots and keys only scroll the row; its scroll events then set `reachedStop`,
 * from which the arrows, the dots and the choice of rendered cards follow. The brand decides
 * whether the arrows or the link stand beside the heading, and the other goes below the cards.
 */
import { type ReactNode, useRef, useState } from 'react';
import { Pressable, ScrollView, type ScrollViewInstance, useWindowDimensions, View } from 'react-native';
import { checkAppBrandName } from '@/config/brand';
import { snappingProps } from '@/platform/snappingProps';
import { carouselStyles } from '@/styles/carousel';
import { look } from '@/styles/look';
import { colorConstants } from '@/theme/palettes';
import { useTheme } from '@/theme/ThemeProvider';
import { Icon } from './Icon';
import { QELText } from './QELText';

interface Props<Item> {
  heading: string;
  /** Between the heading and the cards. */
  note?: ReactNode;
  items: readonly Item[];
  /**
   * Has to be unique within `items`, as it becomes the React key of the card's box.
   */
  keyOf: (item: Item, index: number) => string;
  itemWidth: number;
  /** Renders an item with the width `itemWidth`. */
  children: (item: Item, index: number) => ReactNode;
  /** A link to the complete list. */
  link?: { text: string; onPress: () => void; testID?: string };
  /**
   * Called after the scrolling has been started, and not for an arrow that is disabled at either
   * end.
   */
  onArrow?: (name: 'snapToPrev' | 'snapToNext') => void;
  /** Set this if the cards cannot be pressed: the row itself then gets the focus, so that keys can scroll it. */
  isInert?: boolean;
  testID?: string;
  testIDs?: { title?: string; row?: string; previous?: string; next?: string; dot?: string };
}

const GAP = 12;
/**
 * Space before the first and after the last card. This and `GAP` must agree with the row's styles,
 * or the stops drift away from the cards.
 */
const MARGIN = 20;
/** The most dots shown at once. With more stops the row of dots moves along. */
const MAX_DOTS = 7;

/** A row of cards that scrolls sideways and stops at each card. The edge of the next card is always visible. */
export const Carousel = <Item,>({ heading, items, keyOf, itemWidth, children, link, ...props }: Props<Item>) => {
  const { theme } = useTheme();
  const styles = carouselStyles(theme);
  const row = useRef<ScrollViewInstance>(null);
  const { width } = useWindowDimensions();
  // The stop from the latest scroll event. It may exceed `lastStop` after the items or the window
  // change, so use `currentStop` for everything that is drawn.
  const [reachedStop, setReachedStop] = useState(0);

  const step = itemWidth + GAP;
  // How far the row can scroll. Five cards of 200 in a window of 375 give 5 * 212 - 12 + 40 - 375
  // = 713; it is negative if everything fits.
  const hiddenWidth = items.length * step - GAP + 2 * MARGIN - width;
  // The margin is subtracted because no further stop is needed when only the empty space after the
  // last card is hidden. For 713 this is 693 / 212, rounded up to 4. Without cards it is 0.
  const lastStop = Math.max(0, Math.ceil((hiddenWidth - MARGIN) / step));
  // there can be fewer items than before, or a wider window
  const currentStop = Math.min(reachedStop, lastStop);
  const goTo = (stop: number) => row.current?.scrollTo({ x: stop * step, animated: true });
  // Cards that fit completely beside the margin at a stop: (375 - 20) / 212 gives 1.
  const wholeCards = Math.floor((width - MARGIN) / step);
  const reveal = (index: number) => {
    // Scrolls only if the focused card is not completely visible, so that tabbing through visible
    // cards does not move the row.
    if (index < currentStop || index >= currentStop + wholeCards) goTo(index);
  };
  // Only cards around the visible ones are rendered. The others keep an empty box of the same
  // width, so the stops stay in place, but a card that gets too far away loses its state.
  const isNear = (index: number) => index >= currentStop - 2 && index <= currentStop + width / step + 3;

  const arrow = (name: 'snapToPrev' | 'snapToNext', stop: number, testID?: string) => {
    const isOff = stop < 0 || stop > lastStop;
    return (
      <Pressable
        role="button"
        aria-label={name}
        disabled={isOff}
        onPress={() => {
          goTo(stop);
          props.onArrow?.(name);
        }}
        style={({ pressed }) => [styles.arrow, pressed && styles.pressed]}
        testID={testID}
      >
        <Icon
          name={name === 'snapToPrev' ? 'chevron-left' : 'chevron-right'}
          width={28}
          height={28}
          fill={isOff ? colorConstants.placeHolderText : look(theme).ink}
        />
      </Pressable>
    );
  };
  const arrows = lastStop > 0 && (
    <View style={styles.arrows}>
      {arrow('snapToPrev', currentStop - 1, props.testIDs?.previous)}
      {arrow('snapToNext', currentStop + 1, props.testIDs?.next)}
    </View>
  );
  const viewAllLink = link && (
    <Pressable
      role="button"
      onPress={link.onPress}
      style={({ pressed }) => [styles.link, pressed && styles.pressed]}
      testID={link.testID}
    >
      <QELText style={styles.linkText}>{link.text}</QELText>
      <Icon name="chevron-right-small" width={12} height={12} fill={look(theme).ink} />
    </Pressable>
  );
  const isGrill = checkAppBrandName('doviks');

  return (
    <View style={styles.block} testID={props.testID}>
      <View style={styles.ends}>
        <QELText accessibilityRole="header" style={styles.heading} testID={props.testIDs?.title}>
          {heading}
        </QELText>
        {isGrill ? arrows : viewAllLink}
      </View>
      {props.note}
      <ScrollView
        ref={row}
        horizontal
        tabIndex={props.isInert ? 0 : undefined}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        onScroll={({ nativeEvent }) => {
          const { x } = nativeEvent.contentOffset;
          // The end has to be checked first: the row ends at 713, before stop 4 at 848, and
          // rounding 713 / 212 would give 3, leaving the next arrow enabled. The 1 allows for
          // fractions of a point.
          setReachedStop(x >= hiddenWidth - 1 ? lastStop : Math.round(x / step));
        }}
        {...snappingProps(step, MARGIN)}
        contentContainerStyle={styles.row}
        testID={props.testIDs?.row}
      >
        {items.map((item, index) => (
          <View
            key={keyOf(item, index)}
            // comes from the card that the tab key has just reached
            onKeyUp={({ nativeEvent }) => nativeEvent.key === 'Tab' && reveal(index)}
            style={{ width: itemWidth, flexGrow: 1 }}
          >
            {isNear(index) && children(item, index)}
          </View>
        ))}
      </ScrollView>
      {(lastStop > 0 || (isGrill && link)) && (
        <View style={styles.ends}>
          <Dots lastStop={lastStop} currentStop={currentStop} goTo={goTo} testID={props.testIDs?.dot} />
          {isGrill ? viewAllLink : arrows}
        </View>
      )}
    </View>
  );
};

interface DotsProps {
  lastStop: number;
  currentStop: number;
  goTo: (stop: number) => void;
  /** Each dot's test id. */
  testID?: string;
}

/** Shows the position. Screen readers use the arrows instead. */
const Dots = ({ lastStop, currentStop, goTo, testID }: DotsProps) => {
  const { theme } = useTheme();
  const styles = carouselStyles(theme);
  // Keeps the current dot in the middle except near the ends. With `lastStop` 9, stop 5 shows 2 to
  // 8 and stop 9 shows 3 to 9. `MAX_DOTS` must be odd, or `first` would not be whole.
  const first = Math.max(0, Math.min(currentStop - (MAX_DOTS - 1) / 2, lastStop - MAX_DOTS + 1));
  // Without a second stop there are no dots, but the empty view is still rendered when the row
  // below the cards holds only the link.
  const stops = lastStop ? Array.from({ length: Math.min(lastStop + 1, MAX_DOTS) }, (_, index) => first + index) : [];
  return (
    <View aria-hidden style={styles.dots}>
      {stops.map((stop) => (
        <Pressable key={stop} tabIndex={-1} onPress={() => goTo(stop)} style={styles.dot} testID={testID}>
          <View style={[styles.mark, stop === currentStop && styles.markInFront]} />
        </Pressable>
      ))}
    </View>
  );
};
