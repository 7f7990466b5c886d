import { platformName } from '@/platform/device';
import { brandName, checkAppBrandName } from './brand';
import { settings } from './settings';
import { standIns } from './standIns';

/** The test environments, by the id that the developer menu stores. */
export const environments = {
  trnldev: { label: 'Tarnel Dev', host: 'trnldev' },
  trnlqa: { label: 'Tarnel QA', host: 'trnlqa' },
  qeqa: { label: 'ORV QA', host: 'qeqa' },
  qeuat: { label: 'ORV UAT', host: 'qeuat' },
  sandbox: { label: 'ORV Sandbox', host: 'sandbox' },
  stag: { label: 'ORV Staging', host: 'dev' },
} as const;

export type EnvironmentId = keyof typeof environments;
type Service =
  'location' | 'user' | 'cart' | 'order' | 'auth' | 'menu' | 'payment' | 'content' | 'notification' | 'rewards';
type Credentials = { clientId: string; secretKey: string };

const isEnvironment = (id: string): id is EnvironmentId => Object.hasOwn(environments, id);

/** Undefined in a release: the services of the build. */
let environment: EnvironmentId | undefined;
let loyaltyVersion = settings.LOYALTY_API_VERSION;
let usesSecondCredentials = false;

/** Uses the services of a test environment. An unknown id selects the first one. */
export const setEnvironment = (id: string) => {
  environment = isEnvironment(id) ? id : 'trnldev';
  loyaltyVersion = settings.API_VERSION;
};

/** The address with which those of all our services begin. */
export const gatewayBase = () => {
  if (!environment) return settings.BASE_URL;
  const host = settings.testEnvironmentsUrl || `https://${environments[environment].host}.qv-gateway.example`;
  return environment === 'stag' ? `${host}/ps` : host;
};

/** The address with which those of one service begin. Staging has no version in its paths. */
export const serviceBase = (service: Service) => {
  const version = service === 'rewards' ? loyaltyVersion : settings.API_VERSION;
  return environment === 'stag' ? `${gatewayBase()}/${service}` : `${gatewayBase()}/${version}/${service}`;
};

/** The web site. Invitations to a group order link to it. */
export const webBase = () =>
  environment
    ? `https://${environments[environment].host}-web.qv-gateway.example`
    : settings.WEB_BASE_URL || `https://${brandName()}.example`;

/**
 * The grill brand uses version 2 of the loyalty service. Until its new programme starts, it also has other credentials
 * at the ordering platform.
 */
export const setLoyaltyVersion = (isNewLoyalty: boolean) => {
  const isGrill = checkAppBrandName('doviks');
  if (isGrill) loyaltyVersion = 'v2';
  else if (loyaltyVersion !== 'v2') loyaltyVersion = settings.LOYALTY_API_VERSION;
  usesSecondCredentials = isGrill && !isNewLoyalty;
};

export const orderingCredentials = (): Credentials => {
  if (platformName === 'ios') {
    return usesSecondCredentials
      ? { clientId: settings.oloiOSClientIdV2, secretKey: settings.oloiOSSecretKeyV2 }
      : { clientId: settings.oloiOSClientId, secretKey: settings.oloiOSSecretKey };
  }
  return usesSecondCredentials
    ? { clientId: settings.oloAndroidClientIdV2, secretKey: settings.oloAndroidSecretKeyV2 }
    : { clientId: settings.oloAndroidClientId, secretKey: settings.oloAndroidSecretKey };
};

/** Whether guests can use an outside service: its stand-in works only in development. */
export const isServiceAvailable = (service: 'wallets' | 'facebook') =>
  settings.NONPROD === 'true' || !standIns[service];
