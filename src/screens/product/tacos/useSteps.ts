import { useState } from 'react';
import { navigate } from '@/hooks/rootNavigation';
import { useSheet } from '@/hooks/useSheet';
import { carryOver, type Selection } from '../selection';
import type { ProductPageState } from '../useProductPage';
import { copyTaco, isIn, makeAllSame, nextStep, type Steps, tacosOf, WHOLE } from './pack';
import type { Making } from './QELTacoOptionDrawerModal';

/** The steps through the tacos of a pack. All choices are in the page's selection. */
export const useSteps = ({ selection, view, line, change, refuse, order }: ProductPageState) => {
  const [reached, setReached] = useState<Steps>(line ? WHOLE : { taco: 0, made: 0 });
  const question = useSheet<number>();
  const tacos = selection ? tacosOf(selection.detail) : [];
  const last = tacos.length - 1;
  const steps = { taco: Math.min(reached.taco, last), made: Math.min(reached.made, last) };

  const missingIn = (place: number) => {
    const taco = tacos[place];
    return taco ? (view?.missing.filter((key) => isIn(taco, key)) ?? []) : [];
  };
  const show = (taco: number) => setReached({ ...steps, taco });

  /** All tacos are like the first, so the guest reviews them together. */
  const review = (before: Selection) => {
    const same = makeAllSame(before);
    change(makeAllSame);
    setReached(WHOLE);
    navigate('QELTacoReview', {
      item: same.detail,
      selectedModifier: same.chosen,
      reviewModifier: (chosen, isOrdered) => {
        change((now) => carryOver(chosen, now));
        if (isOrdered) order({ ...same, chosen });
      },
    });
  };

  return {
    tacos,
    steps,
    /** The index of the taco that the question is about. */
    question,
    show,
    next: () => {
      const missing = missingIn(steps.taco);
      if (missing.length > 0) return refuse(missing);
      const next = nextStep(steps, tacos.length);
      if (next === 'ask') void question.show(steps.taco + 1);
      else setReached(next);
    },
    answer: async (making: Making) => {
      const next = steps.taco + 1;
      const taco = tacos[next];
      const model = typeof making === 'object' ? tacos[making.like] : undefined;
      if (making !== 'same') {
        if (model && taco) change((before) => copyTaco(before, model, [taco]));
        setReached({ taco: next, made: next });
      }
      await question.close();
      if (making === 'same' && selection) review(selection);
    },
    /** Orders the pack if it is complete; otherwise opens the first taco that lacks a choice. */
    order: () => {
      const lacking = tacos.findIndex((_, place) => missingIn(place).length > 0);
      if (lacking < 0) return order();
      show(lacking);
      refuse(missingIn(lacking));
    },
  };
};
