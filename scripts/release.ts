/** What a package for the stores must have before it is built. */
import { settings } from '../src/config/settings.ts';
import { standIns } from '../src/config/standIns.ts';

type Platform = 'android' | 'ios';

/** Their defaults suit a release. */
const usual = [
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
/** Monitoring, experiments, surveys, attribution and replay: an app without them still takes orders. */
const optional = /^(splunk|optimizely|Medallia|FeedbackForm|Kochava|Quantum)/;
const ofWallets = ['applePayMerchantIdentifier', 'googlePayMerchantId', 'applicationName', 'currency', 'countryCode'];
const ofOtherPhones = { android: /ios|apple|appStore/i, ios: /android|googlePay|playStore/i };

/** Every new setting of the app is needed, unless it is listed above. */
const ofTheApp = (platform: Platform) =>
  Object.keys(settings)
    .filter((name) => !usual.includes(name) && !optional.test(name) && !ofOtherPhones[platform].test(name))
    .filter((name) => !standIns.wallets || !ofWallets.includes(name))
    .map((name) => `EXPO_PUBLIC_${name}`);

const ofThePackage = {
  android: ['KEYSTORE', 'KEYSTORE_PASSWORD', 'KEY_ALIAS', 'GOOGLE_MAPS_KEY', 'GOOGLE_SERVICES_FILE'],
  ios: ['APPLE_TEAM_ID'],
};

interface Wish {
  brand: string;
  platform: string;
  /** "anyway" accepts the stand-ins. */
  consent?: string;
}

const isPlatform = (name: string): name is Platform => Object.hasOwn(ofThePackage, name);

/** Why no package is built: otherwise it would open and take no order. */
export const obstacles = (
  { brand, platform, consent }: Wish,
  environment: Readonly<Record<string, string | undefined>>,
): string[] => {
  if (!['pomelin', 'doviks'].includes(brand) || !isPlatform(platform))
    return ['Say which: npm run package pomelin|doviks android|ios'];
  const names = ['BUILD_NUMBER', ...ofThePackage[platform], ...ofTheApp(platform)];
  const missing = names.filter((name) => !environment[name]);
  const left = consent === 'anyway' ? [] : Object.values(standIns);
  return [
    ...(missing.length ? [`A release needs these settings in the environment: ${missing.join(', ')}`] : []),
    ...(left.length
      ? [
          `The real services will reject what still stands in for ${left.join(', ')}: see src/config/standIns.ts. ` +
            `To build all the same: npm run package ${brand} ${platform} anyway`,
        ]
      : []),
  ];
};
