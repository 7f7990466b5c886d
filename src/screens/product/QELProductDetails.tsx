import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { pageFor } from '@/components/menu/productCard';
import { QELNetworkError } from '@/components/QELNetworkError';
import { useAppSelector } from '@/hooks/store';
import { useMenu, useMenuProduct } from '@/hooks/useMenu';
import { useNavigations } from '@/hooks/useNavigations';
import type { MenuProduct } from '@/types/menu';
import type { RouteParams } from '@/types/routes';
import { vxltId } from '@/utils/storeSelection';
import { NoProduct } from './NoProduct';
import { ProductPage } from './ProductPage';

type Params = RouteParams['QELProductDetails'];

/** A product to look at, put together and order; or a line of the cart to change. */
export const QELProductDetails = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'QELProductDetails'>>();
  const locationId = useAppSelector(({ cartReducer }) => vxltId(cartReducer));
  const { menu, isLoading } = useMenu();
  const { detail, failure, reload } = useMenuProduct(params.productId);
  const known = menu.products[params.productId]?.product;

  // a link does not know yet how its product is made
  const { replaceTo } = useNavigations();
  const page = params.isFromNotification && detail ? pageFor(detail.product) : 'QELProductDetails';
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(() => {
    if (page !== 'QELProductDetails') replaceTo(page, params);
  }, [page]);

  if (!locationId) return <NoProduct isWithoutStore />;
  // only its menu tells whether the restaurant lacks the product or does not answer
  if (failure && !isLoading)
    return menu.locationId === locationId && !known ? (
      <NoProduct isWithoutStore={false} />
    ) : (
      <QELNetworkError onTryAgainPress={reload} />
    );
  return <ProductPage params={params} known={known ?? knownFrom(params)} detail={detail} />;
};

/** What the screen before tells of the product. */
const knownFrom = (params: Params): Partial<MenuProduct> =>
  params.editProduct ? { name: params.product.name, images: params.product.images } : (params.product ?? {});
