import type { TextStyle } from 'react-native';
import type { Theme } from '@/theme/theme';
import { type BrandKey, checkAppBrandName } from '@/utils/brand';

type Rules = Record<string, TextStyle>;
type Part<R extends Rules> = (theme: Theme) => R;
/** A style for each key, which an editor can follow to where it is written. */
type Styles<R extends Rules> = { [Key in keyof R]: TextStyle };

/**
 * The style sheet of a screen or a component, as a function of the theme: what both brands share, and what each lays
 * over it or adds. Every brand has every key, so a screen can read any; one that a brand hides has `display: 'none'`.
 */
export const sheet = <Both extends Rules, Doviks extends Rules = Both, Pomelin extends Rules = Both>(
  both: Part<Both>,
  brands: { doviks?: Part<Doviks>; pomelin?: Part<Pomelin> } = {},
) => {
  type Sheet = Styles<Both> & Styles<Doviks> & Styles<Pomelin>;
  const made = new WeakMap<Theme, Partial<Record<BrandKey, Sheet>>>();

  const make = (theme: Theme, brand: BrandKey) => {
    const shared = both(theme);
    const own: Rules = brands[brand]?.(theme) ?? {};
    const others = brands[brand === 'doviks' ? 'pomelin' : 'doviks']?.(theme) ?? {};
    const styles: Rules = {};
    for (const key of new Set([...Object.keys(shared), ...Object.keys(own), ...Object.keys(others)]))
      styles[key] = { ...shared[key], ...own[key] };
    return styles as Sheet;
  };

  return (theme: Theme) => {
    const brand = checkAppBrandName('doviks') ? 'doviks' : 'pomelin';
    const sheets = made.get(theme) ?? {};
    made.set(theme, sheets);
    sheets[brand] ??= make(theme, brand);
    return sheets[brand];
  };
};
