import type { AxeResults, ElementContext, RunOptions } from 'axe-core';
import type { Page } from 'playwright-core';

declare const axe: { run: (context: ElementContext, options: RunOptions & { checks: object }) => Promise<AxeResults> };

/** Must be loaded in the page before `findBarriers` runs. */
export const axeScript = { path: 'node_modules/axe-core/axe.min.js' };

/** What violates WCAG 2.2, levels A and AA, on the visible page, or shows a text's key: a line for each element. */
export const findBarriers = (page: Page): Promise<string[]> =>
  page.evaluate(async () => {
    // nothing below a sheet can be reached
    const shown = [...document.querySelectorAll('[role="dialog"]')].at(-1) ?? document;
    const { violations, incomplete } = await axe.run(shown, {
      // only what is read below, which is faster
      resultTypes: ['violations', 'incomplete'],
      preload: false,
      runOnly: ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'],
      rules: {
        // this rule joins the lines of a card and then misses them in its name
        'label-content-name-mismatch': { enabled: false },
        // screen readers need a heading
        'page-has-heading-one': { enabled: true },
        'aria-dialog-name': { enabled: true },
        'empty-heading': { enabled: true },
      },
      checks: {
        'color-contrast': {
          options: {
            // large text is always bold here, but the font weight does not show it
            boldTextPt: 14,
            largeTextPt: 14,
            contrastRatio: { normal: { expected: 4.5 }, large: { expected: 3 } },
          },
        },
      },
    });
    // such as "productDetail.unavailable"
    const keys = [...document.querySelectorAll('[dir=auto]')]
      .map(({ textContent }) => textContent)
      .filter((text) => /^[a-z]+\.[a-z]+$/i.test(text))
      .map((key) => `a text's key shows: ${key}`);
    // a name that browsers ignore
    const ignoredNames = incomplete.filter(({ id }) => id === 'aria-prohibited-attr');
    const broken = [...violations, ...ignoredNames].flatMap(({ id, nodes }) =>
      nodes.map(({ html, any, all, none }) => `${id}: ${[...any, ...all, ...none][0]?.message} ${html}`),
    );
    return [...keys, ...broken];
  });
