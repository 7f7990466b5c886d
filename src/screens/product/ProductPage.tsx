import { useDeferredValue, useEffect, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { Footer } from '@/components/Footer';
import { QELCheckoutButton } from '@/components/QELCheckoutButton';
import { QELDisclaimerPrice } from '@/components/QELDisclaimerPrice';
import { QELModal } from '@/components/QELModal';
import { QELToastMessage, type ToastHandle } from '@/components/QELToastMessage';
import { brandNames } from '@/config/appConstants';
import { navigate } from '@/hooks/rootNavigation';
import { useAppDispatch } from '@/hooks/store';
import { useBusy } from '@/hooks/useBusy';
import { useLeaving } from '@/hooks/useLeaving';
import { useNavigations } from '@/hooks/useNavigations';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { qelproductdetail } from '@/styles/product';
import { useTheme } from '@/theme/ThemeProvider';
import type { MenuProduct } from '@/types/menu';
import type { ProductDetail } from '@/types/product';
import type { RouteParams } from '@/types/routes';
import { checkAppBrandName } from '@/utils/brand';
import { formatPrice, toCents } from '@/utils/money';
import { tID } from '@/utils/testId';
import { AllergenRow } from './AllergenRow';
import { DietaryWords } from './DietaryWords';
import { addProduct, reportView, saveLine } from './orderProduct';
import { ProductDescription } from './ProductDescription';
import { ProductOptions } from './ProductOptions';
import { ProductTopBar } from './ProductTopBar';
import { QELBackConfirmModal } from './QELBackConfirmModal';
import { QELPdpHeader } from './QELPdpHeader';
import { QELProductDetailsShimmer } from './QELProductDetailsShimmer';
import { QELSelectSizes } from './QELSelectSizes';
import { SoldOut } from './SoldOut';
import { caloriesText } from './texts';
import { useSelection } from './useSelection';
import { useWayToMissing } from './useWayToMissing';

interface Props {
  params: RouteParams['QELProductDetails'];
  /** What is known of the product before it is loaded. */
  known: Partial<MenuProduct>;
  detail: ProductDetail | null;
}

/** The product of the page, which is put together here and then ordered, or given back to its line in the cart. */
export const ProductPage = ({ params, known, detail }: Props) => {
  const { theme } = useTheme();
  const styles = qelproductdetail(theme);
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { navigation } = useNavigations();
  const toastRef = useRef<ToastHandle>(null);
  const [isSending, run] = useBusy();
  const [isScrolled, setScrolled] = useState(false);
  // the press that opens the page is answered by what is known; the rest follows at once
  const isOpened = useDeferredValue(true, false);

  const line = params.editProduct ? params.product : undefined;
  const { selection, view, isRefused, refuse, toggle, count, reset } = useSelection(detail, line);
  const { isAsked, stay, leave, finish } = useLeaving(view?.isChanged ?? false);
  const { scroller, content, keepPlace } = useWayToMissing(isRefused ? view?.missing[0] : undefined);

  const product = detail?.product ?? known;
  const isSoldOut = product.isAvailable === false;
  const cost = view?.price ?? (known.defaultCost || known.cost);
  const price = toCents(cost) ? formatPrice(cost) : '';
  const calories = caloriesText(view?.calories ?? known.baseCal ?? '');
  const title = t(line ? 'menuCategories.updatetocart' : 'menuCategories.addtocart');
  // the smoothie brand's sizes, which come with the product, stand above it
  const isDescribed = view || checkAppBrandName(brandNames.doviks);
  const sizes = view?.sections.find(({ kind }) => kind === 'size');

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each product that has come
  useEffect(() => {
    if (detail && view) dispatch(reportView(detail, view.price, params.categoryTitle));
  }, [detail]);

  const press = () => {
    analyticsClick(title, eventsConstants.screenName.pdp);
    if (view?.missing.length) refuse();
    else run(order);
  };
  const order = async () => {
    if (!selection || !view) return;
    const ordered = await dispatch(
      line ? saveLine(selection, line.id) : addProduct(selection, view.price, params.categoryTitle),
    );
    if (!ordered.ok) {
      // who has left the page is told where they are
      if (!toastRef.current) return params.showToast?.(ordered.message);
      return toastRef.current.toast({ type: 'error', message: ordered.message, stays: true });
    }
    if (line) return navigation.isFocused() && navigate('QELCart', { isFromEdit: true });
    finish();
    params.showToast?.();
  };

  return (
    <View style={styles.mainContainer}>
      <ProductTopBar isOverCart={line !== undefined} {...(isScrolled && { title: product.name, price, calories })} />
      <ScrollView
        ref={scroller}
        style={styles.scroller}
        contentContainerStyle={styles.content}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => setScrolled(nativeEvent.contentOffset.y >= headerEnd())}
      >
        <View ref={content}>
          {!!product.name && (
            <QELPdpHeader product={product} price={price} calories={calories}>
              {isOpened && (
                <>
                  <DietaryWords words={product.dietary} />
                  {!product.isComboPack && <AllergenRow named={product.allergens ?? []} />}
                  {sizes && !isSoldOut && <QELSelectSizes section={sizes} onSizeClick={toggle} />}
                  {isDescribed && <ProductDescription product={product} />}
                </>
              )}
            </QELPdpHeader>
          )}
          {isOpened && !isSoldOut && !view && <QELProductDetailsShimmer isKnown={!!product.name} />}
          {isSoldOut && <SoldOut />}
          {!isSoldOut && selection && view && (
            <ProductOptions
              selection={selection}
              view={view}
              page={{ isRefused, onToggle: toggle, onCount: count, onPlace: keepPlace }}
              onReset={reset}
            />
          )}
        </View>
      </ScrollView>
      {isOpened && (
        <>
          <Footer>
            <QELCheckoutButton
              title={title}
              totalAmount={price}
              isDisabled={isSoldOut || isRefused}
              busy={isSending || (!view && !isSoldOut)}
              onPress={press}
              accessibilityLabel={`${title}, ${price}`}
              testID={tID('qelProductDetails/Add-product')}
            />
            <QELDisclaimerPrice containerStyle={styles.disclaimerContainer} />
          </Footer>
          <QELModal
            isVisible={isAsked}
            onClose={stay}
            Content={<QELBackConfirmModal goBackPress={leave} onCloseModal={stay} />}
          />
          <QELToastMessage ref={toastRef} />
        </>
      )}
    </View>
  );
};

/** How far down, in points, the product's name is out of sight. */
const headerEnd = () => (checkAppBrandName(brandNames.pomelin) ? 300 : 400);
