/**
 * Checks which folder of `src/` imports from which, that what only one feature uses stands beside its screens, that both
 * forms of a module are found, and that screens call operations through hooks.
 */
import { existsSync, globSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

/** A folder imports only from those before it here. */
const LAYERS = [
  ['types'],
  ['platform'],
  ['config'],
  ['utils', 'i18n'],
  ['services'],
  ['store'],
  ['hooks'],
  ['theme', 'styles', 'icons', 'art'],
  ['components'],
  ['screens'],
  ['app'],
  ['spare'],
  ['testing'],
];
const layerOf = (folder: string) => LAYERS.findIndex((layer) => layer.includes(folder));

/** The paths below `src/` from which a file imports. */
const importsOf = (file: string) =>
  [...readFileSync(file, 'utf8').matchAll(/(?:from |import |import\()'(@|\.{1,2})\/([^']+)/g)].map(
    ([, root = '', path = '']) => (root === '@' ? path : join(dirname(file), root, path).replace('src/', '')),
  );

const code = globSync('src/**/*.{ts,tsx}').filter((file) => !/\.test\.tsx?$/.test(file));
const misplaced = code.flatMap((file) => {
  const [, folder = '', feature] = file.split('/');
  return importsOf(file)
    .filter((path) => {
      const [to = '', toFeature] = path.split('/');
      return to === 'screens' && folder === 'screens' ? toFeature !== feature : layerOf(to) > layerOf(folder);
    })
    .map((path) => `${file}: ${folder}/ must not import from ${path}`);
});

// what lies directly in `components` is for every page, also if only one uses it today
const uses = code
  .filter((file) => !/^src\/(spare|testing)\//.test(file))
  .flatMap((file) => importsOf(file).map((path) => ({ path, by: file.split('/', 3).join('/') })));
const ofOneFeature = globSync('src/components/*/**/*.{ts,tsx}').flatMap((file) => {
  const users = new Set(uses.filter(({ path }) => file.replace(/\.tsx?$/, '') === `src/${path}`).map(({ by }) => by));
  const [user = ''] = users;
  return users.size === 1 && user.startsWith('src/screens/') ? `${file}: only ${user} uses it; move it there` : [];
});

/** The steps of the cart operations rely on running one after another, which only `cartOperation` ensures. */
const outsideStore = globSync('src/**/*.{ts,tsx}')
  .filter(
    (file) => !file.startsWith('src/store/') && importsOf(file).some((path) => path.startsWith('store/cart/steps/')),
  )
  .map((file) => `${file}: only store/ imports from store/cart/steps; use an operation`);

// the bundler looks for `x.ts` before `x.web.tsx`
const hiddenWebModules = globSync('src/**/*.web.{ts,tsx}')
  .filter((file) => !existsSync(file.replace('.web.', '.')))
  .map((file) => `${file}: its other form must have the same ending`);

// an operation has the same name in its hook
const tables = globSync('src/hooks/*.ts').flatMap((file) =>
  [...readFileSync(file, 'utf8').matchAll(/useOperations\(\{(.*?)\}/gs)].map(([, table = '']) => ({ file, table })),
);
const renamed = tables.flatMap(({ file, table }) =>
  [...table.matchAll(/\w+: .*/g)].map(([entry]) => `${file}: an operation must keep its name: ${entry}`),
);

// only a function that gets `dispatch` may dispatch an operation itself
const operations = new Set([
  ...tables.flatMap(({ table }) => table.match(/\w+/g) ?? []),
  ...globSync('src/store/**/*.ts').flatMap((file) =>
    [...readFileSync(file, 'utf8').matchAll(/export const (\w+) = \w*[oO]peration\b/g)].map(([, name = '']) => name),
  ),
]);
const dispatched = globSync('src/{screens,components}/**/*.{ts,tsx}').flatMap((file) => {
  const code = readFileSync(file, 'utf8');
  const calls = code.includes('useAppDispatch()') ? [...code.matchAll(/dispatch\((\w+)\(/g)] : [];
  return calls
    .filter(([, name = '']) => operations.has(name))
    .map(([, name]) => `${file}: must call ${name} through a hook, see src/hooks/useOperations.ts`);
});

const problems = [...misplaced, ...ofOneFeature, ...outsideStore, ...hiddenWebModules, ...renamed, ...dispatched];
if (problems.length) {
  console.error(problems.join('\n'));
  process.exit(1);
}
