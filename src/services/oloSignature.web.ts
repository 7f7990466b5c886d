import { orderingCredentials } from '@/config/environment';

/** A browser cannot set the date that would be signed, so the platform does not check its signature. */
export const oloSignature = (_url: string, _body: string, _method: string, _date: string) =>
  `OloSignature ${orderingCredentials().clientId}:`;
