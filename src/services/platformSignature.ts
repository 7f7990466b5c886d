import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { utf8ToBytes } from '@noble/hashes/utils.js';
import { orderingCredentials } from '@/config/environment';

/**
 * The `Authorization` of a call to the ordering platform. `body` is exactly the text that is sent, `date` the value of
 * the header "Date".
 */
export const oloSignature = (url: string, body: string, method: string, date: string) => {
  const { clientId, secretKey } = orderingCredentials();
  const contentType = method === 'POST' ? 'application/json' : '';
  const bodyHash = base64(sha256(utf8ToBytes(body)));
  const signed = [clientId, method, contentType, bodyHash, getSignatureUrl(url), date].join('\n');
  return `OloSignature ${clientId}:${base64(hmac(sha256, utf8ToBytes(secretKey), utf8ToBytes(signed)))}`;
};

/** The path and query, as requested. */
const getSignatureUrl = (url: string) => {
  const { pathname, search } = new URL(url);
  return pathname + search;
};

const base64 = (bytes: Uint8Array) => btoa(String.fromCharCode(...bytes));
