/**
 * Finds what the app doesn't use: exports, entries of exported tables, and fields of the store's state. Tests, the
 * gallery and `src/spare/` don't count as use. An export that only tests need has a comment that begins "For tests".
 *
 * An entry is used if code reads it by name. All entries of a table are used if code reads it by a computed key, or
 * passes the table on as another type. Texts and icons are called by strings: these must be written somewhere.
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
}
const items: Item[] = [];

const addItem = (file: string, path: string, name: ts.Node, value?: ts.Node) => {
  const item: Item = { file, path, name, entries: [] };
  items.push(item);
  for (const entry of entriesIn(value)) {
    const { name = entry, initializer, type } = partsOf(entry);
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

for (const source of sources) {
  const file = relative(root, source.fileName);
  // a browser form has the exports of the form for phones
  if (!file.startsWith('src/') || file.includes('.web.')) continue;
  for (const statement of source.statements) {
    const isForTests = source.text.slice(statement.pos, statement.getStart(source)).includes('/** For tests');
    for (const declared of ts.isVariableStatement(statement) ? statement.declarationList.declarations : [statement]) {
      const { name, type, initializer } = partsOf(declared);
      const isState =
        ts.isInterfaceDeclaration(declared) && file.startsWith('src/store/') && /State$/.test(textOf(name));
      const isExported = ts.getCombinedModifierFlags(declared as ts.Declaration) & ts.ModifierFlags.Export;
      if (textOf(name) && name && (isState || isExported) && !isForTests)
        addItem(file, textOf(name), name, isState ? declared : type ? undefined : initializer);
    }
  }
}

const names = new Set(items.map(({ name }) => textOf(name)));
const mentions: ts.Node[] = [];
const destructured: ts.BindingElement[] = [];
const computed: ts.ElementAccessExpression[] = [];
const templates: ts.TemplateExpression[] = [];
const strings = new Set<string>();

const isAssigned = (node: ts.Node) =>
  ts.isBinaryExpression(node.parent) &&
  node.parent.left === node &&
  node.parent.operatorToken.kind === ts.SyntaxKind.EqualsToken;

const search = (node: ts.Node): void => {
  const { parent } = node;
  const isName = parent && partsOf(parent).name === node;
  const isMention =
    !isName ||
    ts.isImportSpecifier(parent) ||
    ts.isShorthandPropertyAssignment(parent) ||
    (ts.isPropertyAccessExpression(parent) && !isAssigned(parent));
  if (ts.isIdentifier(node) && isMention && names.has(node.text)) mentions.push(node);
  if (
    ts.isBindingElement(node) &&
    ts.isObjectBindingPattern(parent) &&
    names.has(textOf(node.propertyName ?? node.name))
  )
    destructured.push(node);
  if (ts.isElementAccessExpression(node)) computed.push(node);
  if (ts.isTemplateExpression(node)) templates.push(node);
  if (!isName && (ts.isStringLiteral(node) || ts.isNoSubstitutionTemplateLiteral(node))) strings.add(node.text);
  node.forEachChild(search);
};
sources.forEach(search);

/** Where symbols are declared, also those behind an import, or behind a property that several types share. */
const declarationsOf = (symbols: readonly (Meaning | undefined)[]) => {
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
  declarationsOf(checker.getSymbolAtLocation(items.map(({ name }) => name))).flatMap((places, index) =>
    places.map((place) => [place, items[index]]),
  ),
);
const itemsOf = (symbols: readonly (Meaning | undefined)[]) =>
  declarationsOf(symbols).map((places) => places.flatMap((place) => itemAt.get(place) ?? []));

const used = new Set<Item>();
const markAll = (item: Item) => {
  used.add(item);
  item.entries.forEach(markAll);
};

// read by name
const mentioned = itemsOf(
  api.batch(
    ...mentions.map((node) =>
      ts.isShorthandPropertyAssignment(node.parent)
        ? checker.getShorthandAssignmentValueSymbol.gen(node)
        : checker.getSymbolAtLocation.gen(node),
    ),
  ),
);
const patterns = checker.getTypeAtLocation(destructured.map(({ parent }) => parent));
const taken = destructured.map(({ propertyName, name }, index) =>
  (patterns[index] as Type).getProperty.gen(textOf(propertyName ?? name)),
);
for (const item of [...mentioned, ...itemsOf(api.batch(...taken))].flat()) used.add(item);

// read by a computed key
const tables = checker.getTypeAtLocation(computed.map(({ expression }) => expression));
itemsOf(api.batch(...tables.map((table) => table.getProperties.gen())).flat())
  .flat()
  .forEach(markAll);

// passed on as another type
const passed = mentions.flatMap((node, index) => {
  const isAccess = ts.isPropertyAccessExpression(node.parent) && node.parent.name === node;
  const value = isAccess ? node.parent : node;
  if (ts.isPropertyAccessExpression(value.parent) || ts.isVariableDeclaration(value.parent)) return [];
  const place = ts.isSpreadAssignment(value.parent) ? value.parent.parent : value;
  return (mentioned[index] ?? []).flatMap(({ entries }) => entries.map((entry) => ({ place, entry })));
});
const expected = api.batch(...passed.map(({ place }) => checker.getContextualType.gen(place as ts.Expression)));
const typed = passed.flatMap(({ entry }, index) => (expected[index] ? [{ entry, type: expected[index] }] : []));
const fields = itemsOf(api.batch(...typed.map(({ type, entry }) => type.getProperty.gen(textOf(entry.name)))));
typed.forEach(({ entry }, index) => {
  if (!fields[index]?.includes(entry)) markAll(entry);
});
// of tables that a condition chooses between, the compiler keeps only one type
passed.forEach(({ place, entry }) => {
  if (ts.isConditionalExpression(place.parent)) markAll(entry);
});

// called by a string
const values = checker.getTypeAtLocation(templates);
const choices = values.filter((type) => type.isUnionType());
for (const type of [...values, ...api.batch(...choices.map((type) => type.getTypes.gen())).flat()])
  if (type.isStringLiteralType()) strings.add(type.value);

const isUsed = (item: Item): boolean =>
  CALLED_BY_STRING.test(item.file) && item.path.includes('.')
    ? strings.has(item.path.slice(item.path.indexOf('.') + 1)) || item.entries.some(isUsed)
    : used.has(item);
const unused = items.filter((item) => !isUsed(item));
api.close();

if (unused.length) {
  console.error(unused.map(({ file, path }) => `${file}: nothing uses ${path}`).join('\n'));
  process.exitCode = 1;
}
