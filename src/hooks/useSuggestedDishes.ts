/*
 * Requests suggestions whenever the restaurant or the product ids change, and keeps the last good
 * answer in state. What the caller gets is filtered anew at each render, so a dish that enters the
 * cart disappears without another request.
 */
import { useState } from 'react';
import { suggestionsNotInCart } from '@/store/menu/products';
import type { SuggestedProduct } from '@/types/product';
import type { CartSummaryLine, SuggestionsRequest } from '@/types/userEvents';
import { vxltId } from '@/utils/storeSelection';
import { trackLatest } from '@/utils/trackLatest';
import { useAppSelector } from './store';
import { useMenuOperations } from './useMenuOperations';
import { useOnChange } from './useOnChange';

/**
 * Suggestions that go with these products, reloaded when the products change. Pass null to load nothing yet. Undefined
 * until the first answer.
 */
export const useSuggestedDishes = (
  recommendationType: SuggestionsRequest['recommendationType'],
  dishes: CartSummaryLine[] | null,
) => {
  const { getSuggestedCell: getSuggestions } = useMenuOperations();
  const locationId = useAppSelector(({ cartReducer }) => vxltId(cartReducer));
  const lines = useAppSelector(({ cartReducer }) => cartReducer.products);
  const [startRequest] = useState(trackLatest);
  const [suggested, setSuggested] = useState<SuggestedProduct[]>();
  // One text instead of an array, so that a new array with the same ids counts as unchanged.
  const productIds = dishes?.map(({ productId }) => productId).join();
  useOnChange([locationId, productIds], () => {
    // Comes before the early return: when `dishes` becomes null, an answer still under way is
    // dropped too.
    const isLatest = startRequest();
    if (!dishes || !locationId) return;
    void getSuggestions({ recommendationType, cart: dishes }).then((answer) => {
      if (!isLatest()) return;
      // A failure keeps earlier suggestions; without any, an empty list ends the undefined state.
      if (answer.ok) setSuggested(answer.value);
      else setSuggested((before) => before ?? []);
    });
  });
  return suggested && suggestionsNotInCart(suggested, [...lines, ...(dishes ?? [])]);
};
