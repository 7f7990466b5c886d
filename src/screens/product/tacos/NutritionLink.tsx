/*
 * Pairs a link row with the nutrition modal it opens; the open state lives here, and the modal and
 * its content share one close function.
 */
import { useState } from 'react';
import { QELModal } from '@/components/QELModal';
import { LinkRow } from '../LinkRow';
import type { ProductChoices } from '../productChoices';
import { QELNutritionModal } from '../QELNutritionModal';

interface Props {
  selection: ProductChoices;
  /**
   * Counts from zero: the review screen passes 0 for its first taco, the pack page its current
   * one.
   */
  tacoIndex: number;
  testID: string;
}

/** Opens the nutrition facts of the tacos, starting with the current one. */
export const NutritionLink = ({ selection, tacoIndex, testID }: Props) => {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <LinkRow text="productDetail.nutritionalInfo" onPress={() => setOpen(true)} testID={testID} />
      <QELModal
        isVisible={isOpen}
        onClose={close}
        Content={<QELNutritionModal selection={selection} tacoIndex={tacoIndex} onCloseModal={close} />}
      />
    </>
  );
};
