/*
 * Runs the plugin through Babel and reads the tags back from the printed code.
 */
import { transformSync } from '@babel/core';

const tagsOf = (code: string) => {
  const output =
    transformSync(code, {
      filename: '/app/Card.tsx',
      configFile: false,
      babelrc: false,
      parserOpts: { plugins: ['jsx'] },
      plugins: ['./scripts/replayTags.cjs'],
    })?.code ?? '';
  // Parsed twice: the attribute is a string literal whose text is itself JSON.
  return [...output.matchAll(/qmProperty=\{("(?:[^"\\]|\\.)*")\}/g)].map(([, text = '']) =>
    JSON.parse(JSON.parse(text)),
  );
};

test('tags each element with its component, file, parent and function, but no fragments or elements with a tag', () => {
  const code = 'const Card = () => <><View>{list.map((x) => <UI.Text key={x} />)}</View><Row qmProperty="mine" /></>;';
  // `View` has no `p`, since a fragment is no parent element. The unnamed callback is skipped, so
  // `Text` gets `Card`.
  expect(tagsOf(code)).toEqual([
    { c: 'View', l: 'Card.tsx', w: 'Card' },
    { c: 'Text', l: 'Card.tsx', p: 'View', w: 'Card' },
  ]);
});
