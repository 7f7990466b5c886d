import { doviks } from './doviks';
import { pomelin } from './pomelin';

type Table = Record<string, Record<string, string | number>>;
const textsOf = (table: Table) =>
  new Map(
    Object.entries(table).flatMap(([section, texts]) =>
      Object.entries(texts).map(([key, text]) => [`${section}.${key}`, String(text)]),
    ),
  );
const brands = { pomelin: textsOf(pomelin), doviks: textsOf(doviks) };

/** Names with a capital inside, and texts that only code reads. */
const PROPER_NAMES = /reCAPTCHA|FreedomPay|PomCrew/g;
const READ_BY_CODE = ['scan.howItWorksBtn', 'cart.qelcart', 'groupOrder.welcome', 'QELUnFaveModal.removeCartDesc'];
const PLACEHOLDER = /\{\{\w+\}\}/g;
const placeholders = (text = '') => [...new Set(text.match(PLACEHOLDER))].sort().join();

test.each(Object.entries(brands))('%s: no text reads like the name of a key, no placeholder is broken', (_, texts) => {
  const odd = [...texts].filter(([path, text]) => {
    const words = text.replace(PLACEHOLDER, '').replace(PROPER_NAMES, '');
    return !READ_BY_CODE.includes(path) && /[a-z][A-Z]|[a-z]{15}|\bqel|[{}]/.test(words);
  });
  expect(odd).toEqual([]);
});

test('a text has the same placeholders in both brands, and pomelin words all that doviks does', () => {
  const different = [...brands.doviks].filter(([path, text]) => {
    const other = brands.pomelin.get(path);
    return other === undefined || placeholders(other) !== placeholders(text);
  });
  expect(different).toEqual([]);
});
