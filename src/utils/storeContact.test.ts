/*
 * Exercises the fallback for directions: the first `openURL` call is rejected, later ones succeed,
 * and the last address must be the web link.
 */
import { Linking } from 'react-native';
import { navigateGetDirection } from './storeContact';

test('without a maps app, directions open in the browser', async () => {
  const opened = jest.spyOn(Linking, 'openURL').mockRejectedValueOnce(new Error('No app')).mockResolvedValue();
  expect(await navigateGetDirection({ geoCoordinates: { latitude: 1, longitude: 2 } })).toBe(true);
  expect(opened).toHaveBeenLastCalledWith('https://www.google.com/maps/dir/?api=1&destination=1,2');
});
