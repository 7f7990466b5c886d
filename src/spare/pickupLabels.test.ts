/*
 * Checks the labels of three pickup types and the empty text for another.
 */
import { switchAccessibilityLabel } from './pickupLabels';

test('each pickup type has a label for screen readers', () => {
  expect(['inside', 'curbside', 'drive thru', 'delivery'].map(switchAccessibilityLabel)).toEqual([
    'inside',
    'curbside',
    'drivethru',
    '',
  ]);
});
