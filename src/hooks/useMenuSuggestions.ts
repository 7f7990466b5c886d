import { useEffect, useState } from 'react';
import { getSuggestedCell } from '@/store/menu/operations';
import { newSuggestions } from '@/store/menu/products';
import type { SuggestedProduct } from '@/types/product';
import type { CartSummaryLine, SuggestionsRequest } from '@/types/userEvents';
import { latest } from '@/utils/latest';
import { vxltId } from '@/utils/storeSelection';
import { useAppSelector } from './store';
import { useOutcomes } from './useOutcomes';

/**
 * Suggestions that go with these products, reloaded when the products change. Pass null to load nothing yet. Undefined
 * until the first answer.
 */
export const useMenuSuggestions = (
  recommendationType: SuggestionsRequest['recommendationType'],
  cart: CartSummaryLine[] | null,
) => {
  const suggest = useOutcomes()(getSuggestedCell);
  const locationId = useAppSelector(({ cartReducer }) => vxltId(cartReducer));
  const lines = useAppSelector(({ cartReducer }) => cartReducer.products);
  const [ask] = useState(latest);
  const [suggested, setSuggested] = useState<SuggestedProduct[]>();
  const products = cart?.map(({ productId }) => productId).join();
  // biome-ignore lint/correctness/useExhaustiveDependencies: how many there are of each does not matter
  useEffect(() => {
    const isLatest = ask();
    if (!cart || !locationId) return;
    void suggest({ recommendationType, cart }).then((answer) => {
      if (!isLatest()) return;
      if (answer.ok) setSuggested(answer.value);
      else setSuggested((before) => before ?? []);
    });
  }, [locationId, products]);
  return suggested && newSuggestions(suggested, [...lines, ...(cart ?? [])]);
};
