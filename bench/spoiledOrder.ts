/** Plays the orders of `bench/spoil.ts`, which starts several of these processes. */
import { createGateway, type Gateway } from '../gateway/gateway.ts';
import { order } from '../phones/order.ts';
import { NOON, openPhone, type Phone } from '../phones/phone.ts';
import { isText } from '../phones/screen/view.ts';
import { textOf } from '../phones/screen/windows.ts';
import { type Fault, type Field, spoil } from '../src/testing/spoil.ts';

export type Brand = 'pomelin' | 'doviks';

export interface Spot {
  /** The call whose answers are damaged. Without it, all answers that have this field. */
  call?: string;
  field: Field;
  fault: Fault;
}

export interface Answer {
  /** Such as "GET /v1/menu/:id/categories". */
  call: string;
  body: unknown;
}

export interface Errand {
  brand: Brand;
  spots: Spot[];
  /** The name for a picture of the last screen if the order fails. */
  picture?: string;
}

export interface Result {
  /** The services' answers, if none was damaged. */
  answers: Answer[];
  /** The step that failed, if any, and why. */
  stop: string;
  /** What must never happen: uncaught errors, an empty page, or a screen that stays busy. */
  errors: string[];
  /** The texts that appeared after the last press. Messages come last. */
  said: string;
}

/** For how many seconds of its clock the app may stay busy. */
const PATIENCE = 25;

/** A gateway whose answers are damaged and then recorded. */
const damagedGateway = (spots: Spot[], answers: Answer[]): Gateway => {
  const gateway = createGateway({ now: NOON });
  const damage = async (request: Request) => {
    const answer = await gateway.fetch(request);
    const path = new URL(request.url).pathname.replace(/\/[^/]*\d{2}[^/]*/g, '/:id');
    const call = `${request.method} ${path}`;
    if (!answer.headers.get('content-type')?.includes('json')) return answer;
    const body = await answer.json();
    for (const spot of spots) if (!spot.call || spot.call === call) spoil(body, spot.field, spot.fault);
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
    cart: async ({ press, sees }) => {
      await press(/^(plus|add one) /i);
      await sees('2');
      await press(/^checkout, total/i);
    },
    checkout: ({ fill }) =>
      fill({ 'First Name': 'Ada', 'Last Name': 'Guest', Email: 'ada@example.com', 'Phone Number': '5550100009' }),
    order,
    confirmation: ({ sees }) => sees(dish),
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

const playOrder = async ({ brand, spots, picture }: Errand): Promise<Result> => {
  const answers: Answer[] = [];
  const errors = new Set<string>();
  onError = (error) => errors.add(firstLine(String(error)));
  const phone = await openPhone(
    { name: 'order', after: () => {} },
    { system: 'android', brand, gateway: damagedGateway(spots, answers), onError },
  );
  const views = () => phone.front().seen.map(({ view }) => view);
  const texts = () => views().filter(isText).map(textOf).filter(Boolean);
  let said = '';
  const press: Phone['press'] = async (name) => {
    const before = texts();
    await phone.press(name);
    said = texts()
      .filter((text) => !before.includes(text))
      .join(' / ');
  };
  let stop = '';
  for (const [name, step] of Object.entries(stepsOf(brand))) {
    try {
      await step({ ...phone, press });
    } catch (error) {
      stop = `${name}: ${firstLine(String(error))}`;
      break;
    }
  }

  const isBusy = () =>
    views().some(
      ({ kind, props }) =>
        props.accessibilityState?.busy || /ActivityIndicator|shimmer|activity-indicator/.test(kind + props.testID),
    );
  for (let seconds = 0; isBusy() && seconds < PATIENCE; seconds++) await phone.pass(1000);
  if (isBusy()) errors.add('The screen stays busy');
  if (!texts().length) errors.add('The screen is empty');
  if (picture && (stop || errors.size)) await phone.shot(picture);
  return { answers: spots.length ? [] : answers, stop, errors: [...errors], said: said.slice(-300) };
};

process.on('message', async (errand: Errand) => {
  process.send?.(await playOrder(errand));
});
process.on('disconnect', () => process.exit());
