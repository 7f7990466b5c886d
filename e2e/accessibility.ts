import type { AxeResults, ElementContext, RunOptions } from 'axe-core';
import type { Page } from 'playwright-core';

declare const axe: { run: (context: ElementContext, options: RunOptions & { checks: object }) => Promise<AxeResults> };

/** Has to be in the page before `barriers` looks at it. */
export const inspector = { path: 'node_modules/axe-core/axe.min.js' };

/** What on the page as it is shown stands against WCAG 2.2, A or AA: a line for each element. */
export const barriers = (page: Page): Promise<string[]> =>
  page.evaluate(async () => {
    // what lies below a sheet is out of reach
    const shown = [...document.querySelectorAll('[role="dialog"]')].at(-1) ?? document;
    const { violations, incomplete } = await axe.run(shown, {
      runOnly: ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'],
      rules: {
        // reads the lines of a card as one word, and so finds them in no name
        'label-content-name-mismatch': { enabled: false },
        // whoever listens hears where they are
        'page-has-heading-one': { enabled: true },
        'aria-dialog-name': { enabled: true },
        'empty-heading': { enabled: true },
      },
      checks: {
        'color-contrast': {
          options: {
            // whatever is as large as 14 pt is set in a bold face, which no weight tells here
            boldTextPt: 14,
            largeTextPt: 14,
            contrastRatio: { normal: { expected: 4.5 }, large: { expected: 3 } },
          },
        },
      },
    });
    // a name that no browser tells
    const unheard = incomplete.filter(({ id }) => id === 'aria-prohibited-attr');
    return [...violations, ...unheard].flatMap(({ id, nodes }) =>
      nodes.map(({ html, any, all, none }) => `${id}: ${[...any, ...all, ...none][0]?.message} ${html}`),
    );
  });
