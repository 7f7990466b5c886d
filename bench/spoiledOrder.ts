/** Plays the orders of `bench/spoil.ts`, which starts several of these processes. */
import { createGateway, type Gateway } from '../gateway/gateway.ts';
import { order } from '../phones/commonSteps.ts';
import { NOON, openPhone, type Phone } from '../phones/phone.ts';
import { isText } from '../phones/screen/view.ts';
import { textOf } from '../phones/screen/windows.ts';
import { type Fault, type FieldPath, spoil } from '../src/testing/spoil.ts';

export type Brand = 'pomelin' | 'doviks';

export interface DamagedField {
  /** The call whose answers are damaged. Without it, all answers that have this field. */
  call?: string;
  field: FieldPath;
  fault: Fault;
}

export interface Answer {
  /** Such as "GET /v1/menu/:id/categories". */
  call: string;
  body: unknown;
}

export interface OrderRun {
  brand: Brand;
  damagedFields: DamagedField[];
  /** The name for a picture of the last screen if the order fails. */
  picture?: string;
}

export interface Result {
  /** The services' answers, if none was damaged. */
  answers: Answer[];
  /** The step that failed, if any, and why. */
  failedStep: string;
  /** What must never happen: uncaught errors, an empty page, or a screen that stays busy. */
  errors: string[];
  /** The texts that appeared after the last press. Messages come last. */
  newTexts: string;
}

/** For how many seconds of its clock the app may stay busy. */
const MAX_BUSY_SECONDS = 25;

/** A gateway whose answers are damaged and then recorded. */
const damagedGateway = (damagedFields: DamagedField[], answers: Answer[]): Gateway => {
  const gateway = createGateway({ now: NOON });
  const damage = async (request: Request) => {
    const answer = await gateway.fetch(request);
    const path = new URL(request.url).pathname.replace(/\/[^/]*\d{2}[^/]*/g, '/:id');
    const call = `${request.method} ${path}`;
    if (!answer.headers.get('content-type')?.includes('json')) return answer;
    const body = await answer.json();
    for (const damagedField of damagedFields)
      if (!damagedField.call || damagedField.call === call) spoil(body, damagedField.field, damagedField.fault);
    answers.push({ call, body });
    return new Response(JSON.stringify(body), answer);
  };
  return { ...gateway, fetch: damage };
};

const dishes = {
  pomelin: { category: /^smoothies category/i, dish: /^amber tide\b/i, choices: [/^large\b/i, /^turmeric\b/i] },
  doviks: { category: /^bowls category/i, dish: /^smoke road bowl\b/i, choices: [/^charred steak\b/i, /^avocado\b/i] },
};

/** A guest's way through most screens, to an order for tomorrow and back to the menu. */
const stepsOf = (brand: Brand): Record<string, (phone: Phone) => Promise<unknown>> => {
  const { category, dish, choices } = dishes[brand];
  return {
    welcome: ({ press }) => press(/^continue as guest/i),
    'order info': async ({ press }) => {
      await press(/^pickup at/i);
      for (const choice of [/^later/i, /^Thursday, January 9/, /^0?9:00 AM/i, /^confirm$/i]) await press(choice);
    },
    menu: ({ press }) => press(category),
    category: ({ press }) => press(dish),
    dish: async ({ press }) => {
      for (const choice of choices) await press(choice);
      await press(/^add to cart,( \$|$)/i);
      await press(/^cart icon 1 item/i);
    },
    cart: async ({ press, waitForText }) => {
      await press(/^(plus|add one) /i);
      await waitForText('2');
      await press(/^checkout, total/i);
    },
    checkout: ({ fill }) =>
      fill({ 'First Name': 'Ada', 'Last Name': 'Guest', Email: 'ada@example.com', 'Phone Number': '5550100009' }),
    order,
    confirmation: ({ waitForText }) => waitForText(dish),
    home: async ({ press }) => {
      await press(/^(close|back)$/i);
      await press(/^menu\b/i);
      await press(dish);
    },
  };
};

const firstLine = (text: string) => text.split('\n')[0]?.slice(0, 160) ?? '';

let onError = (_error: unknown) => {};
process.on('unhandledRejection', (error) => onError(error));

const playOrder = async ({ brand, damagedFields, picture }: OrderRun): Promise<Result> => {
  const answers: Answer[] = [];
  const errors = new Set<string>();
  onError = (error) => errors.add(firstLine(String(error)));
  const phone = await openPhone(
    { name: 'order', after: () => {} },
    { system: 'android', brand, gateway: damagedGateway(damagedFields, answers), onError },
  );
  const views = () => phone.frontWindow().views.map(({ view }) => view);
  const texts = () => views().filter(isText).map(textOf).filter(Boolean);
  let newTexts = '';
  const press: Phone['press'] = async (name) => {
    const before = texts();
    await phone.press(name);
    newTexts = texts()
      .filter((text) => !before.includes(text))
      .join(' / ');
  };
  let failedStep = '';
  for (const [name, step] of Object.entries(stepsOf(brand))) {
    try {
      await step({ ...phone, press });
    } catch (error) {
      failedStep = `${name}: ${firstLine(String(error))}`;
      break;
    }
  }

  const isBusy = () =>
    views().some(
      ({ kind, props }) =>
        props.accessibilityState?.busy || /ActivityIndicator|shimmer|activity-indicator/.test(kind + props.testID),
    );
  for (let seconds = 0; isBusy() && seconds < MAX_BUSY_SECONDS; seconds++) await phone.advance(1000);
  if (isBusy()) errors.add('The screen stays busy');
  if (!texts().length) errors.add('The screen is empty');
  if (picture && (failedStep || errors.size)) await phone.saveScreenshot(picture);
  return {
    answers: damagedFields.length ? [] : answers,
    failedStep,
    errors: [...errors],
    newTexts: newTexts.slice(-300),
  };
};

process.on('message', async (orderRun: OrderRun) => {
  process.send?.(await playOrder(orderRun));
});
process.on('disconnect', () => process.exit());
