import { brandNames } from '@/config/appConstants';
import { checkAppBrandName } from '@/utils/brand';
import type { doviks } from './doviks';
import type { pomelin } from './pomelin';
import { tables } from './tables';

type Keys<Table> = { [Section in keyof Table & string]: `${Section}.${keyof Table[Section] & string}` }[keyof Table &
  string];

/** A key that at least one brand's table has, written "section.key". */
export type TextKey = Keys<typeof pomelin> | Keys<typeof doviks>;

type Values = Record<string, string | number>;

const PLACEHOLDER = /\{\{(\w+)\}\}/g;

/** The brand's text under this key, with `{{name}}` replaced by the value of that name. The key itself where the brand has none. */
export const t = (key: TextKey, values: Values = {}): string => {
  const table = tables[checkAppBrandName('pomelin') ? brandNames.pomelin : brandNames.doviks];
  const [section = '', name = ''] = key.split('.');
  const text = table?.[section]?.[name] ?? key;
  return String(text).replace(PLACEHOLDER, (placeholder, value) => String(values[value] ?? placeholder));
};

/** For components: the same lookup. */
export const useTranslation = () => ({ t });
