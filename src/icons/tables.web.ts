import { useEffect, useSyncExternalStore } from 'react';
import { brandName, checkAppBrandName } from '@/config/brand';
import type { IconTable } from './drawing';

const tables: Record<string, IconTable> = {};
const none: IconTable = {};
const listeners = new Set<() => void>();

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** The brand's icons; none until they are loaded. */
export const useIconTable = () => {
  const table = useSyncExternalStore(subscribe, () => tables[brandName()]);
  useEffect(() => {
    if (!table) void loadIcons().catch((error) => console.warn('No icons', error));
  }, [table]);
  return table ?? none;
};

/** Loads the brand's icons. The first screen has none, so that it appears sooner. */
export const loadIcons = async () => {
  const brand = brandName();
  if (tables[brand]) return;
  const { IconConfig } = await (checkAppBrandName('doviks') ? import('./doviks') : import('./pomelin'));
  tables[brand] = IconConfig;
  for (const listener of listeners) listener();
};
