import type { TextStyle } from 'react-native';
import { type BrandKey, checkAppBrandName } from '@/config/brand';
import type { Theme } from '@/theme/theme';

type Rules = Record<string, TextStyle>;
type StyleFunction<R extends Rules> = (theme: Theme) => R;
/** Keeps the link from a style’s use to its definition, for editors and for `scripts/unused.ts`. */
type Styles<R extends Rules> = { [Key in keyof R]: TextStyle };

/**
 * Makes the style sheet of a screen or a component, as a function of the theme. `both` has the styles of both brands;
 * `brands` changes them for one brand or adds others. A screen can use every style in both brands: one that a brand
 * hides has `display: 'none'`.
 */
export const sheet = <Both extends Rules, Doviks extends Rules = Both, Pomelin extends Rules = Both>(
  both: StyleFunction<Both>,
  brands: { doviks?: StyleFunction<Doviks>; pomelin?: StyleFunction<Pomelin> } = {},
) => {
  type Sheet = Styles<Both> & Styles<Doviks> & Styles<Pomelin>;
  const sheetsByTheme = new WeakMap<Theme, Partial<Record<BrandKey, Sheet>>>();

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
    const sheets = sheetsByTheme.get(theme) ?? {};
    sheetsByTheme.set(theme, sheets);
    sheets[brand] ??= make(theme, brand);
    return sheets[brand];
  };
};
