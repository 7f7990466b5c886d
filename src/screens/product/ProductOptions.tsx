import { brandNames } from '@/config/appConstants';
import { checkAppBrandName } from '@/utils/brand';
import { ProductLinks } from './ProductLinks';
import type { ProductView } from './productView';
import { SectionList, type SectionPage } from './QELPDPModifierSection';
import type { Selection } from './selection';

interface Props {
  selection: Selection;
  view: ProductView;
  page: SectionPage;
  onReset: () => void;
}

/** All that can be chosen for a product. */
export const ProductOptions = ({ selection, view, page, onReset }: Props) => (
  <>
    <SectionList sections={view.sections} page={page} />
    <ProductLinks
      selection={selection}
      onReset={view.canReset && checkAppBrandName(brandNames.doviks) ? onReset : undefined}
    />
  </>
);
