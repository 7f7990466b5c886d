import { gatewayBase } from '@/config/environment';
import { settings } from '@/config/settings';

export type Backend = 'gateway' | 'orderingPlatform' | 'cardProcessor' | 'botCheck';

/**
 * Which service an address belongs to; undefined if it is unknown. Outside services are checked first, because in
 * development all services share one host.
 */
export const backendOf = (address: string) => {
  const url = parse(address);
  return url && bases().find(([, base]) => isBelow(url, parse(base)))?.[0];
};

export const pathOf = (address: string) => parse(address)?.pathname ?? '';

const bases = (): [Backend, string][] => [
  ['orderingPlatform', settings.oloBaseUrl],
  ['cardProcessor', settings.freedompay_auth],
  ['cardProcessor', settings.freedompay_cof],
  ['cardProcessor', settings.freedompay_cwallet],
  ['botCheck', settings.botCheckUrl],
  ['gateway', gatewayBase()],
];

const isBelow = (url: URL, base: URL | undefined) =>
  url.origin === base?.origin && `${url.pathname}/`.startsWith(`${base.pathname.replace(/\/$/, '')}/`);

const parse = (address: string) => {
  try {
    return new URL(address);
  } catch {
    return undefined;
  }
};
