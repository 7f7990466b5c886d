/*
 * Connects the state of `useProductPage` to the frame and its parts. Presses on sizes, options and
 * quantities go to the callbacks of that hook, and the page renders from the `selection` and
 * `view` it returns. The header needs only the product, so it can appear before the choices, which
 * wait for both `selection` and `view`.
 */
import { checkAppBrandName } from '@/config/brand';
import { tID } from '@/utils/testId';
import { AllergenRow } from './AllergenRow';
import { DietaryLabels } from './DietaryLabels';
import { ProductDescription } from './ProductDescription';
import { OrderButton, ProductFrame } from './ProductFrame';
import { ProductOptions } from './ProductOptions';
import { QELPdpHeader } from './QELPdpHeader';
import { QELSelectSizes } from './QELSelectSizes';
import { Substitutions } from './swaps/Substitutions';
import { type ProductPageProps, useProductPage } from './useProductPage';
import { useScrollToMissing } from './useScrollToMissing';

/** The page of a product, for adding it to the cart or changing its line. */
export const ProductPage = (props: ProductPageProps) => {
  const page = useProductPage(props);
  const { selection, view, markedMissing, markMissing, toggle, changeQuantity, reset, product, isSoldOut } = page;
  // Only the first marked section is passed on, so there is a single place to scroll to; with
  // nothing marked it is undefined. `setSectionView` goes down to the sections, which hand in
  // their views through it.
  const { scroller, content, setSectionView } = useScrollToMissing(markedMissing[0]);
  // the smoothie brand shows the sizes above the description, so both appear together
  const isDescribed = view || checkAppBrandName('doviks');
  // Undefined until `view` exists. The sizes have their own picker in the header, because
  // `SectionList` skips that kind and shows only the sections opened by the size options.
  const sizes = view?.sections.find(({ kind }) => kind === 'size');
  // The footer's press orders only if `view.missing` is empty; with, say, two entries it calls
  // `markMissing` instead. A missing `view` would count as nothing missing, but `OrderButton` is
  // then busy or, if sold out, disabled.
  return (
    <ProductFrame
      page={page}
      scroller={scroller}
      content={content}
      testID="qelProductDetails/mainView"
      testIDs={{ back: tID('qelhome/rewards') }}
      header={
        <QELPdpHeader
          product={product}
          price={page.price}
          calories={page.calories}
          testIDs={{ title: tID('qelmenudetails/text') }}
        >
          {page.isOpened && (
            <>
              <DietaryLabels labels={product.dietary} />
              {!product.isComboPack && <AllergenRow allergenNames={product.allergens ?? []} />}
              {sizes && !isSoldOut && <QELSelectSizes section={sizes} onSizeClick={toggle} />}
              {isDescribed && (
                <ProductDescription product={product} testIDs={{ text: tID('qelProductDetails/note') }} />
              )}
              {selection && !isSoldOut && (
                <Substitutions
                  selection={selection}
                  isInCart={page.line !== undefined}
                  categoryTitle={props.params.categoryTitle}
                  changeSelection={page.changeSelection}
                  toasts={page.toasts}
                />
              )}
            </>
          )}
        </QELPdpHeader>
      }
      footer={
        <OrderButton
          page={page}
          onPress={() => (view?.missing.length ? markMissing() : page.order())}
          testID={tID('qelProductDetails/Add-product')}
        />
      }
    >
      {selection && view && (
        <ProductOptions
          selection={selection}
          view={view}
          shared={{
            isMissingMarked: markedMissing.length > 0,
            onToggle: toggle,
            onQuantityChange: changeQuantity,
            onSectionView: setSectionView,
          }}
          onReset={reset}
        />
      )}
    </ProductFrame>
  );
};
