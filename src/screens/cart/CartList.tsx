import type { FlashListRef } from '@shopify/flash-list';
import { type ReactElement, type Ref, useImperativeHandle, useRef } from 'react';
import { ScrollView, type ScrollViewInstance, View } from 'react-native';
import { VirtualList } from '@/components/VirtualList';
import { cartstyles } from '@/styles/cart';
import { useTheme } from '@/theme/ThemeProvider';
import type { CartRow } from './cartRows';

export interface CartListHandle {
  scrollTo: (index: number) => void;
}

interface Props {
  ref: Ref<CartListHandle>;
  rows: readonly CartRow[];
  renderRow: (row: CartRow) => ReactElement;
  /** Everything besides the row that `renderRow` depends on. */
  rowDependencies: readonly unknown[];
  header: ReactElement;
  footer: ReactElement;
}

/** The list of one's own cart. It is short, so rendering all of it is faster than a virtual list. */
export const OwnCartList = ({ ref, rows, renderRow, header, footer }: Props) => {
  const styles = cartstyles(useTheme().theme);
  const list = useRef<ScrollViewInstance>(null);
  /** The top of each row. */
  const tops = useRef(new Map<string, number>());
  useImperativeHandle(ref, () => ({
    // the first row includes the heading above it
    scrollTo: (index) =>
      list.current?.scrollTo({ y: index && tops.current.get(rows[index]?.key ?? ''), animated: true }),
  }));
  return (
    <ScrollView
      ref={list}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.listContent}
    >
      {header}
      {rows.map((row) => (
        <View
          key={row.key}
          style={styles.row}
          onLayout={({ nativeEvent }) => tops.current.set(row.key, nativeEvent.layout.y)}
        >
          {renderRow(row)}
        </View>
      ))}
      {footer}
    </ScrollView>
  );
};

/** The list of a group's cart, which renders only the visible rows. */
export const GroupCartList = ({ ref, rows, renderRow, rowDependencies, header, footer }: Props) => {
  const styles = cartstyles(useTheme().theme);
  const list = useRef<FlashListRef<CartRow>>(null);
  useImperativeHandle(ref, () => ({
    scrollTo: (index) => {
      if (index) void list.current?.scrollToIndex({ index, animated: true });
      else list.current?.scrollToOffset({ offset: 0, animated: true });
    },
  }));
  return (
    <VirtualList
      ref={list}
      data={rows}
      keyExtractor={({ key }) => key}
      extraData={rowDependencies}
      contentContainerStyle={styles.listContent}
      // each row keeps its own state
      renderItem={({ item: row }) => (
        <View key={row.key} style={styles.row}>
          {renderRow(row)}
        </View>
      )}
      ListHeaderComponent={header}
      ListFooterComponent={footer}
    />
  );
};
