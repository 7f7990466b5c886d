/**
 * Damages one field after another in the services' answers while a guest orders, and reports which ones stop the order
 * or break a screen. The orders run on the Android app's bundle, whose clock jumps over all waits. `npm run spoil --
 * doviks null products` limits it to a brand, a fault and fields whose path contains a text. Variables: EVERY=10 tests
 * only each tenth field, FROM=5 begins with the fifth after the first one, WORKERS is the number of parallel orders,
 * and SHOTS a folder for pictures of the failures.
 */
import { fork } from 'node:child_process';
import { once } from 'node:events';
import { neededFields } from '../e2e/guestOrder.ts';
import { faults, fieldPathsOf } from '../src/testing/spoil.ts';
import type { Answer, Brand, DamagedField, OrderRun, Result } from './spoiledOrder.ts';

const brands: readonly Brand[] = ['pomelin', 'doviks'];

const nameOf = ({ call = '', field, fault }: DamagedField) => `${call} ${field.join('.')} ${fault}`.trim();

/** All fields of these answers with each fault. Top-level fields, such as `data`, are damaged in one call at a time. */
const listDamagedFields = (answers: Answer[]) => {
  const damagedFields = new Map<string, DamagedField>();
  for (const { call, body } of answers)
    for (const field of fieldPathsOf(body))
      for (const fault of selectedNames(faults)) {
        const damagedField = { ...(field.length === 1 && { call }), field, fault };
        damagedFields.set(nameOf(damagedField), damagedField);
      }
  return [...damagedFields].flatMap(([name, damagedField]) =>
    nameParts.every((part) => name.includes(part)) ? damagedField : [],
  );
};

const GROUP_SIZE = 24;

/** Fields that are damaged together to save time. Each group takes its fields from different parts of the answers. */
const groupsOf = (damagedFields: DamagedField[]) => {
  const groupCount = Math.ceil(damagedFields.length / GROUP_SIZE);
  return Array.from({ length: groupCount }, (_, group) =>
    damagedFields.filter((_, index) => index % groupCount === group),
  );
};

const args = process.argv.slice(2);
/** The names that the command line selects, or all of them. */
const selectedNames = <Name extends string>(names: readonly Name[]) => {
  const matches = names.filter((name) => args.includes(name));
  return matches.length ? matches : names;
};
const nameParts = args.filter((word) => ![...brands, ...faults].some((name) => name === word));

/** A process that plays one order at a time. */
const startPhone = () => {
  const phone = fork(new URL('spoiledOrder.ts', import.meta.url), {
    execArgv: ['--max-semi-space-size=64'],
    // the camera's module reports at the end that there were no tests
    stdio: ['ignore', 'ignore', 'inherit', 'ipc'],
  });
  phone.once('exit', (code) => code === 0 || process.exit(1));
  return {
    play: async (orderRun: OrderRun): Promise<Result> => {
      phone.send(orderRun);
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
const play = async (orderRun: OrderRun) => {
  const phone = free.pop() ?? (await new Promise<Phone>((resolve) => waiting.push(resolve)));
  const result = await phone.play(orderRun);
  const next = waiting.shift();
  if (next) next(phone);
  else free.push(phone);
  return result;
};

for (const brand of selectedNames(brands)) {
  const { answers, ...result } = await play({ brand, damagedFields: [] });
  if (result.failedStep || result.errors.length)
    throw new Error(`The order fails without any damage: ${JSON.stringify(result)}`);
  const every = Number(process.env.EVERY ?? 1);
  const from = Number(process.env.FROM ?? 0);
  const damagedFields = listDamagedFields(answers).filter((_, index) => index % every === from);
  const count = { fields: damagedFields.length, 'failed orders': 0, 'broken screens': 0 };
  const harmful = new Set<string>();

  /** Damages these fields in one order. If it fails, halves them until the responsible field is found. */
  const test = async (group: DamagedField[]): Promise<void> => {
    const [name = '', ...rest] = group.map(nameOf);
    const { failedStep, errors, newTexts } = await play({
      brand,
      damagedFields: group,
      picture: rest.length ? '' : `${brand} ${name}`,
    });
    if (!failedStep && !errors.length) return;
    if (rest.length) {
      const half = group.length / 2;
      await Promise.all([test(group.slice(0, half)), test(group.slice(half))]);
      return;
    }
    if (failedStep) count['failed orders']++;
    if (errors.length) count['broken screens']++;
    for (const { field } of group) harmful.add(field.join('.'));
    console.log([brand, name, ...errors, failedStep, newTexts].filter(Boolean).join(' | '));
  };

  // a field that orders need is tested alone; if they do without it, its other faults are tested in groups
  const isNeeded = ({ field }: DamagedField) => neededFields.includes(field.at(-1) ?? '');
  const isFirst = (damagedField: DamagedField) =>
    isNeeded(damagedField) && damagedField.fault === selectedNames(faults)[0];
  const isHarmful = ({ field }: DamagedField) => harmful.has(field.join('.'));
  const alone = (damagedField: DamagedField) => [damagedField];
  await Promise.all(
    [
      ...groupsOf(damagedFields.filter((damagedField) => !isNeeded(damagedField))),
      ...damagedFields.filter(isFirst).map(alone),
    ].map(test),
  );
  const others = damagedFields.filter((damagedField) => isNeeded(damagedField) && !isFirst(damagedField));
  await Promise.all(
    [
      ...groupsOf(others.filter((damagedField) => !isHarmful(damagedField))),
      ...others.filter(isHarmful).map(alone),
    ].map(test),
  );
  console.log(brand, count);
}
for (const { end } of phones) end();
