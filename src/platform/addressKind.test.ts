/*
 * Pins down which addresses may open something, judged by how they begin.
 */
import { addressKind } from './addressKind';

test.each([
  ['https://pomelin.example/terms?a=1#b', 'page'],
  ['HTTP://127.0.0.1:8787/x', 'page'],
  ['mailto:help@pomelin.example', 'contact'],
  ['tel:+12025550123', 'contact'],
  ['javascript:alert(1)', 'refused'],
  [' javascript:alert(1)', 'refused'],
  ['java\nscript:alert(1)', 'refused'],
  ['javascript://https://pomelin.example/%0Aalert(1)', 'refused'],
  ['file:///etc/passwd', 'refused'],
  ['data:text/html,<script>', 'refused'],
  ['intent://pay#Intent;scheme=https;end', 'refused'],
  ['//pomelin.example', 'refused'],
  ['https:///', 'refused'],
  ['', 'refused'],
])('treats %j as %s', (address, kind) => {
  expect(addressKind(address)).toBe(kind);
});
