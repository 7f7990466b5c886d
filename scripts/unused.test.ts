/*
 * Runs `unused.ts` on small invented projects and compares its messages with the expected ones,
 * order included. A project is a map from path to source text, and the paths matter: exports are
 * looked for under `src/`, while reads in tests, `gallery/` and `src/spare/` don't count. Messages
 * follow the program's list of files, not the map, and those about options come last.
 */
import { checkFiles } from './checkFiles';

/**
 * Nothing imports `start`, so it would be reported wherever a project has it. The filter goes by
 * text and also hides names that merely begin with `start`, so don't use such names here.
 */
const findUnused = (files: Record<string, string>) =>
  checkFiles('unused.ts', files).filter((line) => !line.includes('nothing uses start'));

/**
 * Reads in `code` count although nothing calls `start`, because the search walks through whole
 * files.
 */
const app = (code: string) => `export const start = () => { ${code} };`;

// `b` is imported twice, but only from places that don't count. `c` is spared by the words that
// open its comment.
test('finds exports that only tests, the gallery or spare parts use', () => {
  const use = "import { b } from '../utils/a'; b();";
  expect(
    findUnused({
      'src/utils/a.ts': `export const a = () => 1; export const b = () => 2;
        /** For tests: forgets everything. */
        export const c = () => 3;`,
      'src/utils/a.test.ts': "import { a } from './a'; a();",
      'src/spare/a.ts': use,
      'gallery/a.ts': "import { b } from '../src/utils/a'; b();",
    }),
  ).toEqual(['src/utils/a.ts: nothing uses a', 'src/utils/a.ts: nothing uses b']);
});

// `key` can only be `one` or `two`, so `byKey[key]` leaves `three` unread. The rest pattern reads
// `whole.y`, but `area` expects only `width`, which leaves `given.depth`.
test('finds entries of tables that nothing reads, by name or by key', () => {
  expect(
    findUnused({
      'src/config/tables.ts': `export const sizes = { small: 1, large: 2 };
        export const byKey = { one: 1, two: 2, three: 3 };
        export const whole = { x: 1, y: 2 };
        export const given = { width: 1, depth: 2 };`,
      'src/app/start.ts': `import { byKey, given, sizes, whole } from '../config/tables';
        const area = ({ width }: { width: number }) => width;
        const keys = ['one', 'two'] as const;
        ${app('const { x, ...rest } = whole; return [sizes.small, keys.map((key) => byKey[key]), x, rest, area(given)];')}`,
    }),
  ).toEqual([
    'src/config/tables.ts: nothing uses sizes.large',
    'src/config/tables.ts: nothing uses byKey.three',
    'src/config/tables.ts: nothing uses given.depth',
  ]);
});

// Assigning `cart.isOpen = true` is no read. `CartState` is checked without being exported,
// because it is an interface under `src/store/` whose name ends in `State`.
test("finds fields of the store's state that are only written, and results of hooks that nothing reads", () => {
  expect(
    findUnused({
      'src/store/cart.ts': `interface CartState { lines: string[]; isOpen: boolean }
        export const cart: CartState = { lines: [], isOpen: false };`,
      'src/hooks/useCart.ts': `import { cart } from '../store/cart';
        export const useCart = () => { cart.isOpen = true; return { lines: cart.lines, clear: () => { cart.lines = [] } }; };`,
      'src/app/start.ts': `import { useCart } from '../hooks/useCart'; ${app('return useCart().lines;')}`,
    }),
  ).toEqual(['src/hooks/useCart.ts: nothing uses useCart.clear', 'src/store/cart.ts: nothing uses CartState.isOpen']);
});

// A text's key is its path after the first dot: `pomelin.cart.empty` needs the string
// `cart.empty`, and passing `pomelin` as a whole doesn't replace it.
test('finds texts whose keys are written nowhere, and rules of style sheets', () => {
  expect(
    findUnused({
      'src/i18n/pomelin.ts': "export const pomelin = { cart: { title: 'Cart', empty: 'Nothing' } };",
      'src/styles/cart.ts': `const sheet = <T>(rules: () => T) => rules();
        export const cartStyles = sheet(() => ({ page: { flex: 1 }, row: { flex: 2 } }));`,
      'src/app/start.ts': `import { pomelin } from '../i18n/pomelin'; import { cartStyles } from '../styles/cart';
        ${app("return [pomelin, 'cart.title', cartStyles.page];")}`,
    }),
  ).toEqual([
    'src/i18n/pomelin.ts: nothing uses pomelin.cart.empty',
    'src/styles/cart.ts: nothing uses cartStyles.row',
  ]);
});

// `Large` and `Small` hand `icon` on to `Card`, which doesn't count, and the elements that set
// `note` and `icon` themselves are in a test and a spare part. `title` counts through the spread
// `texts`, and `index` because `Row` is passed as a value.
test('finds options of components that nothing passes, even if components hand them on to each other', () => {
  expect(
    findUnused({
      'src/types/jsx.d.ts': `declare namespace JSX {
        interface ElementChildrenAttribute { children: unknown }
        interface IntrinsicElements { p: { children?: unknown } }
      }`,
      'src/components/Card.tsx': `export interface CardProps { title?: string; note?: string; icon?: string; size?: number }
        export const Card = (props: CardProps) => <p>{props.title}{props.note}{props.icon}{props.size}</p>;
        export const Large = ({ size, ...props }: CardProps) => <Card {...props} size={size} />;
        export const Small = (props: Pick<CardProps, 'icon' | 'title'>) => <Card title={props.title} icon={props.icon} />;`,
      'src/components/Row.tsx': `export const Row = ({ index }: { index?: number; children?: unknown }) => <p>{index}</p>;
        export const List = ({ render }: { render: (row: { index: number }) => unknown }) => <p>{render({ index: 1 })}</p>;`,
      'src/components/Card.test.tsx': "import { Card } from './Card'; export const card = <Card note='' />;",
      'src/spare/card.tsx': "import { Large } from '../components/Card'; export const card = <Large icon='' />;",
      'src/app/start.tsx': `import { Large, Small } from '../components/Card'; import { List, Row } from '../components/Row';
        const texts = { title: 'Hello' };
        ${app('return [<Large size={1} />, <Small {...texts} />, <Row />, <List render={Row} />];')}`,
    }),
  ).toEqual(['src/components/Card.tsx: nothing passes Card.note', 'src/components/Card.tsx: nothing passes Card.icon']);
});
