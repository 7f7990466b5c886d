import { obstacles } from './release.ts';

/** The settings that `obstacles` asks for. */
const asked = (platform: string, environment = {}) =>
  obstacles({ brand: 'pomelin', platform, consent: 'anyway' }, environment)[0]?.match(/\w*_\w*|KEYSTORE/g) ?? [];

test.each([
  ['android', ['BUILD_NUMBER', 'KEYSTORE', 'EXPO_PUBLIC_playStoreLink'], ['APPLE_TEAM_ID', 'EXPO_PUBLIC_iOSSiteKey']],
  ['ios', ['APPLE_TEAM_ID', 'EXPO_PUBLIC_appStoreLink'], ['KEYSTORE', 'EXPO_PUBLIC_androidSiteKey']],
])(
  'a package for %s is built once nothing is missing that takes an order or updates the app',
  (platform, own, others) => {
    const needed = asked(platform);
    const shared = ['EXPO_PUBLIC_BASE_URL', 'EXPO_PUBLIC_oloBaseUrl', 'EXPO_PUBLIC_googleMapKeys'];
    expect(needed).toEqual(expect.arrayContaining([...own, ...shared]));
    for (const name of [...others, 'EXPO_PUBLIC_NONPROD', 'EXPO_PUBLIC_splunk_realm'])
      expect(needed).not.toContain(name);
    const complete = Object.fromEntries(needed.map((name) => [name, 'set']));
    expect(asked(platform, complete)).toEqual([]);
    expect(asked(platform, { ...complete, EXPO_PUBLIC_BASE_URL: '' })).toEqual(['EXPO_PUBLIC_BASE_URL']);

    // stand-ins are accepted only on request
    const wish = { brand: 'pomelin', platform };
    expect(obstacles(wish, complete)).toEqual([expect.stringContaining('the bot check')]);
    expect(obstacles({ ...wish, consent: 'anyway' }, complete)).toEqual([]);
  },
);

test('a package is of one brand and for one kind of phone', () => {
  for (const wish of [
    { brand: '', platform: '' },
    { brand: 'pomelin', platform: 'web' },
    { brand: 'ios', platform: 'ios' },
  ])
    expect(obstacles(wish, {})).toEqual([expect.stringContaining('npm run package')]);
});
