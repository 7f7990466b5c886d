/*
 * Decides what the product route shows. The route's parameters, the cart's location, the menu and
 * the loaded detail are merged into one set of props that suits both pages. An error travels in
 * these props too, so a failed load does not by itself unmount the page with the choices made
 * there.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { QELNetworkError } from '@/components/QELNetworkError';
import { useAppSelector } from '@/hooks/store';
import { useMenu, useMenuProduct } from '@/hooks/useMenu';
import type { MenuProduct } from '@/types/menu';
import type { RouteParams } from '@/types/routes';
import { vxltId } from '@/utils/storeSelection';
import { NoProduct } from './NoProduct';
import { ProductPage } from './ProductPage';
import { QELProductChoice } from './tacos/QELProductChoice';

type Params = RouteParams['QELProductDetails'];

/** The route for all products, new or in the cart. A pack of tacos has a page with steps. */
export const QELProductDetails = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'QELProductDetails'>>();
  const locationId = useAppSelector(({ cartReducer }) => vxltId(cartReducer));
  const { menu, isLoading } = useMenu();
  const { detail, failure, isGone, reload, refresh } = useMenuProduct(params.productId);
  const knownProduct = menu.products[params.productId]?.product;

  if (!locationId) return <NoProduct isWithoutStore />;
  // Absence from the menu proves something only if that menu belongs to the cart's location. After
  // a change of restaurant the old menu may still be here.
  const isProductMissing = isGone || (menu.locationId === locationId && !knownProduct);
  const errorPage =
    failure !== '' &&
    !isLoading &&
    (isProductMissing ? <NoProduct isWithoutStore={false} /> : <QELNetworkError onTryAgainPress={reload} />);
  const page = { params, knownProduct: knownProduct ?? productFromParams(params), detail, refresh, errorPage };
  // The loaded detail decides; until it arrives, the menu or the route does.
  const { templateId } = detail?.product ?? page.knownProduct;
  return templateId === 'MULTIPLE_ITEMS' ? <QELProductChoice {...page} /> : <ProductPage {...page} />;
};

/** What the previous screen knows about the product. */
const productFromParams = (params: Params): Partial<MenuProduct> => {
  // When editing, the parameter is a cart line, so just three fields are taken over.
  if (!params.editProduct) return params.product ?? {};
  const { name, images, templateId } = params.product;
  return { name, images, templateId };
};
