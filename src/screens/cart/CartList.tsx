import type { FlashListRef } from '@shopify/flash-list';
import { type ReactElement, type Ref, useImperativeHandle, useRef } from 'react';
import { ScrollView, type ScrollViewInstance, View } from 'react-native';
import { RowList } from '@/components/RowList';
import { cartstyles } from '@/styles/cart';
import { useTheme } from '@/theme/ThemeProvider';
import type { CartRow } from './cartRows';

export interface CartListHandle {
  /** Scrolls to the row at this index. */
  show: (place: number) => void;
}

interface Props {
  ref: Ref<CartListHandle>;
  rows: readonly CartRow[];
  draw: (row: CartRow) => ReactElement;
  /** Everything besides the row that `draw` depends on. */
  drawnBy: readonly unknown[];
  head: ReactElement;
  foot: ReactElement;
}

/** The list of one's own cart. It is short, so rendering all of it is faster than a virtual list. */
export const OwnList = ({ ref, rows, draw, head, foot }: Props) => {
  const styles = cartstyles(useTheme().theme);
  const list = useRef<ScrollViewInstance>(null);
  /** The top of each row. */
  const tops = useRef(new Map<string, number>());
  useImperativeHandle(ref, () => ({
    // the first row includes the heading above it
    show: (place) => list.current?.scrollTo({ y: place && tops.current.get(rows[place]?.key ?? ''), animated: true }),
  }));
  return (
    <ScrollView
      ref={list}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.listContent}
    >
      {head}
      {rows.map((row) => (
        <View
          key={row.key}
          style={styles.row}
          onLayout={({ nativeEvent }) => tops.current.set(row.key, nativeEvent.layout.y)}
        >
          {draw(row)}
        </View>
      ))}
      {foot}
    </ScrollView>
  );
};

/** The list of a group's cart, which renders only the visible rows. */
export const GroupList = ({ ref, rows, draw, drawnBy, head, foot }: Props) => {
  const styles = cartstyles(useTheme().theme);
  const list = useRef<FlashListRef<CartRow>>(null);
  useImperativeHandle(ref, () => ({
    show: (place) => {
      if (place) void list.current?.scrollToIndex({ index: place, animated: true });
      else list.current?.scrollToOffset({ offset: 0, animated: true });
    },
  }));
  return (
    <RowList
      ref={list}
      data={rows}
      keyExtractor={({ key }) => key}
      extraData={drawnBy}
      contentContainerStyle={styles.listContent}
      // each row keeps its own state
      renderItem={({ item: row }) => (
        <View key={row.key} style={styles.row}>
          {draw(row)}
        </View>
      )}
      ListHeaderComponent={head}
      ListFooterComponent={foot}
    />
  );
};
