import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { utf8ToBytes } from '@noble/hashes/utils.js';
import { orderingCredentials } from '@/config/environment';

/**
 * The `Authorization` header for the ordering platform. `body` must be exactly the text that is sent, and `date` the
 * value of the "Date" header.
 */
export const oloSignature = (url: string, body: string, method: string, date: string) => {
  const { clientId, secretKey } = orderingCredentials();
  const contentType = method === 'POST' ? 'application/json' : '';
  const bodyHash = base64(sha256(utf8ToBytes(body)));
  const signedText = [clientId, method, contentType, bodyHash, getSignatureUrl(url), date].join('\n');
  return `OloSignature ${clientId}:${base64(hmac(sha256, utf8ToBytes(secretKey), utf8ToBytes(signedText)))}`;
};

const getSignatureUrl = (url: string) => {
  const { pathname, search } = new URL(url);
  return pathname + search;
};

const base64 = (bytes: Uint8Array) => btoa(String.fromCharCode(...bytes));
