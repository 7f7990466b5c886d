/*
 * Builds the props that make a group of choices one tab stop in a browser; on other platforms they
 * are empty. A key press is turned into an index offset, and the choice found there is both chosen
 * and focused through its stored ref.
 */
import { type ComponentProps, type ComponentRef, useRef } from 'react';
import type { Pressable } from 'react-native';
import { platformName } from '@/platform/device';

/**
 * Lets a browser's arrow keys move through choices in `columns`, while the tab key skips them. Spread the returned
 * props over each choice's `Pressable`.
 */
export const useArrowKeys = (
  choices: readonly string[],
  chosen: string,
  onChoose: (choice: string) => void,
  columns = 1,
) => {
  const buttons = useRef(new Map<string, ComponentRef<typeof Pressable>>());
  // Offsets in `choices`: with 3 columns, the down arrow leads from index 1 to 4. Space has 0 and
  // so chooses the focused choice itself.
  const steps: Partial<Record<string, number>> = {
    ' ': 0,
    ArrowLeft: -1,
    ArrowRight: 1,
    ArrowUp: -columns,
    ArrowDown: columns,
  };
  // Without a valid choice the first one takes the tab stop; otherwise the tab key could not reach
  // the group.
  const tabStop = choices.includes(chosen) ? chosen : choices[0];

  return (choice: string): Pick<ComponentProps<typeof Pressable>, 'ref' | 'tabIndex' | 'onKeyDown'> => {
    if (platformName !== 'web') return {};
    return {
      ref: (button) => {
        if (button) buttons.current.set(choice, button);
        else buttons.current.delete(choice);
      },
      tabIndex: choice === tabStop ? 0 : -1,
      onKeyDown: (event) => {
        const step = steps[event.nativeEvent.key];
        // Compares with undefined because 0 is a valid step. Other keys keep their effect in the
        // browser.
        if (step === undefined) return;
        event.preventDefault();
        const next = choices[choices.indexOf(choice) + step];
        // Beyond either end there is no choice, so focus stays.
        if (!next) return;
        onChoose(next);
        buttons.current.get(next)?.focus();
      },
    };
  };
};
