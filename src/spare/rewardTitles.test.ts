/*
 * Checks where titles break into lines and when dots end them.
 */
import { wrapText } from './rewardTitles';

test.each([
  ['Free Smooth', 'Free Smooth'],
  ['Breakfast Sandwich', 'Breakfast\nSandwich'],
  ['Extraordinarily good', 'Extraordinarily\ngood'],
  ['One small side of your choice', 'One small\nside of\nyour choice'],
  ['Strawberry Pineapple Blueberry and Banana', 'Strawberry\nPineapple\nBlueberry and\nBanana...'],
])('wraps "%s"', (title, wrapped) => {
  // Dots follow "Banana" although no word is left: reaching a fourth line is enough.
  expect(wrapText(title)).toBe(wrapped);
});
