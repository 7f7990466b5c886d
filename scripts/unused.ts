/**
 * Finds what the app doesn't use: exports, entries of exported tables, and fields of the store's state. Tests, the
 * gallery and `src/spare/` don't count as use. An export that only tests need has a comment that begins "For tests".
 *
 * An entry is used if code reads it by name or by a key of its table, or passes the table on as another type that has
 * it. Texts and icons are called by strings: these must be written somewhere.
 */
import { relative } from 'node:path';
import * as ts from 'typescript/ast';
import { API, CheckFlags, type Symbol as Meaning, SymbolFlags, type Type } from 'typescript/sync';

const OUTSIDE = /\.test\.tsx?$|^(src\/(testing|spare)|gallery|bench|e2e|phones)\//;
const CALLED_BY_STRING = /^src\/(i18n|icons)\/(doviks|pomelin|commonIcons)\.ts$/;

const root = process.cwd();
const api = new API({ cwd: root });
const [project] = api.createSnapshot({ openProjects: [`${root}/tsconfig.json`] }).getProjects();
if (!project) throw new Error('There is no tsconfig.json here');
const { program, checker } = project;
const sources = program
  .getRootFileNames()
  .filter((path) => !OUTSIDE.test(relative(root, path)))
  .flatMap((path) => program.getSourceFile(path) ?? []);

type Parts = Partial<Record<'name' | 'propertyName' | 'initializer' | 'type' | 'expression' | 'body', ts.Node>>;
const partsOf = (node: ts.Node) => node as Parts;
const textOf = (node?: ts.Node) => (node as { text?: string } | undefined)?.text ?? '';

/** An export, or an entry of one that is a table, a type or a style sheet. */
interface Item {
  file: string;
  path: string;
  name: ts.Node;
  entries: Item[];
  /** Where the entries are written. */
  table?: ts.Node;
}
const items: Item[] = [];

const addItem = (file: string, path: string, name: ts.Node, value?: ts.Node) => {
  const item: Item = { file, path, name, entries: [] };
  items.push(item);
  for (const entry of entriesIn(value)) {
    const { name = entry, initializer, type } = partsOf(entry);
    item.table = entry.parent;
    if (textOf(name)) item.entries.push(addItem(file, `${path}.${textOf(name)}`, name, initializer ?? type));
  }
  return item;
};

const entriesIn = (value?: ts.Node): readonly ts.Node[] => {
  if (!value || ts.isArrowFunction(value)) return [];
  if (ts.isObjectLiteralExpression(value)) return value.properties;
  if (ts.isInterfaceDeclaration(value) || ts.isTypeLiteralNode(value)) return value.members;
  if (ts.isCallExpression(value)) return textOf(value.expression) === 'sheet' ? value.arguments.flatMap(rulesIn) : [];
  return entriesIn(partsOf(value).expression);
};

/** The names of the rules that a style sheet's functions return: one function for both brands, and one for each. */
const rulesIn = (value?: ts.Node): readonly ts.Node[] => {
  if (!value) return [];
  if (ts.isBlock(value)) return value.statements.filter(ts.isReturnStatement).flatMap(rulesIn);
  if (!ts.isObjectLiteralExpression(value)) return rulesIn(partsOf(value).body ?? partsOf(value).expression);
  return value.properties.flatMap((entry) => {
    const { name, initializer } = partsOf(entry);
    return initializer && ts.isArrowFunction(initializer) ? rulesIn(initializer) : (name ?? []);
  });
};

/** What a statement declares: `const { a, b } = slice.actions` declares two things. */
const declaredBy = (statement: ts.Statement): readonly ts.Node[] =>
  ts.isVariableStatement(statement)
    ? statement.declarationList.declarations.flatMap((declaration): readonly ts.Node[] =>
        ts.isObjectBindingPattern(declaration.name) ? declaration.name.elements : [declaration],
      )
    : [statement];

for (const source of sources) {
  const file = relative(root, source.fileName);
  // a browser form has the exports of the form for phones
  if (!file.startsWith('src/') || file.includes('.web.')) continue;
  for (const statement of source.statements) {
    const isForTests = source.text.slice(statement.pos, statement.getStart(source)).includes('/** For tests');
    for (const declared of isForTests ? [] : declaredBy(statement)) {
      const { name, type, initializer } = partsOf(declared);
      const isExported = ts.getCombinedModifierFlags(declared as ts.Declaration) & ts.ModifierFlags.Export;
      const isState = ts.isInterfaceDeclaration(declared) && /^src\/store\/.*State$/.test(`${file}/${textOf(name)}`);
      if (name && (isState || isExported))
        addItem(file, textOf(name), name, isState ? declared : type ? undefined : initializer);
    }
  }
}

const names = new Set(items.map(({ name }) => textOf(name)));
const mentions: ts.Node[] = [];
const destructured: ts.BindingElement[] = [];
const keyed: ts.ElementAccessExpression[] = [];
const passed: ts.Node[] = [];
const strings = new Set<string>();
const templates: ts.Node[] = [];

const isMention = (node: ts.Node, { parent } = node) => {
  if (partsOf(parent).name !== node) return true;
  if (!ts.isPropertyAccessExpression(parent)) return ts.isImportSpecifier(parent) || isShorthand(node);
  const { parent: outer } = parent;
  const isAssigned = ts.isBinaryExpression(outer) && outer.left === parent;
  return !isAssigned || outer.operatorToken.kind !== ts.SyntaxKind.EqualsToken;
};
const isShorthand = ({ parent }: ts.Node) => ts.isShorthandPropertyAssignment(parent);
/** Whether an expression gives its value away, instead of being read from, called or taken apart. */
const isPassed = (node: ts.Node, { parent } = node) =>
  (ts.isIdentifier(node) || ts.isPropertyAccessExpression(node) || ts.isCallExpression(node)) &&
  (partsOf(parent).expression !== node || ts.isJsxExpression(parent) || ts.isSpreadAssignment(parent)) &&
  (partsOf(parent).name !== node || isShorthand(node)) &&
  !ts.isVariableDeclaration(parent);

const search = (node: ts.Node): void => {
  if (ts.isIdentifier(node) && names.has(node.text) && isMention(node)) mentions.push(node);
  if (ts.isBindingElement(node) && names.has(textOf(node.propertyName ?? node.name))) destructured.push(node);
  if (ts.isElementAccessExpression(node)) keyed.push(node);
  if (ts.isTemplateExpression(node)) templates.push(node);
  if (ts.isStringLiteral(node) || ts.isNoSubstitutionTemplateLiteral(node)) {
    if (partsOf(node.parent).name !== node) strings.add(node.text);
  }
  if (node.parent && isPassed(node)) passed.push(node);
  node.forEachChild(search);
};
sources.forEach(search);

/** Where symbols are declared, also those behind an import, or behind a property that several types share. */
const placesOf = (symbols: readonly (Meaning | undefined)[]) => {
  const distinct = [...new Set(symbols)].filter((symbol) => symbol !== undefined);
  const aliases = distinct.filter(({ flags }) => flags & SymbolFlags.Alias);
  const shared = distinct.filter(({ checkFlags }) => checkFlags & CheckFlags.SyntheticProperty);
  const targets = api.batch(...aliases.map((alias) => checker.getAliasedSymbol.gen(alias)));
  const parts = api.batch(...shared.map((property) => checker.getRootSymbols.gen(property)));
  const originals = new Map<Meaning | undefined, readonly Meaning[]>([
    ...aliases.map((alias, index) => [alias, targets.slice(index, index + 1)] as const),
    ...shared.map((property, index) => [property, parts[index] ?? []] as const),
  ]);
  return symbols.map((symbol) =>
    (originals.get(symbol) ?? (symbol ? [symbol] : [])).flatMap(({ declarations }) =>
      declarations.map(({ path, index }) => `${path}:${index}`),
    ),
  );
};

const itemAt = new Map(
  placesOf(checker.getSymbolAtLocation(items.map(({ name }) => name))).flatMap((places, index) =>
    places.map((place) => [place, items[index]]),
  ),
);
const itemsOf = (symbols: readonly (Meaning | undefined)[]) =>
  placesOf(symbols).map((places) => places.flatMap((place) => itemAt.get(place) ?? []));

const used = new Set<Item>();
const markAll = (item: Item) => {
  used.add(item);
  item.entries.forEach(markAll);
};
const markRead = (symbols: readonly (Meaning | undefined)[]) => {
  for (const item of itemsOf(symbols).flat()) used.add(item);
};

// read by name
markRead(checker.getSymbolAtLocation(mentions.filter((node) => !isShorthand(node))));
markRead(api.batch(...mentions.filter(isShorthand).map((node) => checker.getShorthandAssignmentValueSymbol.gen(node))));
const patterns = checker.getTypeAtLocation(destructured.map(({ parent }) => parent));
markRead(
  api.batch(
    ...destructured.map(({ propertyName, name }, index) =>
      (patterns[index] as Type).getProperty.gen(textOf(propertyName ?? name)),
    ),
  ),
);

/** The types that a union is made of; another type is its own only part. */
const partsIn = (types: readonly Type[]) => {
  const unions = types.filter((type) => type.isUnionType());
  const found = api.batch(...unions.map((union) => union.getTypes.gen()));
  const parts = new Map<Type, readonly Type[]>(unions.map((union, index) => [union, found[index] ?? []]));
  return types.map((type) => parts.get(type) ?? [type]);
};

/** The texts that each type allows; nothing for a type that allows any. */
const textsOf = (types: readonly Type[]) =>
  partsIn(types).map((parts) =>
    parts.every((part) => part.isStringLiteralType()) ? parts.map(({ value }) => value) : undefined,
  );

for (const texts of textsOf(checker.getTypeAtLocation(templates))) for (const text of texts ?? []) strings.add(text);

// read by a key: one of a few is written somewhere
const keys = textsOf(checker.getTypeAtLocation(keyed.map(({ argumentExpression }) => argumentExpression)));
const owners = checker.getTypeAtLocation(keyed.map(({ expression }) => expression));
const ownFields = api.batch(...owners.map((owner) => owner.getProperties.gen()));
const readByKey = ownFields.flatMap((fields, index) =>
  fields.filter(({ name }) => !keys[index] || (keys[index].includes(name) && strings.has(name))),
);
itemsOf(readByKey).flat().forEach(markAll);

// passed on as another type
const tables = items.filter(({ table }) => table);
const written = placesOf(api.batch(...tables.map(({ table }) => api.getSymbol.gen(table as ts.Node))));
const tableAt = new Map(written.flatMap((places, index) => places.map((place) => [place, tables[index]])));
const types = checker.getTypeAtLocation(passed);
const distinct = [...new Set(types)];
const origins = placesOf(api.batch(...distinct.map((type) => type.getSymbol.gen())));
const tableOf = new Map(distinct.map((type, index) => [type, tableAt.get(origins[index]?.[0] ?? '')]));
const handovers = passed.flatMap((node, index) => {
  const table = tableOf.get(types[index] as Type);
  return table ? [{ table, node }] : [];
});
const expected = api.batch(
  ...handovers.map(({ node }) =>
    checker.getContextualType.gen((ts.isSpreadAssignment(node.parent) ? node.parent.parent : node) as ts.Expression),
  ),
);
const contexts = [...new Set(expected)].filter((type) => type !== undefined);
const contextParts = partsIn(contexts);
const choices = [...new Set(contextParts.flat())];
const fieldsOf = new Map(
  api.batch(...choices.map((type) => type.getProperties.gen())).map((fields, index) => [choices[index], fields]),
);
const anyText = api.batch(...choices.map((type) => type.getStringIndexType.gen()));
const isOpen = new Set(choices.filter((_, index) => anyText[index]));
handovers.forEach(({ table, node }, index) => {
  const context = expected[index];
  const parts = (context && contextParts[contexts.indexOf(context)]) ?? [];
  const fields = parts.flatMap((part) => fieldsOf.get(part) ?? []);
  // of tables that a condition chooses between, the compiler keeps only one type
  const isReadWhole = ts.isConditionalExpression(node.parent) || parts.some((part) => isOpen.has(part));
  if (isReadWhole || (context && fields.length === 0)) markAll(table);
  for (const entry of table.entries) {
    const field = fields.find(({ name }) => name === textOf(entry.name));
    if (field && !itemsOf([field]).flat().includes(entry)) markAll(entry);
  }
});

// called by a string
const isUsed = (item: Item): boolean =>
  CALLED_BY_STRING.test(item.file) && item.path.includes('.')
    ? strings.has(item.path.slice(item.path.indexOf('.') + 1)) || item.entries.some(isUsed)
    : used.has(item);

const unused = items.filter((item) => !isUsed(item));
api.close();
for (const { file, path } of unused) console.error(`${file}: nothing uses ${path}`);
if (unused.length) process.exitCode = 1;
