import { useState } from 'react';
import { QELModal } from '@/components/QELModal';
import { tID } from '@/utils/testId';
import { LinkRow } from '../LinkRow';
import type { ProductChoices } from '../productChoices';
import { QELNutritionModal } from '../QELNutritionModal';

/** Opens the nutrition facts of the tacos, starting with the current one. */
export const NutritionLink = ({ selection, tacoIndex }: { selection: ProductChoices; tacoIndex: number }) => {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <LinkRow
        text="productDetail.nutritionalInfo"
        onPress={() => setOpen(true)}
        testID={tID('qelproductchoice/nutritionalInfo')}
      />
      <QELModal
        isVisible={isOpen}
        onClose={close}
        Content={<QELNutritionModal selection={selection} tacoIndex={tacoIndex} onCloseModal={close} />}
      />
    </>
  );
};
