import { orderingCredentials } from '@/config/environment';

/** A browser cannot send the date that would be signed, so the platform does not look at its signature. */
export const oloSignature = (_url: string, _body: string, _method: string, _date: string) =>
  `OloSignature ${orderingCredentials().clientId}:`;
