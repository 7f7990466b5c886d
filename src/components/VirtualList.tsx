import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import type { Ref } from 'react';
import { platformName } from '@/platform/device';
import { qelMenuCategoryStyle } from '@/styles/menu';
import { useTheme } from '@/theme/ThemeProvider';
import { FrozenWhileHidden } from './FrozenWhileHidden';

interface Props<Row> extends Omit<FlashListProps<Row>, 'data' | 'keyExtractor'> {
  data: readonly Row[];
  keyExtractor: (row: Row, index: number) => string;
  ref?: Ref<FlashListRef<Row>>;
}

/** A list that renders only the visible rows. */
export const VirtualList = <Row,>({ keyExtractor, ...props }: Props<Row>) => {
  const { theme } = useTheme();
  return (
    <FrozenWhileHidden>
      <FlashList
        maintainVisibleContentPosition={{ disabled: true }}
        drawDistance={platformName === 'web' && props.data.length <= SHORT_LIST ? WHOLE_LIST_DISTANCE : undefined}
        // a text field may be in a sheet that belongs to one of the rows
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={qelMenuCategoryStyle(theme).listContent}
        // if rows were removed while the list was hidden, it still asks for their keys
        keyExtractor={(row, index) => (row === undefined ? String(index) : keyExtractor(row, index))}
        {...props}
      />
    </FrozenWhileHidden>
  );
};

/**
 * In a browser the tab key follows the order in which rows were first rendered. Lists up to this length are rendered as
 * a whole, so that this is their real order; longer ones this many points beyond the screen.
 */
const SHORT_LIST = 24;
const WHOLE_LIST_DISTANCE = 10_000;
