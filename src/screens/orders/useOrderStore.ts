import { useState } from 'react';
import { useAppSelector } from '@/hooks/store';
import { useOnChange } from '@/hooks/useOnChange';
import { useStores } from '@/hooks/useStores';
import type { OrderDetail } from '@/types/order';
import type { StoreLocation } from '@/types/store';

/**
 * The restaurant of an order. Until it has loaded, the selected restaurant is used if it is the same. A failed request
 * is repeated with the next update of the order.
 */
export const useOrderStore = (order: OrderDetail) => {
  const { getLocationByIDThunk: getStoresById } = useStores();
  const { pickup, delivery } = useAppSelector(({ cartReducer }) => cartReducer.store);
  const [loadedStore, setLoadedStore] = useState<StoreLocation>();
  const isOfOrder = (store?: StoreLocation | null) =>
    !!store && [store.vxltId, store.locationId].includes(order.locationId);

  useOnChange([order], () => {
    if (loadedStore) return;
    let isWanted = true;
    void getStoresById([order.locationId]).then((stores) => {
      if (isWanted && stores.ok) setLoadedStore(stores.value.find(isOfOrder));
    });
    return () => {
      isWanted = false;
    };
  });

  return loadedStore ?? [pickup?.store, delivery?.store].find(isOfOrder) ?? undefined;
};
