/**
 * The build settings. Nothing else in the app reads `process.env`. Each setting is read by its full name, because the
 * bundler replaces that name with the value. `scripts/settings.ts` has the values for development.
 */

/** An address that begins with "/" is on the page's own origin: journeys serve app and gateway on one port. */
const address = (value: string | undefined, fallback: string) => {
  // Tests for `undefined` alone, so an empty string counts as a setting: it goes on to the next
  // line and means the page's own origin. With `||` or a plain truth test here, a build set to an
  // empty address would silently get the fallback, such as the development gateway of `BASE_URL`.
  // The fallback is returned as it stands and gets no origin. So the two cases differ even where
  // the fallback is empty: without a value `WEB_BASE_URL` is '', but set to an empty string on a
  // web page it is that page's origin.
  if (value === undefined) return fallback;
  // Joins by plain concatenation. An origin has scheme, host and port but no slash at the end, so
  // '/qa' on a page gives the origin followed by '/qa', with one slash between, and '' gives the
  // bare origin. Any other value, such as a full address, is returned unchanged, so a path written
  // without its leading slash gets no origin. Where the platform has no `location`,
  // `globalThis.location` is just undefined, while a bare `location` would throw as this module
  // loads. The prefix is then empty and '/qa' stays '/qa', so such a platform needs full
  // addresses.
  return value === '' || value.startsWith('/') ? `${globalThis.location?.origin ?? ''}${value}` : value;
};

/**
 * Evaluated once, when the module is first imported. Environment values are text: the default
 * 'false' of `NONPROD` and `NETWORKLOG` is a non-empty string and therefore truthy, so compare it
 * as text. `BRAND` uses `||`, so an empty setting also gives 'doviks', while the entries with `??`
 * keep an empty string. That matters for the numbers: `Number('')` is 0, so an empty `splashDelay`
 * means 0 ms instead of 3000, and text that is no number gives NaN. `APPSCAN` has no fallback and
 * can be undefined. A new entry needs the `EXPO_PUBLIC_` prefix, because Expo puts only such
 * variables into the bundle.
 */
export const settings = {
  BRAND: process.env.EXPO_PUBLIC_BRAND || 'doviks',
  NONPROD: process.env.EXPO_PUBLIC_NONPROD ?? 'false',
  NETWORKLOG: process.env.EXPO_PUBLIC_NETWORKLOG ?? 'false',
  /** How long the splash stays after everything is ready, in milliseconds. */
  splashDelay: Number(process.env.EXPO_PUBLIC_splashDelay ?? 3000),
  orderAheadTime: Number(process.env.EXPO_PUBLIC_orderAheadTime ?? 15),

  BASE_URL: address(process.env.EXPO_PUBLIC_BASE_URL, 'https://dev.qv-gateway.example/qa'),
  API_VERSION: process.env.EXPO_PUBLIC_API_VERSION ?? 'v1',
  LOYALTY_API_VERSION: process.env.EXPO_PUBLIC_LOYALTY_API_VERSION ?? 'v1',
  WEB_BASE_URL: address(process.env.EXPO_PUBLIC_WEB_BASE_URL, ''),
  /** One address for all test environments. Without it, each has its own host. */
  testEnvironmentsUrl: address(process.env.EXPO_PUBLIC_testEnvironmentsUrl, ''),
  ipAddress: address(process.env.EXPO_PUBLIC_ipAddress, 'https://dev.qv-gateway.example/qv-utilities/ip'),
  APPSCAN: process.env.EXPO_PUBLIC_APPSCAN,

  flagsUrl: address(process.env.EXPO_PUBLIC_flagsUrl, 'https://flags.qv-gateway.example'),
  /** How often the flags are requested, in milliseconds. */
  flagsInterval: Number(process.env.EXPO_PUBLIC_flagsInterval ?? 30_000),
  launchDarklyKey: process.env.EXPO_PUBLIC_launchDarklyKey ?? '',
  launchDarklyKindKey: process.env.EXPO_PUBLIC_launchDarklyKindKey ?? 'default-app-key',
  configUrl: address(process.env.EXPO_PUBLIC_configUrl, 'https://config.qv-gateway.example'),

  oloBaseUrl: address(process.env.EXPO_PUBLIC_oloBaseUrl, 'https://sandbox.ordering.example'),
  oloiOSClientId: process.env.EXPO_PUBLIC_oloiOSClientId ?? '',
  oloAndroidClientId: process.env.EXPO_PUBLIC_oloAndroidClientId ?? '',
  oloiOSSecretKey: process.env.EXPO_PUBLIC_oloiOSSecretKey ?? '',
  oloAndroidSecretKey: process.env.EXPO_PUBLIC_oloAndroidSecretKey ?? '',
  oloiOSClientIdV2: process.env.EXPO_PUBLIC_oloiOSClientIdV2 ?? '',
  oloAndroidClientIdV2: process.env.EXPO_PUBLIC_oloAndroidClientIdV2 ?? '',
  oloiOSSecretKeyV2: process.env.EXPO_PUBLIC_oloiOSSecretKeyV2 ?? '',
  oloAndroidSecretKeyV2: process.env.EXPO_PUBLIC_oloAndroidSecretKeyV2 ?? '',

  freedompay_auth: address(process.env.EXPO_PUBLIC_freedompay_auth, 'https://test.payments.example/auth'),
  freedompay_cof: address(process.env.EXPO_PUBLIC_freedompay_cof, 'https://test.payments.example/cof'),
  freedompay_cwallet: address(process.env.EXPO_PUBLIC_freedompay_cwallet, 'https://test.payments.example/cwallet'),
  applePayMerchantIdentifier: process.env.EXPO_PUBLIC_applePayMerchantIdentifier ?? '',
  googlePayMerchantId: process.env.EXPO_PUBLIC_googlePayMerchantId ?? '',
  applicationName: process.env.EXPO_PUBLIC_applicationName ?? '',
  currency: process.env.EXPO_PUBLIC_currency ?? '',
  countryCode: process.env.EXPO_PUBLIC_countryCode ?? '',
  appleFacebookConsts_external_source_id: process.env.EXPO_PUBLIC_appleFacebookConsts_external_source_id ?? '',

  botCheckUrl: address(process.env.EXPO_PUBLIC_botCheckUrl, 'https://botcheck.example'),
  projectId: process.env.EXPO_PUBLIC_projectId ?? 'qv-development',
  iOSSiteKey: process.env.EXPO_PUBLIC_iOSSiteKey ?? '',
  androidSiteKey: process.env.EXPO_PUBLIC_androidSiteKey ?? '',
  iOSApiKey: process.env.EXPO_PUBLIC_iOSApiKey ?? '',
  androidApiKey: process.env.EXPO_PUBLIC_androidApiKey ?? '',
  placesUrl: address(process.env.EXPO_PUBLIC_placesUrl, 'https://places.example'),
  googleMapKeys: process.env.EXPO_PUBLIC_googleMapKeys ?? '',

  appStoreLink: process.env.EXPO_PUBLIC_appStoreLink ?? '',
  playStoreLink: process.env.EXPO_PUBLIC_playStoreLink ?? '',

  splunk_realm: process.env.EXPO_PUBLIC_splunk_realm ?? '',
  splunk_rumAccessToken: process.env.EXPO_PUBLIC_splunk_rumAccessToken ?? '',
  splunk_applicationName: process.env.EXPO_PUBLIC_splunk_applicationName ?? '',
  splunk_deploymentEnvironment: process.env.EXPO_PUBLIC_splunk_deploymentEnvironment ?? '',
  optimizely_sdkKey: process.env.EXPO_PUBLIC_optimizely_sdkKey ?? '',
  MedalliaAPIAndroid: process.env.EXPO_PUBLIC_MedalliaAPIAndroid ?? '',
  MedalliaAPIIos: process.env.EXPO_PUBLIC_MedalliaAPIIos ?? '',
  MedalliaFeedbackFormIdAndroid: process.env.EXPO_PUBLIC_MedalliaFeedbackFormIdAndroid ?? '',
  MedalliaFeedbackFormIdIos: process.env.EXPO_PUBLIC_MedalliaFeedbackFormIdIos ?? '',
  FeedbackFormIdIos: process.env.EXPO_PUBLIC_FeedbackFormIdIos ?? '',
  FeedbackFormIdAndroid: process.env.EXPO_PUBLIC_FeedbackFormIdAndroid ?? '',
  KochavaAndroid: process.env.EXPO_PUBLIC_KochavaAndroid ?? '',
  KochavaIos: process.env.EXPO_PUBLIC_KochavaIos ?? '',
  QuantumSubscription: process.env.EXPO_PUBLIC_QuantumSubscription ?? 'qv',
  QuantumIosUid: process.env.EXPO_PUBLIC_QuantumIosUid ?? '',
  QuantumAndroidUid: process.env.EXPO_PUBLIC_QuantumAndroidUid ?? '',

  reCAPTCHA_privacyPolicy: address(process.env.EXPO_PUBLIC_reCAPTCHA_privacyPolicy, ''),
  reCAPTCHA_termsUrl: address(process.env.EXPO_PUBLIC_reCAPTCHA_termsUrl, ''),
  reCAPTCHA_termsConditions: address(process.env.EXPO_PUBLIC_reCAPTCHA_termsConditions, ''),
  reCAPTCHA_privacyBrandPolicy: address(process.env.EXPO_PUBLIC_reCAPTCHA_privacyBrandPolicy, ''),
  reCAPTCHA_californiaPrivacyNotice: address(process.env.EXPO_PUBLIC_reCAPTCHA_californiaPrivacyNotice, ''),
  reCAPTCHA_doNotSellMyInfo: address(process.env.EXPO_PUBLIC_reCAPTCHA_doNotSellMyInfo, ''),
  reCAPTCHA_finincialDisclosure: address(process.env.EXPO_PUBLIC_reCAPTCHA_finincialDisclosure, ''),
  reCAPTCHA_privacyPolicyGoogle: address(process.env.EXPO_PUBLIC_reCAPTCHA_privacyPolicyGoogle, ''),
  reCAPTCHA_termsUrlGoogle: address(process.env.EXPO_PUBLIC_reCAPTCHA_termsUrlGoogle, ''),
  reCAPTCHA_survey: address(process.env.EXPO_PUBLIC_reCAPTCHA_survey, ''),
  reCAPTCHA_catering: address(process.env.EXPO_PUBLIC_reCAPTCHA_catering, ''),
  reCAPTCHA_faq: address(process.env.EXPO_PUBLIC_reCAPTCHA_faq, ''),
  reCAPTCHA_doviksCopyRightUrl: address(process.env.EXPO_PUBLIC_reCAPTCHA_doviksCopyRightUrl, ''),
};
