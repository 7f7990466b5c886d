import { type ReactNode, useRef, useState } from 'react';
import { Pressable, ScrollView, type ScrollViewInstance, useWindowDimensions, View } from 'react-native';
import { snapping } from '@/platform/snapping';
import { carouselStyles } from '@/styles/carousel';
import { look } from '@/styles/look';
import { colorConstants } from '@/theme/palettes';
import { useTheme } from '@/theme/ThemeProvider';
import { checkAppBrandName } from '@/utils/brand';
import { Icon } from './Icon';
import { QELText } from './QELText';

interface Props<Item> {
  heading: string;
  headingTestID?: string;
  /** Between the heading and the cards. */
  note?: ReactNode;
  items: readonly Item[];
  keyOf: (item: Item, place: number) => string;
  itemWidth: number;
  /** Renders an item with the width `itemWidth`. */
  children: (item: Item, place: number) => ReactNode;
  /** A link to the complete list. */
  link?: { text: string; onPress: () => void; testID?: string };
  onArrow?: (name: 'snapToPrev' | 'snapToNext') => void;
  /** Set this if the cards cannot be pressed: the row itself then gets the focus, so that keys can scroll it. */
  isInert?: boolean;
  testID?: string;
}

const GAP = 12;
const MARGIN = 20;
/** The most dots shown at once. With more stops the row of dots moves along. */
const MOST_DOTS = 7;

/** A row of cards that scrolls sideways and stops at each card. The edge of the next card is always visible. */
export const Carousel = <Item,>({ heading, items, keyOf, itemWidth, children, link, ...props }: Props<Item>) => {
  const { theme } = useTheme();
  const styles = carouselStyles(theme);
  const row = useRef<ScrollViewInstance>(null);
  const { width } = useWindowDimensions();
  const [reached, setReached] = useState(0);

  const step = itemWidth + GAP;
  const hidden = items.length * step - GAP + 2 * MARGIN - width;
  const last = Math.max(0, Math.ceil((hidden - MARGIN) / step));
  // there can be fewer items than before, or a wider window
  const inFront = Math.min(reached, last);
  const goTo = (stop: number) => row.current?.scrollTo({ x: stop * step, animated: true });
  const wholeCards = Math.floor((width - MARGIN) / step);
  const reveal = (place: number) => {
    if (place < inFront || place >= inFront + wholeCards) goTo(place);
  };
  const isNear = (place: number) => place >= inFront - 2 && place <= inFront + width / step + 3;

  const arrow = (name: 'snapToPrev' | 'snapToNext', stop: number) => {
    const isOff = stop < 0 || stop > last;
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
  const arrows = last > 0 && (
    <View style={styles.arrows}>
      {arrow('snapToPrev', inFront - 1)}
      {arrow('snapToNext', inFront + 1)}
    </View>
  );
  const all = link && (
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
        <QELText accessibilityRole="header" style={styles.heading} testID={props.headingTestID}>
          {heading}
        </QELText>
        {isGrill ? arrows : all}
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
          setReached(x >= hidden - 1 ? last : Math.round(x / step));
        }}
        {...snapping(step, MARGIN)}
        contentContainerStyle={styles.row}
      >
        {items.map((item, place) => (
          <View
            key={keyOf(item, place)}
            // comes from the card that the tab key has just reached
            onKeyUp={({ nativeEvent }) => nativeEvent.key === 'Tab' && reveal(place)}
            style={{ width: itemWidth, flexGrow: 1 }}
          >
            {isNear(place) && children(item, place)}
          </View>
        ))}
      </ScrollView>
      {(last > 0 || (isGrill && link)) && (
        <View style={styles.ends}>
          <Dots last={last} inFront={inFront} goTo={goTo} />
          {isGrill ? all : arrows}
        </View>
      )}
    </View>
  );
};

/** Shows the position. Screen readers use the arrows instead. */
const Dots = ({ last, inFront, goTo }: { last: number; inFront: number; goTo: (stop: number) => void }) => {
  const { theme } = useTheme();
  const styles = carouselStyles(theme);
  const first = Math.max(0, Math.min(inFront - (MOST_DOTS - 1) / 2, last - MOST_DOTS + 1));
  const stops = last ? Array.from({ length: Math.min(last + 1, MOST_DOTS) }, (_, place) => first + place) : [];
  return (
    <View aria-hidden style={styles.dots}>
      {stops.map((stop) => (
        <Pressable key={stop} tabIndex={-1} onPress={() => goTo(stop)} style={styles.dot}>
          <View style={[styles.mark, stop === inFront && styles.markInFront]} />
        </Pressable>
      ))}
    </View>
  );
};
