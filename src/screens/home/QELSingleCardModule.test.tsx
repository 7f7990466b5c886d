/*
 * Renders one deal under two brands and checks how its long description is kept short. With
 * 'doviks' the text is absent until it is expanded, and with the other brand it is present but
 * limited to three lines.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { brandNames } from '@/config/appConstants';
import { setBrand } from '@/config/brand';
import type { SingleCardModule } from '@/types/content';
import { QELSingleCardModule } from './QELSingleCardModule';

/**
 * Repeated three times so that it is too long to be shown whole at first. The module and the
 * expectations share this constant, so they cannot drift apart.
 */
const description = 'Two dollars off every order of ten dollars or more, but not on gift cards. '.repeat(3).trim();
const module: SingleCardModule = {
  id: 'deal',
  ui: 'single_card_module',
  title: 'Two dollars off',
  description,
  updatedAt: '',
  tac: '',
  tacLink: '',
  ctas: [{ text: 'Use it', deeplink: '/deals' }],
  entity: [],
  style: 'primary',
};

test('a long text does not push a deal’s button out of sight', async () => {
  setBrand(brandNames.doviks);
  const { rerender } = await render(<QELSingleCardModule module={module} />);
  expect(screen.queryByText(description)).toBeNull();
  await fireEvent.press(screen.getByRole('button', { name: 'View More' }));
  expect(screen.getByText(description)).toBeTruthy();
  await fireEvent.press(screen.getByRole('button', { name: 'View Less' }));
  expect(screen.queryByText(description)).toBeNull();

  // The brand is not a prop, so the card has to render again to pick it up. The copy gives it a
  // new module object, which rules out a render skipped because of equal props.
  setBrand(brandNames.pomelin);
  await rerender(<QELSingleCardModule module={{ ...module }} />);
  expect(screen.getByText(description).props.numberOfLines).toBe(3);
});
