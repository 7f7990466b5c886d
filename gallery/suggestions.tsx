/*
 * Shows the suggested dishes of the home page template in several settings. The template is
 * fetched once after mounting, and its carousel's products feed both the filled examples and the
 * plain card.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { QELSuggestedCell } from '@/components/menu/QELSuggestedCell';
import { qelHomePageAPI } from '@/services/content';
import { QELProductCard } from '@/spare/QELProductCard';
import type { SuggestedProduct } from '@/types/product';
import { Example } from './Example';

const nothing = () => {};

/** The suggested dishes on the home page and in the cart, and their placeholder. */
export const SuggestionsPage = () => {
  const [products, setProducts] = useState<readonly SuggestedProduct[]>([]);
  useEffect(() => {
    void qelHomePageAPI.getHomePageTemplate('').then((page) => {
      // Without a page or a carousel module the list simply stays empty.
      const module = page?.data?.modules.find(({ ui }) => ui === '2_up_carousel');
      // The second check covers a missing module and also narrows its type, so that entity can be
      // read as products.
      if (module?.ui === '2_up_carousel') setProducts(module.entity);
    });
  }, []);
  const [first] = products;
  // The first two examples start with an empty list, while the last one keeps undefined, which
  // stands for products still loading.
  const examples = [
    ['home', 'HOME', products],
    ['cart', 'CART', products],
    ['on its way', 'CART', undefined],
  ] as const;
  return (
    <View style={{ marginHorizontal: -20, gap: 24 }}>
      {examples.map(([name, page, shownProducts]) => (
        <Example key={name} name={name}>
          <QELSuggestedCell headerText="Popular picks" page={page} products={shownProducts} onAdded={nothing} />
        </Example>
      ))}
      <Example name="plain card">
        <View style={{ width: 148, marginLeft: 20 }}>
          {first && <QELProductCard item={first} isAdding={false} onPress={nothing} />}
        </View>
      </Example>
    </View>
  );
};
