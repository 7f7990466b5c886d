/**
 * Finds what the app doesn't use: exports, entries of exported tables and style sheets, results of hooks, fields of the
 * store's state, and options of components. Delete what it finds, or move it to `src/spare/`. Tests, the gallery and
 * `src/spare/` don't count as use. The comment of an export that only tests need begins "For tests".
 *
 * An entry is used if code reads it by name or by a key, or passes its table to code that expects the entry. Texts and
 * icons are called by strings: these must be written somewhere.
 */
import { relative } from 'node:path';
import * as ts from 'typescript/ast';
import { api, checker, declarationsOf, expectedFields, fieldsOf, program, stringValuesOf } from './compiler.ts';

const OUTSIDE = /\.test\.tsx?$|^(src\/(testing|spare)|gallery|bench|e2e|phones)\//;
const CALLED_BY_STRING = /^src\/(i18n|icons)\/(doviks|pomelin|commonIcons)\.ts$/;

const sources = program
  .getRootFileNames()
  .map((path) => ({ file: relative(process.cwd(), path), source: program.getSourceFile(path) }))
  .flatMap(({ file, source }) => (source && !OUTSIDE.test(file) ? { file, source } : []));

type Parts = Partial<
  Record<'name' | 'tagName' | 'propertyName' | 'initializer' | 'type' | 'expression' | 'body', ts.Node>
>;
const partsOf = (node: ts.Node) => node as Parts;
const textOf = (node?: ts.Node) => (node as { text?: string } | undefined)?.text ?? '';

// 1. What should be used

interface Item {
  file: string;
  /** "theme.colors.white" */
  path: string;
  name: ts.Node;
  entries: Item[];
  /** The node that contains the entries. */
  table?: ts.Node;
}
const items: Item[] = [];

const addItem = (file: string, path: string, name: ts.Node, value?: ts.Node) => {
  const item: Item = { file, path, name, entries: [] };
  items.push(item);
  for (const entry of entriesOf(value)) {
    const { name = entry, initializer, type } = partsOf(entry);
    item.table = entry.parent;
    if (textOf(name)) item.entries.push(addItem(file, `${path}.${textOf(name)}`, name, initializer ?? type));
  }
  return item;
};

const entriesOf = (value?: ts.Node): readonly ts.Node[] => {
  if (!value) return [];
  if (ts.isObjectLiteralExpression(value)) return value.properties;
  if (ts.isInterfaceDeclaration(value) || ts.isTypeLiteralNode(value)) return value.members;
  if (ts.isArrowFunction(value)) return isHook(value) && !value.type ? resultsOf(value).flatMap(entriesOf) : [];
  if (ts.isCallExpression(value)) {
    if (textOf(value.expression) === 'useOperations') return value.arguments.flatMap(entriesOf);
    return textOf(value.expression) === 'sheet' ? value.arguments.flatMap(rulesOf) : [];
  }
  return entriesOf(partsOf(value).expression);
};

const isHook = ({ parent }: ts.Node) => ts.isVariableDeclaration(parent) && /^use[A-Z]/.test(textOf(parent.name));

/** What a function returns. */
const resultsOf = ({ body }: ts.ArrowFunction): readonly ts.Node[] =>
  ts.isBlock(body) ? body.statements.filter(ts.isReturnStatement) : [body];

/** The names in a style sheet: its functions return the rules of both brands, and those of each. */
const rulesOf = (part: ts.Node): readonly ts.Node[] =>
  ts.isArrowFunction(part)
    ? resultsOf(part)
        .flatMap(entriesOf)
        .flatMap((rule) => partsOf(rule).name ?? [])
    : entriesOf(part).flatMap((brand) => rulesOf(partsOf(brand).initializer ?? brand));

/** What a statement declares: `const { a, b } = slice.actions` declares two things. */
const declaredBy = (statement: ts.Statement): readonly ts.Node[] =>
  ts.isVariableStatement(statement)
    ? statement.declarationList.declarations.flatMap((declaration): readonly ts.Node[] =>
        ts.isObjectBindingPattern(declaration.name) ? declaration.name.elements : [declaration],
      )
    : [statement];

for (const { file, source } of sources) {
  // a module for the browser has the exports of the one for phones
  if (!file.startsWith('src/') || file.includes('.web.')) continue;
  for (const statement of source.statements) {
    if (source.text.slice(statement.pos, statement.getStart(source)).includes('/** For tests')) continue;
    for (const declared of declaredBy(statement)) {
      const { name, type, initializer } = partsOf(declared);
      const isExported = ts.getCombinedModifierFlags(declared as ts.Declaration) & ts.ModifierFlags.Export;
      const isState = ts.isInterfaceDeclaration(declared) && /^src\/store\/.*State$/.test(`${file}/${textOf(name)}`);
      if (name && (isState || isExported))
        addItem(file, textOf(name), name, isState ? declared : type ? undefined : initializer);
    }
  }
}

// 2. Where code could use it

const names = new Set(items.map(({ name }) => textOf(name)));
const mentions: ts.Node[] = [];
const destructured: ts.BindingElement[] = [];
const keyedReads: ts.ElementAccessExpression[] = [];
const restPatterns: ts.Node[] = [];
const templates: ts.Node[] = [];
const strings = new Set<string>();
const elements: ts.JsxAttributes[] = [];
/** Expressions whose value goes elsewhere: to a function, a component or another object. */
const passed: ts.Node[] = [];

const isShorthand = ({ parent }: ts.Node) => ts.isShorthandPropertyAssignment(parent);

/** Whether a name stands for something that is declared elsewhere and read here. */
const isMention = (node: ts.Node, { parent } = node) => {
  if (partsOf(parent).name !== node) return true;
  if (!ts.isPropertyAccessExpression(parent)) return ts.isImportSpecifier(parent) || isShorthand(node);
  const { parent: outer } = parent;
  const isAssigned = ts.isBinaryExpression(outer) && outer.left === parent;
  return !isAssigned || outer.operatorToken.kind !== ts.SyntaxKind.EqualsToken;
};

const isSpread = (node: ts.Node) => ts.isSpreadAssignment(node) || ts.isJsxSpreadAttribute(node);
const isPassed = (node: ts.Node, { parent } = node) =>
  (ts.isIdentifier(node) || ts.isPropertyAccessExpression(node) || ts.isCallExpression(node)) &&
  (partsOf(parent).expression !== node || ts.isJsxExpression(parent) || isSpread(parent)) &&
  (partsOf(parent).name !== node || isShorthand(node)) &&
  !ts.isVariableDeclaration(parent);

const search = (node: ts.Node): void => {
  if (ts.isIdentifier(node) && names.has(node.text) && isMention(node)) mentions.push(node);
  if (ts.isBindingElement(node) && names.has(textOf(node.propertyName ?? node.name))) destructured.push(node);
  if (ts.isElementAccessExpression(node)) keyedReads.push(node);
  if (ts.isBindingElement(node) && node.dotDotDotToken && node.name) restPatterns.push(node.name);
  if (ts.isJsxAttributes(node)) elements.push(node);
  if (ts.isTemplateExpression(node)) templates.push(node);
  if ((ts.isStringLiteral(node) || ts.isNoSubstitutionTemplateLiteral(node)) && partsOf(node.parent).name !== node)
    strings.add(node.text);
  if (node.parent && isPassed(node)) passed.push(node);
  node.forEachChild(search);
};
for (const { source } of sources) search(source);
for (const text of stringValuesOf(templates).flatMap((texts) => texts ?? [])) strings.add(text);

// 3. What it does use

const itemAt = new Map(
  declarationsOf(checker.getSymbolAtLocation(items.map(({ name }) => name))).flatMap((declarations, index) =>
    declarations.map((declaration) => [declaration, items[index]]),
  ),
);
const itemsOf = (symbols: Parameters<typeof declarationsOf>[0]) =>
  declarationsOf(symbols).flatMap((declarations) =>
    declarations.flatMap((declaration) => itemAt.get(declaration) ?? []),
  );

const used = new Set<Item>();
const markAll = (item: Item) => {
  used.add(item);
  item.entries.forEach(markAll);
};

const markReadByName = () => {
  const patterns = checker.getTypeAtLocation(destructured.map(({ parent }) => parent));
  const read = [
    ...checker.getSymbolAtLocation(mentions.filter((node) => !isShorthand(node))),
    ...api.batch(...mentions.filter(isShorthand).map((node) => checker.getShorthandAssignmentValueSymbol.gen(node))),
    ...api.batch(
      ...destructured.flatMap(
        ({ propertyName, name }, index) => patterns[index]?.getProperty.gen(textOf(propertyName ?? name)) ?? [],
      ),
    ),
  ];
  for (const item of itemsOf(read)) used.add(item);
};

/** `table[key]` reads all entries, or if `key` can only be certain texts, those of them that are written somewhere. */
const markReadByKey = () => {
  const keys = stringValuesOf(keyedReads.map(({ argumentExpression }) => argumentExpression));
  const tables = checker.getTypeAtLocation(keyedReads.map(({ expression }) => expression));
  const fields = api.batch(...tables.map((table) => table.getProperties.gen()));
  const read = fields.flatMap((own, index) =>
    own.filter(({ name }) => !keys[index] || (keys[index].includes(name) && strings.has(name))),
  );
  itemsOf(read).forEach(markAll);
};

/** `const { one, ...others } = table` reads all other entries. */
const markRestFields = () => {
  const others = api.batch(...checker.getTypeAtLocation(restPatterns).map((type) => type.getProperties.gen()));
  itemsOf(others.flat()).forEach(markAll);
};

/** Code that gets a table under another type reads it by the fields of that type. */
const markPassedOn = () => {
  const tables = items.filter(({ table }) => table);
  const written = declarationsOf(api.batch(...tables.map(({ table }) => api.getSymbol.gen(table as ts.Node))));
  const tableAt = new Map(
    written.flatMap((declarations, index) => declarations.map((declaration) => [declaration, tables[index]])),
  );
  const types = checker.getTypeAtLocation(passed);
  const distinct = [...new Set(types)];
  const origins = declarationsOf(api.batch(...distinct.map((type) => type.getSymbol.gen())));
  const tableOf = new Map(distinct.map((type, index) => [type, tableAt.get(origins[index]?.[0] ?? '')]));

  const passedTables = passed.flatMap((node, index) => {
    const table = types[index] && tableOf.get(types[index]);
    return table ? [{ node, table }] : [];
  });
  const expected = expectedFields(
    passedTables.map(({ node }) => (ts.isSpreadAssignment(node.parent) ? node.parent.parent : node)),
  );
  passedTables.forEach(({ node, table }, index) => {
    const { fields = [], isAny = false } = expected[index] ?? {};
    // for a choice between tables, the compiler knows only one of their types
    if (isAny || ts.isConditionalExpression(node.parent)) markAll(table);
    for (const entry of table.entries) {
      const field = fields.find(({ name }) => name === textOf(entry.name));
      if (field && !itemsOf([field]).includes(entry)) markAll(entry);
    }
  });
};

markReadByName();
markReadByKey();
markRestFields();
markPassedOn();

// 4. Options of components

/** Whether a node stands for the options of the component around it: `props`, also in `({ title, ...props }) => …`. */
const isOwnOptions = (node: ts.Node) => {
  const isComponent = (outer: ts.Node): outer is ts.ArrowFunction =>
    ts.isArrowFunction(outer) && /^[A-Z]/.test(textOf(partsOf(outer.parent).name));
  const options = ts.findAncestor(node, isComponent)?.parameters[0]?.name;
  const isPattern = options && ts.isObjectBindingPattern(options);
  const own = isPattern ? options.elements.find(({ dotDotDotToken }) => dotDotDotToken)?.name : options;
  return !!own && textOf(own) === textOf(node);
};

/** The object whose fields an attribute passes by the same names: `props` in `{...props}` and `title={props.title}`. */
const sourceOf = (attribute: ts.JsxAttributeLike) => {
  if (ts.isJsxSpreadAttribute(attribute)) return attribute.expression;
  const value = attribute.initializer && partsOf(attribute.initializer).expression;
  const isSame = value && ts.isPropertyAccessExpression(value) && textOf(value.name) === textOf(attribute.name);
  return isSame ? value.expression : undefined;
};

/** The options that no element passes. It doesn't count if components only hand an option on to each other. */
const findUnusedOptions = () => {
  const expected = expectedFields(elements);
  const objects = elements.flatMap(({ properties }) => properties.flatMap((attribute) => sourceOf(attribute) ?? []));
  const contents = fieldsOf(checker.getTypeAtLocation(objects));
  const fieldsIn = new Map(objects.map((object, index) => [object, contents[index]?.fields ?? []]));
  const fields = [...new Set([...expected, ...contents].flatMap((type) => type?.fields ?? []))];
  const declarations = declarationsOf(fields);
  const declarationsByField = new Map(fields.map((field, index) => [field, declarations[index] ?? []]));

  const passes = (attribute: ts.JsxAttributeLike, option: string, declaration: string) => {
    const source = sourceOf(attribute);
    const field = source && fieldsIn.get(source)?.find(({ name }) => name === option);
    const isPassed = ts.isJsxSpreadAttribute(attribute) ? field : textOf(attribute.name) === option;
    return isPassed && !(field && declarationsByField.get(field)?.includes(declaration) && isOwnOptions(source));
  };

  // others pass the options of a component that is itself a value, as in `renderItem={Row}`
  const isValue = (node: ts.Node) => partsOf(node.parent).tagName !== node && !ts.isTypeNode(node.parent);
  const values = new Set(passed.filter(isValue).map(textOf));
  const fileAt = new Map<string, string>(sources.map(({ file, source }) => [source.path, file]));
  const options = new Map<string, string>();
  const given = new Set<string>();
  elements.forEach((element, index) => {
    const { tagName } = partsOf(element.parent);
    const hasChildren = ts.isJsxOpeningElement(element.parent);
    for (const field of expected[index]?.fields ?? [])
      for (const declaration of declarationsByField.get(field) ?? []) {
        const file = fileAt.get(declaration.slice(0, declaration.lastIndexOf(':')));
        if (!file || given.has(declaration)) continue;
        options.set(declaration, `${file}: nothing passes ${textOf(tagName)}.${field.name}`);
        const isGiven = element.properties.some((attribute) => passes(attribute, field.name, declaration));
        if (isGiven || (hasChildren && field.name === 'children') || values.has(textOf(tagName)))
          given.add(declaration);
      }
  });
  return [...options].flatMap(([declaration, message]) => (given.has(declaration) ? [] : message));
};
const unusedOptions = findUnusedOptions();

const isUsed = (item: Item): boolean =>
  CALLED_BY_STRING.test(item.file) && item.path.includes('.')
    ? strings.has(item.path.slice(item.path.indexOf('.') + 1)) || item.entries.some(isUsed)
    : used.has(item);

const unused = items.filter((item) => !isUsed(item));
api.close();
const messages = [...unused.map(({ file, path }) => `${file}: nothing uses ${path}`), ...unusedOptions];
for (const message of messages) console.error(message);
if (messages.length) process.exitCode = 1;
