/*
 * Opens pages in a new tab and assigns contact addresses to the current one; refused addresses
 * reach `openInApp`, which returns false for them.
 */
import { addressKind } from './addressKind';

export const openInApp = async (address: string): Promise<boolean> => {
  if (addressKind(address) !== 'page') return false;
  globalThis.open?.(address, '_blank', 'noopener');
  return true;
};

export const openExternal = async (address: string): Promise<boolean> => {
  if (addressKind(address) !== 'contact') return openInApp(address);
  // a new tab would stay open and empty
  globalThis.location?.assign(address);
  return true;
};
