/*
 * Checks `t` through the real tables, switching the brand between calls and overwriting one text
 * for a while.
 */
import { setBrand } from '@/config/brand';
import { pomelin } from './pomelin';
import { t } from './translate';

test('translates for the current brand, keeps empty texts and inserts values unchanged', () => {
  const [section, key] = ['networkError', 'home'] as const;
  setBrand('pomelin');
  expect(t('bottomNavigationMenus.home')).toBe('home');

  const kept = pomelin[section][key];
  pomelin[section][key] = 'Charge ${{total}} for {{dish}} {{missing}}';
  // In a replacement string, `$&` would insert the matched placeholder; `t` replaces through a
  // function, which leaves it alone. `missing` has no value and stays as written.
  expect(t('networkError.home', { total: '12.50', dish: 'Mango & $& <Lime>' })).toBe(
    'Charge $12.50 for Mango & $& <Lime> {{missing}}',
  );
  pomelin[section][key] = '';
  expect(t('networkError.home')).toBe('');
  pomelin[section][key] = kept;

  setBrand('doviks');
  expect(t('bottomNavigationMenus.home')).toBe('Home');
  // @ts-expect-error: a wrong key does not compile
  expect(t('networkError.nothing')).toBe('networkError.nothing');
});
