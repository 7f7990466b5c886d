/** The legal and help pages, by their names at the gateway. */
const webPages = {
  privacyPolicy: 'privacy-policy',
  termsUrl: 'terms-of-the-rewards-program',
  termsConditions: 'terms-and-conditions',
  privacyBrandPolicy: 'privacy-policy',
  californiaPrivacyNotice: 'california-privacy-notice',
  doNotSellMyInfo: 'do-not-sell-my-info',
  finincialDisclosure: 'responsible-disclosure',
  privacyPolicyGoogle: 'privacy-policy-of-the-bot-check',
  termsUrlGoogle: 'terms-of-the-bot-check',
  survey: 'contact-us',
  catering: 'catering',
  faq: 'frequently-asked-questions',
  doviksCopyRightUrl: 'copyright-and-licensing',
};

/**
 * The settings of a development build, as the environment variables that the bundler reads. `gateway` is the local
 * gateway's address. If it is empty, the app calls the server that its page came from.
 */
export const developmentSettings = (gateway: string, brand = process.env.BRAND ?? 'doviks') =>
  Object.fromEntries(
    Object.entries({
      BRAND: brand,
      NONPROD: 'true',
      NETWORKLOG: 'true',
      splashDelay: '0',
      BASE_URL: gateway,
      testEnvironmentsUrl: gateway,
      API_VERSION: 'v1',
      LOYALTY_API_VERSION: 'v1',
      WEB_BASE_URL: gateway,
      APPSCAN: `${brand}-app-scan-v2`,
      ipAddress: `${gateway}/ip`,
      flagsUrl: `${gateway}/flags`,
      flagsInterval: '1000',
      configUrl: `${gateway}/config`,
      oloBaseUrl: `${gateway}/olo`,
      oloiOSClientId: 'dev-client',
      oloAndroidClientId: 'dev-client',
      oloiOSClientIdV2: 'dev-client',
      oloAndroidClientIdV2: 'dev-client',
      oloiOSSecretKey: 'dev-secret',
      oloAndroidSecretKey: 'dev-secret',
      oloiOSSecretKeyV2: 'dev-secret',
      oloAndroidSecretKeyV2: 'dev-secret',
      freedompay_auth: `${gateway}/wallet`,
      freedompay_cof: `${gateway}/wallet`,
      freedompay_cwallet: `${gateway}/wallet`,
      botCheckUrl: `${gateway}/assess/v1`,
      placesUrl: `${gateway}/geo`,
      projectId: 'dev',
      iOSSiteKey: 'dev',
      androidSiteKey: 'dev',
      iOSApiKey: 'dev',
      androidApiKey: 'dev',
      googleMapKeys: 'dev',
      launchDarklyKey: 'dev',
      ...Object.fromEntries(
        Object.entries(webPages).map(([name, page]) => [`reCAPTCHA_${name}`, `${gateway}/page/${page}`]),
      ),
    }).map(([name, value]) => [`EXPO_PUBLIC_${name}`, value]),
  );
