/*
 * Cuts a category's products into rows, two to a row in one brand and one in the other, and gives
 * the rows to a virtual list. Each row uses either small or large cards, and the list is told
 * which, so that it recycles rows of the same kind. Header, footer, empty view and scroll handler
 * pass straight through to the list.
 */
import type { FlashListProps } from '@shopify/flash-list';
import { View } from 'react-native';
import { hasSmallProductCard, type ProductCardProps } from '@/components/menu/productCard';
import { VirtualList } from '@/components/VirtualList';
import { checkAppBrandName } from '@/config/brand';
import { useAppSelector } from '@/hooks/store';
import { qelLargeMenuCardStyle } from '@/styles/menu';
import { useTheme } from '@/theme/ThemeProvider';
import type { MenuProduct } from '@/types/menu';
import { getSelectedStore } from '@/utils/storeSelection';
import { QELLargeMenuCard } from './QELLargeMenuCard';
import { QELSmallMenuCard } from './QELSmallMenuCard';

interface Props
  extends Pick<ProductCardProps, 'categoryTitle' | 'onOpen'>,
    Pick<
      FlashListProps<MenuProduct[]>,
      'ListHeaderComponent' | 'ListEmptyComponent' | 'ListFooterComponent' | 'onScroll' | 'testID'
    > {
  products: readonly MenuProduct[];
}

/** The cards of a category, rendered only while they are visible. */
export const ProductList = ({ products, categoryTitle, onOpen, ...list }: Props) => {
  const { theme } = useTheme();
  const styles = qelLargeMenuCardStyle(theme);
  const avoidedAllergens = useAppSelector(({ cartReducer }) => cartReducer.allergens);
  // Turns null into undefined, since the cards take a store that may be left out.
  const store = useAppSelector(({ cartReducer }) => getSelectedStore(cartReducer)) ?? undefined;
  const cardProps = { categoryTitle, avoidedAllergens, store, onOpen };
  const columns = checkAppBrandName('pomelin') ? 2 : 1;
  // Five products in two columns make Math.ceil(5 / 2) = 3 rows: products 0 and 1, 2 and 3, then 4
  // alone. An empty cell beside the last one keeps it from filling the whole width. No products
  // make no rows, which lets the list show its empty view.
  const rows = rowsOf(products, columns);
  // Only the first product decides, so both cards of a row have the same kind.
  const isSmall = ([product]: MenuProduct[]) => product !== undefined && hasSmallProductCard(product, categoryTitle);
  return (
    <VirtualList
      {...list}
      data={rows}
      keyExtractor={([product], index) => product?.id ?? String(index)}
      getItemType={(row) => (isSmall(row) ? 'small' : 'large')}
      renderItem={({ item: row }) => {
        // Must follow the same test as getItemType, or a recycled row would have to replace its
        // cards instead of updating them.
        const Card = isSmall(row) ? QELSmallMenuCard : QELLargeMenuCard;
        return (
          <View style={styles.row}>
            {row.map((product, column) => (
              // the column is the key, not the product: a row that scrolls into sight reuses the cards of one that has
              // left it
              // biome-ignore lint/suspicious/noArrayIndexKey: see above
              <Card key={column} product={product} {...cardProps} />
            ))}
            {row.length < columns && <View style={styles.cell} />}
          </View>
        );
      }}
    />
  );
};

/** Groups the products into rows. */
const rowsOf = (products: readonly MenuProduct[], columns: number) =>
  Array.from({ length: Math.ceil(products.length / columns) }, (_, row) =>
    products.slice(row * columns, (row + 1) * columns),
  );
