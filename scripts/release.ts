/** Checks whether a package for the stores can be built. */
import { settings } from '../src/config/settings.ts';
import { standIns } from '../src/config/standIns.ts';

type Platform = 'android' | 'ios';

/** Settings whose defaults suit a release. */
const withDefaults = [
  'BRAND',
  'NONPROD',
  'NETWORKLOG',
  'splashDelay',
  'orderAheadTime',
  'testEnvironmentsUrl',
  'API_VERSION',
  'LOYALTY_API_VERSION',
  'flagsInterval',
  'launchDarklyKindKey',
];
/** Settings for monitoring, experiments, surveys, attribution and replay. The app works without them. */
const optional = /^(splunk|optimizely|Medallia|FeedbackForm|Kochava|Quantum)/;
const forWallets = ['applePayMerchantIdentifier', 'googlePayMerchantId', 'applicationName', 'currency', 'countryCode'];
const forOtherPlatforms = { android: /ios|apple|appStore/i, ios: /android|googlePay|playStore/i };

/** The settings of the app's code that a release needs: all but those listed above. */
const appSettings = (platform: Platform) =>
  Object.keys(settings)
    .filter((name) => !withDefaults.includes(name) && !optional.test(name) && !forOtherPlatforms[platform].test(name))
    .filter((name) => !standIns.wallets || !forWallets.includes(name))
    .map((name) => `EXPO_PUBLIC_${name}`);

const packageSettings = {
  android: ['KEYSTORE', 'KEYSTORE_PASSWORD', 'KEY_ALIAS', 'GOOGLE_MAPS_KEY', 'GOOGLE_SERVICES_FILE'],
  ios: ['APPLE_TEAM_ID'],
};

interface Package {
  brand: string;
  platform: string;
  /** Builds even while development modules stand in for outside services. */
  acceptsStandIns?: boolean;
}

const isPlatform = (name: string): name is Platform => Object.hasOwn(packageSettings, name);

/** The reasons why this package cannot be built. Without this check, the built app would open but could not order. */
export const findProblems = (
  { brand, platform, acceptsStandIns }: Package,
  environment: Readonly<Record<string, string | undefined>>,
): string[] => {
  if (!['pomelin', 'doviks'].includes(brand) || !isPlatform(platform))
    return ['Usage: npm run package pomelin|doviks android|ios'];
  const needed = [
    'BUILD_NUMBER',
    // without it, the app would run any code from that address
    ...(environment.UPDATES_URL ? ['UPDATES_CERTIFICATE'] : []),
    ...packageSettings[platform],
    ...appSettings(platform),
  ];
  const missing = needed.filter((name) => !environment[name]);
  const rejected = acceptsStandIns ? [] : Object.values(standIns);
  return [
    ...(missing.length ? [`A release needs these settings in the environment: ${missing.join(', ')}`] : []),
    ...(rejected.length
      ? [
          `Development modules stand in for ${rejected.join(', ')}: see src/config/standIns.ts. ` +
            'Some services refuse such an app, so nobody can order with it. Most, such as those for crash reports and ' +
            'analytics, just get nothing. ' +
            `To build it anyway: npm run package ${brand} ${platform} anyway`,
        ]
      : []),
  ];
};
