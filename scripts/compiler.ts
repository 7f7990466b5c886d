/** The TypeScript compiler's view of the project in the current folder. */
import type { Expression, Node } from 'typescript/ast';
import { API, CheckFlags, type Symbol as Meaning, SymbolFlags, type Type } from 'typescript/sync';

const root = process.cwd();
export const api = new API({ cwd: root });
const [project] = api.createSnapshot({ openProjects: [`${root}/tsconfig.json`] }).getProjects();
if (!project) throw new Error('There is no tsconfig.json in this folder');
export const { program, checker } = project;

type Symbols = readonly (Meaning | undefined)[];

/** Where each symbol is declared, as comparable texts. Follows imports, and properties that several types share. */
export const declarationsOf = (symbols: Symbols) => {
  const distinct = [...new Set(symbols)].filter((symbol) => symbol !== undefined);
  const imports = distinct.filter(({ flags }) => flags & SymbolFlags.Alias);
  const shared = distinct.filter(({ checkFlags }) => checkFlags & CheckFlags.SyntheticProperty);
  const targets = api.batch(...imports.map((symbol) => checker.getAliasedSymbol.gen(symbol)));
  const parts = api.batch(...shared.map((symbol) => checker.getRootSymbols.gen(symbol)));
  const originals = new Map<Meaning, readonly Meaning[]>([
    ...imports.map((symbol, index) => [symbol, targets.slice(index, index + 1)] as const),
    ...shared.map((symbol, index) => [symbol, parts[index] ?? []] as const),
  ]);
  return symbols.map((symbol) =>
    (symbol ? (originals.get(symbol) ?? [symbol]) : []).flatMap(({ declarations }) =>
      declarations.map(({ path, index }) => `${path}:${index}`),
    ),
  );
};

/** The types of a union. Any other type is its own only part. */
export const unionTypesOf = (types: readonly Type[]) => {
  const unions = types.filter((type) => type.isUnionType());
  const unionTypes = api.batch(...unions.map((union) => union.getTypes.gen()));
  const parts = new Map<Type, readonly Type[]>(unions.map((union, index) => [union, unionTypes[index] ?? []]));
  return types.map((type) => parts.get(type) ?? [type]);
};

/** The values of expressions that can only be certain texts; undefined for all others. */
export const stringValuesOf = (expressions: readonly Node[]) =>
  unionTypesOf(checker.getTypeAtLocation(expressions)).map((parts) =>
    parts.every((part) => part.isStringLiteralType()) ? parts.map(({ value }) => value) : undefined,
  );

/** The fields of each type or, for a union, of all its types, and whether it can have any others. */
export const fieldsOf = (types: readonly (Type | undefined)[]) => {
  const distinct = [...new Set(types)].filter((type) => type !== undefined);
  const parts = unionTypesOf(distinct);
  const all = [...new Set(parts.flat())];
  const fields = api.batch(...all.map((type) => type.getProperties.gen()));
  const anyKey = api.batch(...all.map((type) => type.getStringIndexType.gen()));
  const found = new Map(
    distinct.map((type, index) => {
      const partIndexes = (parts[index] ?? []).map((part) => all.indexOf(part));
      const known = partIndexes.flatMap((partIndex) => fields[partIndex] ?? []);
      return [type, { fields: known, isAny: known.length === 0 || partIndexes.some((index) => anyKey[index]) }];
    }),
  );
  return types.map((type) => type && found.get(type));
};

/**
 * The fields that the code around each expression expects of it, and whether it takes any. Undefined if it expects
 * nothing.
 */
export const expectedFields = (expressions: readonly Node[]) =>
  fieldsOf(api.batch(...expressions.map((node) => checker.getContextualType.gen(node as Expression))));
