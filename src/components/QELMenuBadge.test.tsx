/*
 * Renders the badge for products of different ages and compares the text that ends up on screen,
 * which shows which badge wins when several apply.
 */
import { render, screen } from '@testing-library/react-native';
import { QELMenuBadge } from './QELMenuBadge';

const DAY = 86_400_000;
const daysAgo = (days: number) => new Date(Date.now() - days * DAY).toISOString();

// Ages are rounded down to whole days, and up to 14 counts as new: 14.9 becomes 14, but 15 is too
// old. An unparsable date gives NaN, which fails the comparison, so no badge is drawn.
test.each([
  ['new before its own badge', { createdDate: daysAgo(14.9), menuBadge: { text: 'Fan Fave' } }, 'New'],
  ['its own after two weeks', { createdDate: daysAgo(15), menuBadge: { text: 'Fan Fave' } }, 'Fan Fave'],
  ['unavailable before all', { createdDate: daysAgo(1), isUnavailable: true }, 'Unavailable'],
  ['none', { createdDate: '' }, undefined],
])('shows the badge of a product: %s', async (_, props, text) => {
  await render(<QELMenuBadge {...props} />);
  expect(screen.queryByTestId('qelmenubadge/text')?.props.children).toBe(text);
});
