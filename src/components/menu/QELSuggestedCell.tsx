import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { suggestionStyles } from '@/styles/suggestions';
import { useTheme } from '@/theme/ThemeProvider';
import type { SuggestedProduct } from '@/types/product';
import { tID } from '@/utils/testId';
import { Carousel } from '../Carousel';
import { MovingListTapGuard } from '../MovingListTapGuard';
import { QELDisclaimerPrice } from '../price/QELDisclaimerPrice';
import { QELShimmerPlaceholder } from '../QELShimmerPlaceholder';
import { QELCustomProductCard } from './QELCustomProductCard';
import { useSuggestedDishPress } from './useSuggestedDishPress';

export interface SuggestedDishesProps {
  headerText: string;
  /** Undefined while they load; their place is kept so that nothing below jumps. */
  products: readonly SuggestedProduct[] | undefined;
  page: 'HOME' | 'CART';
  /** Called before a dish is added, if something must be settled first. Call `add` to continue. */
  beforeAdd?: (add: () => void) => void;
  /** Called when the dish is in the cart, or with the reason why it is not. */
  onAdded: (refusal?: string) => void;
  /** A link to the complete list. */
  link?: { text: string; onPress: () => void };
}

const placeholders = ['first', 'second', 'third'];

/** Leaves the edge of a third card visible. */
const CARD_WIDTH = 148;

/** Suggestions that go with the order. A press adds a dish, or opens its choices. */
export const QELSuggestedCell = ({ headerText, products, page, beforeAdd, onAdded, link }: SuggestedDishesProps) => {
  const { theme } = useTheme();
  const styles = suggestionStyles(theme);
  const { press, addingIds } = useSuggestedDishPress({ source: page, onAdded });
  if (products?.length === 0) return null;
  const items: readonly (SuggestedProduct | string)[] = products ?? placeholders;
  const isInCart = page === 'CART';
  const pressItem = (item: SuggestedProduct) => (beforeAdd ? beforeAdd(() => press(item)) : press(item));
  return (
    <MovingListTapGuard ids={products?.map(({ id }) => id) ?? []} style={isInCart && styles.inCart}>
      <Carousel
        heading={headerText}
        testIDs={{
          title: tID('qelcarousel/header'),
          row: tID('qelsuggestedcell/Carousel'),
          previous: tID('qelsuggestedcell/onclick'),
          next: tID('qelsuggestedcell/productclick'),
        }}
        items={items}
        keyOf={(item) => (typeof item === 'string' ? item : item.id)}
        itemWidth={CARD_WIDTH}
        isInert={!products}
        link={link && { ...link, testID: tID('qelsuggestedcell/footertext') }}
        onArrow={(name) => analyticsClick(name, eventsConstants.screenName.suggestedCell)}
        testID={tID('qelsuggestedcell/component')}
      >
        {(item) =>
          typeof item === 'string' ? (
            <QELShimmerPlaceholder shimmerStyle={styles.placeholder} />
          ) : (
            <QELCustomProductCard item={item} isAdding={addingIds.includes(item.id)} onPress={pressItem} />
          )
        }
      </Carousel>
      {/* the cart has the note at its foot */}
      {!isInCart && <QELDisclaimerPrice containerStyle={styles.note} />}
    </MovingListTapGuard>
  );
};
