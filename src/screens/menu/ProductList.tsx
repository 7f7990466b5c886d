import type { FlashListProps } from '@shopify/flash-list';
import { View } from 'react-native';
import { type CardProps, hasSmallCard } from '@/components/menu/productCard';
import { RowList } from '@/components/RowList';
import { brandNames } from '@/config/appConstants';
import { useAppSelector } from '@/hooks/store';
import { qelLargeMenuCardStyle } from '@/styles/menu';
import { useTheme } from '@/theme/ThemeProvider';
import type { MenuProduct } from '@/types/menu';
import { checkAppBrandName } from '@/utils/brand';
import { getSelectedStore } from '@/utils/storeSelection';
import { QELLargeMenuCard } from './QELLargeMenuCard';
import { QELSmallMenuCard } from './QELSmallMenuCard';

interface Props
  extends Pick<CardProps, 'categoryTitle' | 'onOpen'>,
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
  const avoided = useAppSelector(({ cartReducer }) => cartReducer.allergens);
  const place = useAppSelector(({ cartReducer }) => getSelectedStore(cartReducer)) ?? undefined;
  const common = { categoryTitle, avoided, place, onOpen };
  const columns = checkAppBrandName(brandNames.pomelin) ? 2 : 1;
  const rows = rowsOf(products, columns);
  const isSmall = ([product]: MenuProduct[]) => product !== undefined && hasSmallCard(product, categoryTitle);
  return (
    <RowList
      {...list}
      data={rows}
      keyExtractor={([product], index) => product?.id ?? String(index)}
      getItemType={(row) => (isSmall(row) ? 'small' : 'large')}
      renderItem={({ item: row }) => {
        const Card = isSmall(row) ? QELSmallMenuCard : QELLargeMenuCard;
        return (
          <View style={styles.row}>
            {row.map((product, column) => (
              // the place, not the product: a row that comes into sight takes over one that has left it
              // biome-ignore lint/suspicious/noArrayIndexKey: see above
              <Card key={column} product={product} {...common} />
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
