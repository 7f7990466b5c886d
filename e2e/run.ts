/**
 * Runs the browser journeys against the built app; `npm run e2e -- name` runs those whose file name contains it. On a
 * busy machine a browser may hang for a moment: what fails is run once more, alone, and only then fails the whole.
 */
import { globSync, statSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { resolve } from 'node:path';
import { run } from 'node:test';
import { spec } from 'node:test/reporters';

interface Journey {
  file: string;
  /** The file's own path when it failed outside of its journeys. */
  name: string;
}

/** More of them at once are no accident. */
const ACCIDENTS = 3;

const play = async (files: string[], concurrency: number, name?: string) => {
  const passed: Journey[] = [];
  const failed: Journey[] = [];
  const testNamePatterns = name === undefined ? undefined : new RegExp(`^${RegExp.escape(name)}$`);
  const tests = run({ files, concurrency, testNamePatterns });
  tests.on('test:pass', ({ file = '', name }) => passed.push({ file, name }));
  tests.on('test:fail', ({ file = '', name }) => failed.push({ file, name }));
  for await (const text of tests.compose(spec)) process.stdout.write(text);
  return { passed, failed };
};

const passesAlone = async ({ file, name }: Journey) => {
  const { passed, failed } = await play([file], 1, name === file ? undefined : name);
  return passed.length > 0 && failed.length === 0;
};

const longestFirst = globSync(`e2e/*${process.argv[2] ?? ''}*.journey.ts`)
  .map((file) => resolve(file))
  .sort((one, other) => statSync(other).size - statSync(one).size);
const { passed, failed } = await play(longestFirst, availableParallelism());

const verdicts: string[] = [];
let isGood = passed.length > 0 && failed.length <= ACCIDENTS;
for (const journey of isGood ? failed : []) {
  const isAccident = await passesAlone(journey);
  isGood &&= isAccident;
  verdicts.push(`Failed at first, ${isAccident ? 'passed' : 'and failed again'} when run alone: ${journey.name}`);
}
if (verdicts.length) console.log(`\n${verdicts.join('\n')}`);
process.exit(isGood ? 0 : 1);
