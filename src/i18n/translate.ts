import { brandNames } from '@/config/appConstants';
import { checkAppBrandName } from '@/config/brand';
import type { pomelin } from './pomelin';
import { type TextTable, textTables } from './tables';

/** The keys of a table, each written "section.key". */
export type KeyOf<T> = { [Section in keyof T & string]: `${Section}.${keyof T[Section] & string}` }[keyof T & string];

/** The key of a text. Both brands have the same ones. */
export type TextKey = KeyOf<typeof pomelin>;

type Values = Record<string, string | number>;

const PLACEHOLDER = /\{\{(\w+)\}\}/g;

/** The brand's text for a key, with `{{name}}` replaced by that value. If the brand has no text, the key. */
export const t = (key: TextKey, values?: Values): string =>
  translateWith(textTables[checkAppBrandName('pomelin') ? brandNames.pomelin : brandNames.doviks], key, values);

export const translateWith = (table: TextTable | undefined, key: string, values: Values = {}) => {
  const [section = '', name = ''] = key.split('.');
  const text = table?.[section]?.[name] ?? key;
  return String(text).replace(PLACEHOLDER, (placeholder, value) => String(values[value] ?? placeholder));
};

/** `t`, for components. */
export const useTranslation = () => ({ t });
