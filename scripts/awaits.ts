/**
 * Finds forgotten `await`s: statements whose value is a promise. If the code shall not wait, it says so: `void save()`.
 * Handlers may return a promise, as in `onPress={() => save()}`.
 */
import { relative } from 'node:path';
import * as ts from 'typescript/ast';
import { api, checker, program } from './compiler.ts';

const keepsPromise = (value: ts.Expression) =>
  (ts.isBinaryExpression(value) && ts.isAssignmentOperator(value.operatorToken.kind)) ||
  // the test runner of Node.js waits for its tests
  (ts.isCallExpression(value) && value.expression.getText() === 'test');

const values: ts.Expression[] = [];
const search = (node: ts.Node): void => {
  if (ts.isExpressionStatement(node) && !keepsPromise(node.expression)) values.push(node.expression);
  node.forEachChild(search);
};
for (const path of program.getRootFileNames()) program.getSourceFile(path)?.forEachChild(search);

const types = checker.getTypeAtLocation(values);
const awaited = api.batch(...types.map((type) => checker.getAwaitedType.gen(type)));
values.forEach((value, index) => {
  if (awaited[index] === types[index]) return;
  const source = value.getSourceFile();
  const line = source.getLineAndCharacterOfPosition(value.getStart()).line + 1;
  const place = `${relative(process.cwd(), source.fileName)}:${line}`;
  console.error(`${place}: nothing waits for this promise; write "await", or "void" if that is intended`);
  process.exitCode = 1;
});
