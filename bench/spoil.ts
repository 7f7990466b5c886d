/**
 * Damages one field after another in the services' answers while a guest orders, and reports which ones stop the order or
 * break a screen. The orders run on the Android app's bundle, whose clock jumps over all waits. `npm run spoil -- doviks
 * null products` limits it to a brand, a fault and fields whose path contains a text. Variables: EVERY=10 tests only each
 * tenth field, FROM=5 begins with the fifth after the first one, WORKERS is the number of parallel orders, and SHOTS a
 * folder for pictures of the failures.
 */
import { fork } from 'node:child_process';
import { once } from 'node:events';
import { needed } from '../e2e/guestOrder.ts';
import { faults, fieldsOf } from '../src/testing/spoil.ts';
import type { Answer, Brand, Errand, Result, Spot } from './spoiledOrder.ts';

const brands: readonly Brand[] = ['pomelin', 'doviks'];

const nameOf = ({ call = '', field, fault }: Spot) => `${call} ${field.join('.')} ${fault}`.trim();

/** All fields of these answers with each fault. Top-level fields, such as `data`, are damaged in one call at a time. */
const spotsIn = (answers: Answer[]) => {
  const spots = new Map<string, Spot>();
  for (const { call, body } of answers)
    for (const field of fieldsOf(body))
      for (const fault of chosen(faults)) {
        const spot = { ...(field.length === 1 && { call }), field, fault };
        spots.set(nameOf(spot), spot);
      }
  return [...spots].flatMap(([name, spot]) => (parts.every((part) => name.includes(part)) ? spot : []));
};

const GROUP_SIZE = 24;

/** Groups of fields that are damaged together, to save time. Each takes its fields from different parts of the answers. */
const groupsOf = (spots: Spot[]) => {
  const groups = Math.ceil(spots.length / GROUP_SIZE);
  return Array.from({ length: groups }, (_, group) => spots.filter((_, index) => index % groups === group));
};

const words = process.argv.slice(2);
/** The names that the command line selects, or all of them. */
const chosen = <Name extends string>(names: readonly Name[]) => {
  const named = names.filter((name) => words.includes(name));
  return named.length ? named : names;
};
const parts = words.filter((word) => ![...brands, ...faults].some((name) => name === word));

/** A process that plays one order at a time. */
const startPhone = () => {
  const phone = fork(new URL('spoiledOrder.ts', import.meta.url), {
    execArgv: ['--max-semi-space-size=64'],
    // the camera's module reports at the end that there were no tests
    stdio: ['ignore', 'ignore', 'inherit', 'ipc'],
  });
  phone.once('exit', (code) => code === 0 || process.exit(1));
  return {
    play: async (errand: Errand): Promise<Result> => {
      phone.send(errand);
      const [result] = await once(phone, 'message');
      return result;
    },
    end: () => phone.disconnect(),
  };
};
type Phone = ReturnType<typeof startPhone>;
const phones = Array.from({ length: Number(process.env.WORKERS ?? 4) }, startPhone);

const free = [...phones];
const waiting: ((phone: Phone) => void)[] = [];
/** Plays an order as soon as a phone is free. */
const play = async (errand: Errand) => {
  const phone = free.pop() ?? (await new Promise<Phone>((resolve) => waiting.push(resolve)));
  const result = await phone.play(errand);
  const next = waiting.shift();
  if (next) next(phone);
  else free.push(phone);
  return result;
};

for (const brand of chosen(brands)) {
  const { answers, ...result } = await play({ brand, spots: [] });
  if (result.stop || result.errors.length)
    throw new Error(`The order fails without any damage: ${JSON.stringify(result)}`);
  const every = Number(process.env.EVERY ?? 1);
  const from = Number(process.env.FROM ?? 0);
  const spots = spotsIn(answers).filter((_, index) => index % every === from);
  const count = { fields: spots.length, 'failed orders': 0, 'broken screens': 0 };
  const harmful = new Set<string>();

  /** Damages these fields in one order. If it fails, halves them until the responsible field is found. */
  const test = async (group: Spot[]): Promise<void> => {
    const [name = '', ...more] = group.map(nameOf);
    const { stop, errors, said } = await play({ brand, spots: group, picture: more.length ? '' : `${brand} ${name}` });
    if (!stop && !errors.length) return;
    if (more.length) {
      const half = group.length / 2;
      await Promise.all([test(group.slice(0, half)), test(group.slice(half))]);
      return;
    }
    if (stop) count['failed orders']++;
    if (errors.length) count['broken screens']++;
    for (const { field } of group) harmful.add(field.join('.'));
    console.log([brand, name, ...errors, stop, said].filter(Boolean).join(' | '));
  };

  // a field that orders need is tested alone; if they do without it, its other faults are tested in groups
  const isNeeded = ({ field }: Spot) => needed.includes(field.at(-1) ?? '');
  const isFirst = (spot: Spot) => isNeeded(spot) && spot.fault === chosen(faults)[0];
  const isHarmful = ({ field }: Spot) => harmful.has(field.join('.'));
  const alone = (spot: Spot) => [spot];
  await Promise.all(
    [...groupsOf(spots.filter((spot) => !isNeeded(spot))), ...spots.filter(isFirst).map(alone)].map(test),
  );
  const others = spots.filter((spot) => isNeeded(spot) && !isFirst(spot));
  await Promise.all(
    [...groupsOf(others.filter((spot) => !isHarmful(spot))), ...others.filter(isHarmful).map(alone)].map(test),
  );
  console.log(brand, count);
}
for (const { end } of phones) end();
