/**
 * Checks how `src/` hangs together: which folder imports from which, that both forms of a module are found, and that
 * what a module exports has a reader.
 */
import { existsSync, globSync, readFileSync } from 'node:fs';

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

const misplaced = globSync('src/**/*.{ts,tsx}')
  .filter((file) => !/\.test\.tsx?$/.test(file))
  .flatMap((file) => {
    const [, folder = '', feature] = file.split('/');
    const imports = [...readFileSync(file, 'utf8').matchAll(/from '@\/([\w-]+)\/([\w-]+)/g)];
    return imports
      .filter(([, to = '', toFeature]) =>
        to === 'screens' && folder === 'screens' ? toFeature !== feature : layerOf(to) > layerOf(folder),
      )
      .map(([, to, toFeature]) => `${file}: ${folder}/ must not import from ${to}/${toFeature}`);
  });

// the bundler looks for `x.ts` before `x.web.tsx`
const unseen = globSync('src/**/*.web.{ts,tsx}')
  .filter((file) => !existsSync(file.replace('.web.', '.')))
  .map((file) => `${file}: its other form must have the same ending`);

/** Tables that are kept whole, whichever of their rows is read. */
const WHOLE = /^src\/(config|theme|icons|art)\//;

const EXPORT = /^export (?:const|class|type|interface) (\w+)/gm;
const mentions = new Map<string, number>();
const exported: [file: string, name: string][] = [];
for (const file of globSync('{src,gateway,gallery,e2e,bench}/**/*.{ts,tsx}')) {
  const text = readFileSync(file, 'utf8');
  const isTwin = file.includes('.web.');
  // a browser form exports the same names once more
  for (const word of (isTwin ? text.replace(EXPORT, '') : text).match(/\w+/g) ?? [])
    mentions.set(word, (mentions.get(word) ?? 0) + 1);
  if (isTwin || WHOLE.test(file)) continue;
  for (const [, name = ''] of text.matchAll(EXPORT)) exported.push([file, name]);
}
const unread = exported
  .filter(([, name]) => mentions.get(name) === 1)
  .map(([file, name]) => `${file}: nothing reads ${name}`);

const wrong = [...misplaced, ...unseen, ...unread];
if (wrong.length) {
  console.error(wrong.join('\n'));
  process.exit(1);
}
