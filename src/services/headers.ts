import { PixelRatio } from 'react-native';
import { brandName } from '@/config/brand';
import { sessionValues } from '@/config/sessionValues';
import { settings } from '@/config/settings';
import { deviceInfo, platformName } from '@/platform/device';
import { type Backend, pathOf } from './backend';
import { defenceHeaders } from './botDefence';
import { oloSignature } from './oloSignature';

export type Headers = Record<string, string>;

export interface HttpRequest extends RequestOptions {
  method: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
  url: string;
  body?: object;
}

export interface RequestOptions {
  /** Used if there is no session, or if the service is not one of ours. */
  token?: string;
  /** The token of a bot check made for this request. */
  botCheckToken?: string;
  botCheckAction?: string;
  /** In milliseconds; replaces the service's default. */
  timeout?: number;
}

/** The headers of a request. Each service gets only what it needs. */
export const getHeaders = async (backend: Backend, request: HttpRequest): Promise<Headers> => ({
  ...(await backendHeaders(backend, request)),
  ...(await defenceHeaders(request.url)),
});

const backendHeaders = async (backend: Backend, request: HttpRequest): Promise<Headers> => {
  if (backend === 'cardProcessor') return { ...(request.body && CONTENT_TYPE), ...authorizationHeader(request.token) };
  if (backend === 'botCheck') return JSON_HEADERS;
  if (backend === 'orderingPlatform') return orderingPlatformHeaders(request);
  return {
    ...JSON_HEADERS,
    'X-ORVALIS-BRAND': brandName(),
    'X-ORVALIS-APP': platformName === 'ios' ? 'ios' : 'android',
    'X-ORVALIS-APP-V': settings.API_VERSION,
    'X-ORVALIS-APP-DEVICEID': await getDeviceID(),
    'X-ORVALIS-APP-CLIENTIP': sessionValues.deviceIpAddress,
    'x-orvalis-user-agent': await userAgent(),
    ...botCheckHeaders(request),
    ...platformVersionHeader(request.url),
    ...authorizationHeader(request.token),
  };
};

/**
 * Removes characters that headers cannot contain. They can come from a phone's name, and would make the request fail.
 */
export const removeForbiddenCharacters = (headers: Headers): Headers =>
  Object.fromEntries(Object.entries(headers).map(([name, value]) => [name, value.replace(/[^ -~]/g, '')]));

/** Without this header the body would be sent as plain text. */
const CONTENT_TYPE = { 'Content-Type': 'application/json' };
const JSON_HEADERS = { Accept: 'application/json', ...CONTENT_TYPE };

const authorizationHeader = (token?: string): Headers => (token ? { Authorization: `Bearer ${token}` } : {});

const botCheckHeaders = ({ botCheckToken, botCheckAction = '' }: HttpRequest): Headers =>
  botCheckToken ? { 'x-orvalis-recaptcha': botCheckToken, 'x-orvalis-recaptcha-action': botCheckAction } : {};

/** The staging environment has no version in its paths. */
const platformVersionHeader = (url: string): Headers =>
  `${pathOf(url)}/`.includes('/ps/') ? { 'x-orvalis-platform-v': sessionValues.versionRemoteConfigId || 'v1' } : {};

/** Browsers set "Date" and "User-Agent" themselves, and the platform does not check their signature. */
const orderingPlatformHeaders = async ({ method, url, body }: HttpRequest): Promise<Headers> => {
  const date = new Date().toUTCString();
  return {
    ...JSON_HEADERS,
    'X-Device-Id': await getDeviceID(),
    Authorization: oloSignature(url, body ? JSON.stringify(body) : '', method, date),
    ...(platformName === 'web' ? {} : { Date: date, 'User-Agent': userAgentOLO() }),
  };
};

const userAgentOLO = () => `${platformName}/${brandName()}/${settings.API_VERSION}`;

const getDeviceID = async () => sessionValues.deviceId || (await deviceInfo()).uniqueId;

/** "QvPomelin/1.4.0.212/212(Android;brand;model;15;xhdpi)" */
const userAgent = async () => {
  const { version, readableVersion, bundleId, brand, model, systemVersion } = await deviceInfo();
  const device =
    platformName === 'ios'
      ? [model, 'iOS', systemVersion, PixelRatio.get()]
      : ['Android', brand, model, systemVersion, density()];
  const app = [bundleId.split('.').at(-1), readableVersion, readableVersion.slice(version.length + 1)].join('/');
  return `${app}(${device.join(';')})`;
};

const DENSITIES: Record<number, string> = { 1: 'mdpi', 1.5: 'hdpi', 2: 'xhdpi', 3: 'xxhdpi', 3.5: 'xxxhdpi' };
const density = () => DENSITIES[PixelRatio.get()] ?? 'hdpi';
