import { brandNames } from '@/config/appConstants';
import { checkAppBrandName } from '@/utils/brand';
import { AllergenRow } from './AllergenRow';
import { DietaryWords } from './DietaryWords';
import { ProductDescription } from './ProductDescription';
import { OrderButton, ProductFrame } from './ProductFrame';
import { ProductOptions } from './ProductOptions';
import { QELPdpHeader } from './QELPdpHeader';
import { QELSelectSizes } from './QELSelectSizes';
import { Substitutions } from './swaps/Substitutions';
import { type ProductPageProps, useProductPage } from './useProductPage';
import { useWayToMissing } from './useWayToMissing';

/** The page of a product, for adding it to the cart or changing its line. */
export const ProductPage = (props: ProductPageProps) => {
  const page = useProductPage(props);
  const { selection, view, refused, refuse, toggle, count, reset, product, isSoldOut } = page;
  const { scroller, content, keepPlace } = useWayToMissing(refused[0]);
  // the smoothie brand shows the sizes above the description, so both appear together
  const isDescribed = view || checkAppBrandName(brandNames.doviks);
  const sizes = view?.sections.find(({ kind }) => kind === 'size');
  return (
    <ProductFrame
      page={page}
      scroller={scroller}
      content={content}
      header={
        <QELPdpHeader product={product} price={page.price} calories={page.calories}>
          {page.isOpened && (
            <>
              <DietaryWords words={product.dietary} />
              {!product.isComboPack && <AllergenRow named={product.allergens ?? []} />}
              {sizes && !isSoldOut && <QELSelectSizes section={sizes} onSizeClick={toggle} />}
              {isDescribed && <ProductDescription product={product} />}
              {selection && !isSoldOut && (
                <Substitutions
                  selection={selection}
                  isInCart={page.line !== undefined}
                  categoryTitle={props.params.categoryTitle}
                  change={page.change}
                  toasts={page.toasts}
                />
              )}
            </>
          )}
        </QELPdpHeader>
      }
      footer={<OrderButton page={page} onPress={() => (view?.missing.length ? refuse() : page.order())} />}
    >
      {selection && view && (
        <ProductOptions
          selection={selection}
          view={view}
          page={{ isRefused: refused.length > 0, onToggle: toggle, onCount: count, onPlace: keepPlace }}
          onReset={reset}
        />
      )}
    </ProductFrame>
  );
};
