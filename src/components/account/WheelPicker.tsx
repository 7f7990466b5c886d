/*
 * Keeps a scroll position and a chosen text in step. A row's offset is its index times `wheelRow`:
 * pressing a row turns the choice into an offset, and scrolling turns the offset back into a
 * choice. The parent holds the chosen value, so it has to pass back what `onChoose` reports.
 */
import { useRef } from 'react';
import { Pressable, ScrollView, type ScrollViewInstance, View } from 'react-native';
import { useArrowKeys } from '@/hooks/useArrowKeys';
import { accountStyles, wheelRow } from '@/styles/account';
import { useTheme } from '@/theme/ThemeProvider';
import { QELText } from '../QELText';

interface Props {
  /** What the wheel selects, for screen readers. */
  label: string;
  /**
   * Must be unique, since each choice is the React key of its row and is found again by `indexOf`.
   */
  choices: readonly string[];
  chosen: string;
  /**
   * Can be called with the current choice, because pressing the chosen row is not filtered out.
   */
  onChoose: (choice: string) => void;
  testID: string;
}

/** A wheel that selects the row in its middle. Rows can also be pressed. */
export const WheelPicker = ({ label, choices, chosen, onChoose, testID }: Props) => {
  const { theme } = useTheme();
  const styles = accountStyles(theme);
  const wheel = useRef<ScrollViewInstance>(null);
  // Jumps without animation: a gliding wheel would pass other rows, and `onScroll` would choose
  // them on the way. It runs again when the content size changes, so a list of another length is
  // realigned.
  const scrollTo = (choice: string) =>
    wheel.current?.scrollTo({ y: choices.indexOf(choice) * wheelRow, animated: false });
  const choose = (choice: string) => {
    onChoose(choice);
    scrollTo(choice);
  };
  // Gets `choose` and not `onChoose`, so that a choice made with the keys also moves the wheel.
  const keys = useArrowKeys(choices, chosen, choose);
  return (
    <View style={styles.wheel}>
      <View style={styles.wheelMiddle} />
      <ScrollView
        ref={wheel}
        role="radiogroup"
        aria-label={label}
        nestedScrollEnabled
        // the browser ignores `snapToInterval` but stops at every row with this
        pagingEnabled
        snapToInterval={wheelRow}
        decelerationRate="fast"
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onContentSizeChange={() => scrollTo(chosen)}
        onScroll={({ nativeEvent: { contentOffset } }) => {
          // Rounds to the nearest row: an offset of 2.4 rows gives index 2, and 2.6 gives index 3.
          const choice = choices[Math.round(contentOffset.y / wheelRow)];
          // Bouncing past an end can give an index without a choice, which is ignored. The
          // comparison avoids a call for each scroll event within the same row.
          if (choice && choice !== chosen) onChoose(choice);
        }}
        testID={testID}
      >
        {emptyRows('above', styles.wheelRow)}
        {choices.map((choice) => (
          <Pressable
            key={choice}
            role="radio"
            aria-checked={choice === chosen}
            onPress={() => choose(choice)}
            style={styles.wheelRow}
            {...keys(choice)}
          >
            <QELText style={[styles.wheelText, choice === chosen && styles.wheelTextChosen]}>{choice}</QELText>
          </Pressable>
        ))}
        {emptyRows('below', styles.wheelRow)}
      </ScrollView>
    </View>
  );
};

/** Empty rows that let the first and last choice reach the middle. */
const emptyRows = (end: string, style: object) => [1, 2].map((index) => <View key={`${end} ${index}`} style={style} />);
