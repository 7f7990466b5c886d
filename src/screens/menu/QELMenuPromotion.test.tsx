/*
 * Renders the promotion for a signed-in member twice, first without a link and then with a sign-up
 * link.
 */
import { screen } from '@testing-library/react-native';
import { startMemberApp } from '@/testing/startMember';
import type { HeroPromoModule } from '@/types/content';
import { QELMenuPromotion } from './QELMenuPromotion';

const image = { file: { url: '', contentType: '', details: { image: { width: 320, height: 166 } } } };
/**
 * Each link becomes one entry in ctas: promotion() has none, promotion('/signup') has one.
 */
const promotion = (...links: string[]): HeroPromoModule => ({
  ...{ id: 'new', ui: 'heroPromoModule', title: 'New sauces', updatedAt: '', tac: 'While they last.', tacLink: '' },
  ...{ image, backgroundImage: image, badge: [], badgeLabel: '', badgeVariant: 'primary' },
  ctas: links.map((deeplink) => ({ text: 'Go', deeplink })),
});

test('without a link a promotion lacks only its button, and members are not asked to sign up', async () => {
  const { signIn, show } = await startMemberApp();
  // Comes before the first show, because the component's output depends on membership.
  await signIn();
  await show(<QELMenuPromotion promotion={promotion()} onUseDeal={() => {}} />);
  screen.getByRole('header', { name: 'New sauces' });
  screen.getByText('While they last.');
  expect(screen.queryByRole('button')).toBeNull();

  await show(<QELMenuPromotion promotion={promotion('/signup')} onUseDeal={() => {}} />);
  // The title is missing too, which shows that the whole card is left out and not just its button.
  expect(screen.queryByText('New sauces')).toBeNull();
});
