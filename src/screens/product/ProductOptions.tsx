/*
 * Puts the sections, the split cup and the links in order below each other. The list starts under
 * the first taco's key; for a product without tacos that key is undefined, and `SectionList` falls
 * back to the top level.
 */
import { checkAppBrandName } from '@/config/brand';
import { ProductLinks } from './ProductLinks';
import type { ProductChoices } from './productChoices';
import type { ProductView } from './productView';
import { SectionList, type SharedSectionProps } from './QELPDPModifierSection';
import { SplitCup } from './swaps/SplitCup';
import { tacosOf } from './tacos/pack';

interface Props {
  selection: ProductChoices;
  view: ProductView;
  shared: SharedSectionProps;
  onReset: () => void;
}

/** All choices of a product. A single taco is the product itself, not a choice. */
export const ProductOptions = ({ selection, view, shared, onReset }: Props) => {
  // `SectionList` draws only the kinds `listed` and `offer`, so the split cup has to be found and
  // drawn separately.
  const splitCup = view.sections.find(({ kind }) => kind === 'splitCup');
  return (
    <>
      <SectionList sections={view.sections} shared={shared} parentKey={tacosOf(selection.detail)[0]?.key} />
      {splitCup && <SplitCup section={splitCup} onToggle={shared.onToggle} />}
      <ProductLinks
        selection={selection}
        onReset={view.canReset && checkAppBrandName('doviks') ? onReset : undefined}
      />
    </>
  );
};
