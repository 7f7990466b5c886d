/**
 * Built and tested, but used by nothing yet. Not part of the app's bundle.
 *
 * Translates for the other files in this folder: it also has the texts that the app doesn't show.
 */

import { checkAppBrandName } from '@/config/brand';
import { type KeyOf, type TextKey, t as translate, translateWith } from '@/i18n/translate';
import { doviks } from './doviksTexts';
import { pomelin } from './pomelinTexts';

export const t = (key: TextKey | KeyOf<typeof pomelin>, values?: Record<string, string | number>) => {
  const text = translateWith(checkAppBrandName('pomelin') ? pomelin : doviks, key, values);
  return text === key ? translate(key as TextKey, values) : text;
};

export const useTranslation = () => ({ t });
