/*
 * Requests suggestions whenever the location or the product ids change, and keeps the last good
 * answer in state. Each render passes that answer through `newSuggestions` with the current cart
 * lines, so a changed cart counts without a new request.
 */
import { useState } from 'react';
import { getSuggestedCell } from '@/store/menu/operations';
import { newSuggestions } from '@/store/menu/products';
import type { SuggestedProduct } from '@/types/product';
import type { CartSummaryLine, SuggestionsRequest } from '@/types/userEvents';
import { latest } from '@/utils/latest';
import { vxltId } from '@/utils/storeSelection';
import { useAppSelector } from './store';
import { useOnChange } from './useOnChange';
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
  // Ids only, so a new quantity requests nothing. Null gives undefined, but an empty list gives ''
  // and does send a request.
  const products = cart?.map(({ productId }) => productId).join();
  useOnChange([locationId, products], () => {
    // Comes before the check, so that a pending answer is dropped even if `cart` has become null.
    const isLatest = ask();
    if (!cart || !locationId) return;
    void suggest({ recommendationType, cart }).then((answer) => {
      if (!isLatest()) return;
      if (answer.ok) setSuggested(answer.value);
      else setSuggested((before) => before ?? []);
    });
  });
  return suggested && newSuggestions(suggested, [...lines, ...(cart ?? [])]);
};
