import { switchAccessibilityLabel } from './pickupLabels';

test('each way to pick up has its word for screen readers', () => {
  expect(['inside', 'curbside', 'drive thru', 'delivery'].map(switchAccessibilityLabel)).toEqual([
    'inside',
    'curbside',
    'drivethru',
    '',
  ]);
});
