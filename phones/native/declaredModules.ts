import { globSync, readFileSync } from 'node:fs';
import type { System } from './device.ts';

interface ModuleDeclaration {
  /** The kind of each member by its name: a class, a function, a value … */
  members: Map<string, string>;
  props: string[];
  events: string[];
}

const sourceFiles = { android: 'expo*/android/src/main/**/*.kt', ios: 'expo*/ios/**/*.swift' };

/** A module's name is written in `Name(…)` or in its annotation, as a string or as a constant. */
const nameIn = (source: string) => {
  const match = /(?:\bName\(|@ExpoModule\(\s*(?:name = )?)("?)(\w+)/.exec(source);
  const [, quote, name] = match ?? [];
  return quote ? name : new RegExp(`\\b${name}\\b.* = "(\\w+)"`).exec(source)?.[1];
};

const memberPattern =
  /\b(AsyncFunction|Function|Property|Constant|Class)\b[^("\n]*\("?(\w+)|@JS[\s\S]*?\b(fun|func|va[lr]) (\w+)/g;

/** What Expo's native modules offer on this system, by module, read from their Kotlin or Swift sources. */
export const declaredModules = (system: System) => {
  const modules = new Map<string, ModuleDeclaration>();
  for (const file of globSync(`node_modules/${sourceFiles[system]}`)) {
    if (/Tests?\//.test(file)) continue;
    const source = readFileSync(file, 'utf8');
    const name = /ModuleDefinition\b|@ExpoModule/.test(source) && nameIn(source);
    if (!name) continue;
    const members = [...source.matchAll(memberPattern)].map(
      ([, kind, name, word, annotated]) => [name ?? annotated ?? '', kind ?? word ?? ''] as const,
    );
    modules.set(name, {
      members: new Map(members),
      props: [...source.matchAll(/\bProp(?:<[^>]*>)?\(\s*"(\w+)"/g)].map(([, prop = '']) => prop),
      events: [...source.matchAll(/\bEvents\(([^)]*)\)/g)].flatMap(
        ([, all = '']) => all.match(/(?<=")\w+(?=")/g) ?? [],
      ),
    });
  }
  return modules;
};
