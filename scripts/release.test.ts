/*
 * Feeds `findProblems` invented environments. The names it asks for when nothing is set become the
 * complete environment, which later checks change one setting at a time.
 */
import { findProblems } from './release.ts';

const missingSettings = (platform: string, environment = {}) =>
  findProblems({ brand: 'pomelin', platform, acceptsStandIns: true }, environment)[0]?.match(/\w*_\w*|KEYSTORE/g) ?? [];

test.each([
  ['android', ['BUILD_NUMBER', 'KEYSTORE', 'EXPO_PUBLIC_playStoreLink'], ['APPLE_TEAM_ID', 'EXPO_PUBLIC_iOSSiteKey']],
  ['ios', ['APPLE_TEAM_ID', 'EXPO_PUBLIC_appStoreLink'], ['KEYSTORE', 'EXPO_PUBLIC_androidSiteKey']],
])('builds a package for %s only when all settings for ordering and updates are there', (platform, own, others) => {
  const needed = missingSettings(platform);
  const shared = ['EXPO_PUBLIC_BASE_URL', 'EXPO_PUBLIC_oloBaseUrl', 'EXPO_PUBLIC_googleMapKeys'];
  expect(needed).toEqual(expect.arrayContaining([...own, ...shared]));
  for (const name of [...others, 'EXPO_PUBLIC_NONPROD', 'EXPO_PUBLIC_splunk_realm']) expect(needed).not.toContain(name);
  const complete = Object.fromEntries(needed.map((name) => [name, 'set']));
  expect(missingSettings(platform, complete)).toEqual([]);
  // An empty text counts as missing, just like an absent name.
  expect(missingSettings(platform, { ...complete, EXPO_PUBLIC_BASE_URL: '' })).toEqual(['EXPO_PUBLIC_BASE_URL']);
  expect(missingSettings(platform, { ...complete, UPDATES_URL: 'set' })).toEqual(['UPDATES_CERTIFICATE']);

  const pomelin = { brand: 'pomelin', platform };
  expect(findProblems(pomelin, complete)).toEqual([expect.stringMatching(/the bot check.*analytics/)]);
  expect(findProblems({ ...pomelin, acceptsStandIns: true }, complete)).toEqual([]);
});

// The last case has a valid platform, so only its brand is refused. The usage line comes alone,
// before any setting is looked at.
test('rejects an unknown brand or platform', () => {
  for (const wrong of [
    { brand: '', platform: '' },
    { brand: 'pomelin', platform: 'web' },
    { brand: 'ios', platform: 'ios' },
  ])
    expect(findProblems(wrong, {})).toEqual([expect.stringContaining('npm run package')]);
});
