import type { FlashListRef } from '@shopify/flash-list';
import { type ReactElement, type Ref, useImperativeHandle, useRef } from 'react';
import { ScrollView, type ScrollViewInstance, View } from 'react-native';
import { RowList } from '@/components/RowList';
import { cartstyles } from '@/styles/cart';
import { useTheme } from '@/theme/ThemeProvider';
import type { CartRow } from './cartRows';

export interface CartListHandle {
  /** Brings the row at this place into sight. */
  show: (place: number) => void;
}

interface Props {
  ref: Ref<CartListHandle>;
  rows: readonly CartRow[];
  draw: (row: CartRow) => ReactElement;
  /** All that `draw` goes by besides the row. */
  drawnBy: readonly unknown[];
  head: ReactElement;
  foot: ReactElement;
}

/** Somebody's own cart, which is short: it opens sooner as a whole than when it is measured first. */
export const OwnList = ({ ref, rows, draw, head, foot }: Props) => {
  const styles = cartstyles(useTheme().theme);
  const list = useRef<ScrollViewInstance>(null);
  /** How far down each row begins. */
  const tops = useRef(new Map<string, number>());
  useImperativeHandle(ref, () => ({
    // above the first one stands the heading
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

/** The cart of a whole group, of which only the rows in sight are drawn. */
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
      // a line keeps what it is doing to itself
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
