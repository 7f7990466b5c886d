/*
 * Checks the wording of both brands' tables, each merged with its spare texts into one map from
 * "section.key" to text. Each test collects the offending entries and expects none, so a failure
 * prints the paths at fault.
 */
import { doviks as spareDoviks } from '@/spare/doviksTexts';
import { pomelin as sparePomelin } from '@/spare/pomelinTexts';
import { doviks } from './doviks';
import { pomelin } from './pomelin';

type Table = Record<string, Record<string, string | number>>;
/**
 * If two tables share a path, the later one wins, so a spare text would replace the main one.
 */
const textsOf = (...tables: Table[]) =>
  new Map(
    tables
      .flatMap(Object.entries<Table[string]>)
      .flatMap(([section, texts]) => Object.entries(texts).map(([key, text]) => [`${section}.${key}`, String(text)])),
  );
const brands = { pomelin: textsOf(pomelin, sparePomelin), doviks: textsOf(doviks, spareDoviks) };

/** These names are written like keys. The texts below are never shown. */
const PROPER_NAMES = /reCAPTCHA|FreedomPay|PomCrew/g;
const NOT_SHOWN = ['scan.howItWorksBtn', 'cart.qelcart', 'groupOrder.welcome', 'QELUnFaveModal.removeCartDesc'];
const PLACEHOLDER = /\{\{\w+\}\}/g;
/**
 * Order and repetition don't count: "{{b}} {{a}} {{a}}" gives "{{a}},{{b}}", and a text without
 * placeholders gives an empty string.
 */
const placeholders = (text = '') => [...new Set(text.match(PLACEHOLDER))].sort().join();

test.each(Object.entries(brands))('%s: no text looks like a key or has a broken placeholder', (_, texts) => {
  const odd = [...texts].filter(([path, text]) => {
    // Whole placeholders and proper names go first, since "FreedomPay" has a capital after a small
    // letter, like a key. A brace that is left over belongs to a broken placeholder.
    const words = text.replace(PLACEHOLDER, '').replace(PROPER_NAMES, '');
    return !NOT_SHOWN.includes(path) && /[a-z][A-Z]|[a-z]{15}|\bqel|[{}]/.test(words);
  });
  expect(odd).toEqual([]);
});

test.each(Object.entries(brands))('%s: lines break only after a sentence or a comma', (_, texts) => {
  expect([...texts].filter(([, text]) => /[^.,!?:]\n|\n /.test(text))).toEqual([]);
});

test('both brands have all texts, with the same placeholders', () => {
  // The union of both key sets, so that a text absent from either brand is found.
  const paths = new Set([...brands.doviks.keys(), ...brands.pomelin.keys()]);
  const different = [...paths].filter((path) => {
    const [one, other] = [brands.doviks.get(path), brands.pomelin.get(path)];
    return one === undefined || other === undefined || placeholders(one) !== placeholders(other);
  });
  expect(different).toEqual([]);
});

test.each([
  // "Dovik Monday" is the name of a deal
  ['pomelin', /dovik(?! monday)/i],
  ['doviks', /pomelin|pomcrew/i],
] as const)('%s: no text names the other brand', (brand, other) => {
  expect([...brands[brand]].filter(([, text]) => other.test(text))).toEqual([]);
});
