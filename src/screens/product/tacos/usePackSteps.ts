/*
 * Leads the guest through a pack one taco at a time and decides when to ask, review or order. Only
 * the position is stored here; the choices stay in the page's selection, where a taco's choices
 * are found by the start of their keys. Moving on and ordering both stop at missing choices, which
 * are then marked through the page.
 */
import { useState } from 'react';
import { navigate } from '@/hooks/rootNavigation';
import { useSheet } from '@/hooks/useSheet';
import { type ProductChoices, transferChoices } from '../productChoices';
import type { ProductPageState } from '../useProductPage';
import { belongsTo, COMPLETE, copyTaco, makeAllSame, nextStep, type PackProgress, tacosOf } from './pack';
import type { TacoOption } from './QELTacoOptionDrawerModal';

/** The steps through the tacos of a pack. All choices are in the page's selection. */
export const usePackSteps = ({ selection, view, line, changeSelection, markMissing, order }: ProductPageState) => {
  const [storedProgress, setStoredProgress] = useState<PackProgress>(line ? COMPLETE : { current: 0, lastStarted: 0 });
  const question = useSheet<number>();
  const tacos = selection ? tacosOf(selection.detail) : [];
  const lastIndex = tacos.length - 1;
  // Limits the stored indexes on each render, so the infinite ones of COMPLETE become 3 in a pack
  // of four. Without tacos both are -1, and missingIn returns an empty list.
  const progress = {
    current: Math.min(storedProgress.current, lastIndex),
    lastStarted: Math.min(storedProgress.lastStarted, lastIndex),
  };

  const missingIn = (index: number) => {
    const taco = tacos[index];
    return taco ? (view?.missing.filter((key) => belongsTo(taco, key)) ?? []) : [];
  };
  // Keeps lastStarted, so going back to an earlier taco leaves the later ones open.
  const show = (index: number) => setStoredProgress({ ...progress, current: index });

  /** All tacos are like the first, so the guest reviews them together. */
  const review = (before: ProductChoices) => {
    // Computed here as well because the state update below is not visible until the next render,
    // while the review screen needs the copied choices now.
    const identical = makeAllSame(before);
    changeSelection(makeAllSame);
    setStoredProgress(COMPLETE);
    navigate('QELTacoReview', {
      item: identical.detail,
      selectedModifier: identical.chosen,
      reviewModifier: (chosen, isOrdered) => {
        changeSelection((now) => transferChoices(chosen, now));
        // Passes the reviewed choices directly, since the selection held by this closure is still
        // the one from before the change.
        if (isOrdered) order({ ...identical, chosen });
      },
    });
  };

  return {
    tacos,
    progress,
    /** The sheet that asks how to make the next taco. */
    question,
    show,
    next: () => {
      const missing = missingIn(progress.current);
      if (missing.length > 0) return markMissing(missing);
      const next = nextStep(progress, tacos.length);
      // Asked only for a taco not yet started: in a pack of four, going from 0 with lastStarted 0
      // asks about 1, but with lastStarted 2 it just opens 1.
      if (next === 'ask') void question.show(progress.current + 1);
      else setStoredProgress(next);
    },
    answer: async (option: TacoOption) => {
      const next = progress.current + 1;
      const taco = tacos[next];
      const model = typeof option === 'object' ? tacos[option.like] : undefined;
      // For 'same' nothing is changed yet; review does the copying once the sheet has closed. With
      // current 1 and { like: 0 }, taco 0 is copied to taco 2, which then opens.
      if (option !== 'same') {
        if (model && taco) changeSelection((before) => copyTaco(before, model, [taco]));
        setStoredProgress({ current: next, lastStarted: next });
      }
      await question.close();
      if (option === 'same' && selection) review(selection);
    },
    /** Orders the pack if it is complete; otherwise opens the first taco that lacks a choice. */
    order: () => {
      // Before the product has loaded nothing counts as missing, so the page's order is called
      // and, having no selection, does nothing.
      const incompleteIndex = tacos.findIndex((_, index) => missingIn(index).length > 0);
      if (incompleteIndex < 0) return order();
      show(incompleteIndex);
      markMissing(missingIn(incompleteIndex));
    },
  };
};
