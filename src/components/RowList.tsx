import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import type { Ref } from 'react';
import { platformName } from '@/platform/device';
import { qelMenuCategoryStyle } from '@/styles/menu';
import { useTheme } from '@/theme/ThemeProvider';
import { WhileSeen } from './WhileSeen';

interface Props<Row> extends Omit<FlashListProps<Row>, 'data'> {
  data: readonly Row[];
  ref?: Ref<FlashListRef<Row>>;
}

/** The rows of a screen, however many there are: only those in sight are drawn. */
export const RowList = <Row,>(props: Props<Row>) => {
  const { theme } = useTheme();
  return (
    <WhileSeen>
      <FlashList
        maintainVisibleContentPosition={{ disabled: true }}
        drawDistance={platformName === 'web' && props.data.length <= SHORT ? WHOLE : undefined}
        // what is typed may stand in a sheet that belongs to one of them
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={qelMenuCategoryStyle(theme).listContent}
        {...props}
      />
    </WhileSeen>
  );
};

/**
 * In the browser the keyboard goes through the rows in the order in which they were first drawn. As far as possible that
 * is their own: a list of so many rows is drawn as a whole, this many points beyond the screen.
 */
const SHORT = 24;
const WHOLE = 10_000;
